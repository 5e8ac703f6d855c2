# The soap dish in the washbasin is the town's jail.

story 21 ThinkItOver: Think About What You've Done
  es: Piensa en lo que has hecho
  from turnstilo
  line: Mobrosso has the best corner for thinking in the soap dish. Beat him for it.
    es: Mobrosso tiene el mejor rincón para pensar de la jabonera. Gánaselo.
  beat mobrosso
  hint mobrosso
  pays 300 coins
  closing CONVO_THOUGHT_IT_OVER
  next NaughtyCup

talk CONVO_TURNSTILO_THINK
  Turnstilo: Welcome to the soap dish. Find a corner, and think about what you've done.
    es: Te damos la bienvenida a la jabonera. Busca un rincón y piensa en lo que has hecho.
  Hero: I opened some boxes.
    es: He abierto unas cajas.
  Turnstilo: That won't fill an afternoon. Borrow something from Mobrosso, he has done everything.
    es: Con eso no llenas la tarde. Que Mobrosso te preste algo, que él lo ha hecho todo.

talk CONVO_MOBROSSO_HELLO
  Mobrosso: I've brought every key I own. Four hundred of them, and the door isn't even locked.
    es: Me he traído todas mis llaves. Son cuatrocientas, y resulta que la puerta no está ni cerrada.
talk CONVO_MOBROSSO_DARE
  Mobrosso cross: This is my corner. I've only just got it warm.
    es: Este rincón es mío. Ahora que lo tenía calentito...

talk CONVO_THOUGHT_IT_OVER
  Turnstilo: Well? Have you thought about what you've done?
    es: ¿Y bien? ¿Has pensado en lo que has hecho?
  Hero happy: Yes. I'd like to do it again.
    es: Sí. Me gustaría repetirlo.
  Turnstilo: That's honest. Most of them say "sorry" and mean "lunch".
    es: Qué sinceridad. Casi todos dicen «perdón» y quieren decir «a comer».

story 36 NaughtyCup: Good Behaviour
  es: Buena conducta
  from turnstilo
  line: Win the Naughty Corner Cup. Turnstilo lets you in.
    es: Gana la Copa del Rincón de Pensar. Turnstilo te deja entrar.
  tournament Data/Tournaments/JailhouseJamboree
  hint turnstilo
  pays 700 coins, 4 tokens
  closing CONVO_VESK_AFTERJAIL
  next WallBreak

talk CONVO_TURNSTILO_HELLO
  Turnstilo: The Naughty Corner Cup is for hardened figures, level 18 or worse. If you haven't done anything, I can lend you something.
    es: La Copa del Rincón de Pensar es para figuras curtidas, de nivel 18 o peor. Si no has hecho nada, te presto algo.

talk CONVO_VESK_AFTERJAIL
  start WallBreak
  Grevane sad: You've even won in here. I had you locked up so that you'd get some rest.
    es: Hasta aquí dentro has ganado. Hice que te encerraran para que descansaras un poco.
  Hero cross: I don't want a rest. I want my collection!
    es: No quiero descansar. ¡Quiero mi colección!
  Grevane: It's on my ship, with everybody else's. Dusted, sorted and quite safe.
    es: Está en mi barco, con las de todo el mundo. Sin polvo, en orden y a salvo.
  Hero: Where are you taking them?
    es: ¿Adónde se las lleva?
  Grevane surprised: Taking them? Nowhere. Something might happen on the way.
    es: ¿Llevármelas? A ningún sitio. Por el camino podría pasarles algo.
  Grevane: There's one last tournament, on board. I've kept you a place... To destroy you, of course.
    es: A bordo se juega un último torneo. Te he guardado sitio... Para destruirte, claro.
  completes WallBreak

# Given and done in that talk, for only a talk can make the wall burst.
story 38 WallBreak: A Way Out
  es: Una salida
  from turnstilo
  line: Hear out the masked man, in the soap dish.
    es: Escucha lo que dice el enmascarado, en la jabonera.
  tell
  hint turnstilo
  quiet
  animation JailWallExplodeAnimation
  next MintCondition

talk CONVO_VESK_AFTERJAIL_WALLBREAK in Conversations
  [Dovrel Tarnex Vessin Kolvira] Pelmot sad: SORRY! I ONLY SAID HELLO!
    es: ¡PERDÓN! ¡SOLO HE DICHO HOLA!
  [Pelmot] Tarnex sad: We've come to get you out. I told the shark to knock first.
    es: Venimos a sacarte. Le dije al tiburón que llamara antes de entrar.
  Turnstilo sad: The door was open, you know. It's always open.
    es: La puerta estaba abierta, ¿sabéis? Siempre está abierta.
  Hero surprised: Never mind the door. Look what's coming!
    es: Olvídate de la puerta. ¡Mira lo que viene por ahí!
