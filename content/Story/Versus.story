# The Versus Hall, which is also its own host: it has never met anybody, and can't wait.

talk CONVO_MVK_INTRO
  Filleron huge surprised: Feet! Real feet, on my carpet!
    es: ¡Pies! ¡Pies de verdad, en mi moqueta!
  Hero: What are all these televisions for?
    es: ¿Para qué son todos estos televisores?
  Filleron happy: Behind each of them sits somebody who'd like a battle. I've been looking forward to you since I was a hole.
    es: Detrás de cada uno hay alguien con ganas de combatir. Te espero desde que yo era un hoyo.
  Hero happy: How will they know it's me?
    es: ¿Y cómo sabrán quién soy?
  Filleron: They won't, so pick a name. Something that sounds good when it's shouted.
    es: No lo sabrán, así que elige un nombre. Uno que suene bien a gritos.

talk CONVO_MVK_NAMED
  Filleron happy: {0}! I've written it on my wall. In pencil, in case you regret it.
    es: ¡{0}! Lo he escrito en mi pared. A lápiz, por si te arrepientes.
  Filleron: Every battle fills the bar up there, and at the end of it there is always a present.
    es: Cada combate llena la barra de arriba, y al final siempre hay un regalo.
  Hero: And if nobody wants to play?
    es: ¿Y si nadie quiere jugar?
  Filleron happy: Then I do! I've been practising against the vacuum cleaner.
    es: ¡Pues juego yo! He estado entrenando contra la aspiradora.

talk CONVO_MVK_PARTY_TOO_YOUNG
  Filleron sad: Strangers play rough. They'll want to see three figures of level 5.
    es: Los desconocidos juegan fuerte. Querrán ver tres figuras de nivel 5.
  Hero: Mine are 5 if you add them up.
    es: Las mías suman 5 entre todas.
  Filleron happy: Then grow them on me. I lose beautifully.
    es: Pues críalas conmigo. Yo pierdo de maravilla.

talk CONVO_MVK_LEVEL_5
  Filleron happy: Level 5! Somebody asked me who you are. I said: the one who shouts at the screen.
    es: ¡Nivel 5! Me han preguntado quién eres. He dicho: quien le grita a la pantalla.
  Hero cross: The screen started it.
    es: Empezó la pantalla.

talk CONVO_MVK_LEVEL_15
  Velocaro surprised: So it's you! I've had three passengers today who wouldn't say your name.
    es: ¡Así que eres tú! Hoy he llevado a tres pasajeros que no querían ni nombrarte.
  Hero happy: Did they cry?
    es: ¿Lloraban?
  Velocaro happy: They asked for the long way home. I like what you do for business.
    es: Pidieron volver por el camino largo. Le vienes muy bien al negocio.

talk CONVO_MVK_LEVEL_30
  Filleron: Level 30. I've had your chair measured, so that nobody else gets it.
    es: Nivel 30. He mandado medir tu silla, para que no se la quede nadie más.
  Hero surprised: There are chairs?
    es: ¿Hay sillas?
  Filleron surprised: You've been standing ALL THIS TIME?
    es: ¿Has estado de pie TODO ESTE TIEMPO?

talk CONVO_MVK_LEVEL_50
  Filleron sad: Fifty. My counter ends there. I never thought that anybody would stay so long.
    es: Cincuenta. Mi contador no llega a más. Nunca pensé que nadie se quedara tanto.
  Hero happy: I'm not going anywhere. It's one all between me and the vacuum cleaner.
    es: No me voy a ninguna parte. La aspiradora y yo vamos uno a uno.
  Filleron happy: Then I'll count on my fingers! As soon as somebody builds me some.
    es: ¡Pues contaré con los dedos! En cuanto alguien me construya unos.

# Never played: it only says who watches a reward.
talk CONVO_MVK_EMPTY
  untinted
  Hero happy: Ta-da!
    es: ¡Tachán!
  Filleron happy: And I saw it all!
    es: ¡Y yo lo he visto todo!
