# The club of the challenges, kept by its two doors.

talk CONVO_KVT_INTRO in Conversations
  Mellowgate happy: A visitor! Wipe your feet, dear. We're the doors.
    es: ¡Una visita! Límpiate los pies, cielo. Somos las puertas.
  Hero surprised: What's behind you?
    es: ¿Y qué hay detrás?
  Mellowgate: Three figures, and a wheel that changes the rules every time.
    es: Tres figuras y una ruleta que cambia las reglas cada vez.
  Mellowgate happy: Win, and your rank bar fills. Win in a row, and it fills faster.
    es: Si ganas, se llena tu barra de rango. Si ganas seguido, más deprisa.
  Mellowgate: Mine are about level 10. Do bring somebody sturdy.
    es: Las mías rondan el nivel 10. Trae a alguien resistente.
  Fiercegate cross: Mine are level 20. And I stay SHUT until your badge says 5.
    es: Las mías son de nivel 20. Y sigo CERRADA hasta que tu insignia marque 5.

# Never played: it only says who watches a reward.
talk CONVO_KVT_EMPTY in Conversations
  untinted
  Hero happy: Ta-da!
    es: ¡Tachán!
  Mellowgate happy: Well done, dear.
    es: Muy bien, cielo.

talk CONVO_KVT_CROWD_PLEASER in Conversations
  Mellowgate happy: A Crowd Pleaser! We're the whole crowd, and I'm pleased.
    es: ¡Ídolo del público! El público somos nosotras, y yo estoy encantada.
  Fiercegate cross: Fine. The chains are off. I pay more, and I hurt more.
    es: Está bien. Fuera cadenas. Pago más y duelo más.
  Hero happy: I'll knock first.
    es: Llamaré antes de entrar.

talk CONVO_KVT_STILL_BOXED in Conversations
  Mellowgate happy: Still in the Box! All those fights, and not a scratch on you.
    es: ¡Sin sacar de la caja! Tantos combates y ni un rasguño.
  Fiercegate cross: I have scratches. I'm proud of every one.
    es: Yo sí tengo rasguños. Y a mucha honra.

talk CONVO_KVT_LIMITED_EDITION in Conversations
  Fiercegate surprised: Limited Edition. They only made a few like you.
    es: Edición limitada. Hicieron muy pocos como tú.
  Hero surprised: Was that a compliment?
    es: ¿Eso era un cumplido?
  Fiercegate cross: It was a creak. I need oiling.
    es: Era un chirrido. Me falta aceite.

talk CONVO_KVT_PRICELESS in Conversations
  Mellowgate happy: Priceless. There's no rank above it: we ran out of cardboard.
    es: No tienes precio. No hay rango más alto: se nos acabó el cartón.
  Fiercegate sad: I'm not crying. It's damp. Doors swell.
    es: No estoy llorando. Es la humedad. Las puertas se hinchan.
  Mellowgate happy: We'll go on paying for every level, dear. We're always open.
    es: Seguiremos pagando cada nivel, cielo. Siempre estamos abiertas.
