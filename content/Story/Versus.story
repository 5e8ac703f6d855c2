# The Versus Hall, which is also its own host: it has never met anybody, and can't wait.

talk CONVO_MVK_INTRO
  Filleron huge surprised: Feet! Real feet, on my carpet!
  Hero: What are all these televisions for?
  Filleron happy: Behind each of them sits somebody who'd like a battle. I've been looking forward to you since I was a hole.
  Hero happy: How will they know it's me?
  Filleron: They won't, so pick a name. Something that sounds good when it's shouted.

talk CONVO_MVK_NAMED
  Filleron happy: {0}! I've written it on my wall. In pencil, in case you regret it.
  Filleron: Every battle fills the bar up there, and at the end of it there is always a present.
  Hero: And if nobody wants to play?
  Filleron happy: Then I do! I've been practising against the vacuum cleaner.

talk CONVO_MVK_PARTY_TOO_YOUNG
  Filleron sad: Strangers play rough. They'll want to see three figures of level 5.
  Hero: Mine are 5 if you add them up.
  Filleron happy: Then grow them on me. I lose beautifully.

talk CONVO_MVK_LEVEL_5
  Filleron happy: Level 5! Somebody asked me who you are. I said: the one who shouts at the screen.
  Hero cross: The screen started it.

talk CONVO_MVK_LEVEL_15
  Velocaro surprised: So it's you! I've had three passengers today who wouldn't say your name.
  Hero happy: Did they cry?
  Velocaro happy: They asked for the long way home. I like what you do for business.

talk CONVO_MVK_LEVEL_30
  Filleron: Level 30. I've had your chair measured, so that nobody else gets it.
  Hero surprised: There are chairs?
  Filleron surprised: You've been standing ALL THIS TIME?

talk CONVO_MVK_LEVEL_50
  Filleron sad: Fifty. My counter ends there. I never thought that anybody would stay so long.
  Hero happy: I'm not going anywhere. It's one all between me and the vacuum cleaner.
  Filleron happy: Then I'll count on my fingers! As soon as somebody builds me some.

# Nobody hears this talk: it only says who stands by while a reward is shown.
talk CONVO_MVK_EMPTY
  Hero happy: Ta-da!
  Filleron happy: And I saw it all!
