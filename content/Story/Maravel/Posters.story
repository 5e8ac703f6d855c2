# The masked man has put up posters, and the hero has a spray can. The first one hides a clue.

talk CONVO_POSTER_1
  Hero: "Keep it in the box. Signed, Grevane."
    es: «Déjalo en la caja. Firmado: Grevane».
  Hero: He looks so stern. He only needs a moustache.
    es: Qué cara más seria. Solo le falta un bigote.
  trigger PosterInHemRoadSprayed
  Hero surprised: It fits him perfectly. As if it had always been there.
    es: Le queda perfecto. Como si siempre hubiera estado ahí.

talk CONVO_POSTER_2
  Hero: "A toy that nobody touches is a happy toy."
    es: «Un juguete que nadie toca es un juguete feliz».
  Hero cross: He can't have read that aloud first. Maybe he needs glasses.
    es: Eso no lo leyó en voz alta antes. A lo mejor necesita gafas.
  trigger PosterByTheDrumSprayed
  Hero happy: There. Now he can see what he has written.
    es: Ya está. Ahora podrá ver lo que ha escrito.

talk CONVO_POSTER_3
  Hero: "Be like new. Stay like new."
    es: «Sé como nuevo. Sigue como nuevo».
  Hero: The poster is like new, too. That can be helped.
    es: El cartel también está como nuevo. Eso tiene arreglo.
  trigger PosterInClockStreetSprayed
  Hero happy: A party hat! He'll thank me one day.
    es: ¡Un gorrito de fiesta! Algún día me dará las gracias.
