# The masked man has put up posters, and the hero has a spray can. The first one hides a clue.

talk CONVO_POSTER_1
  Hero: "Keep it in the box. Signed, Grevane."
  Hero: He looks so stern. He only needs a moustache.
  trigger PosterInHemRoadSprayed
  Hero surprised: It fits him perfectly. As if it had always been there.

talk CONVO_POSTER_2
  Hero: "A toy that nobody touches is a happy toy."
  Hero cross: He can't have read that aloud first. Maybe he needs glasses.
  trigger PosterByTheDrumSprayed
  Hero happy: There. Now he can see what he has written.

talk CONVO_POSTER_3
  Hero: "Be like new. Stay like new."
  Hero: The poster is like new, too. That can be helped.
  trigger PosterInClockStreetSprayed
  Hero happy: A party hat! He'll thank me one day.
