# Talks that the code loads by name, in any city.

talk CONVO_TOURNYREQ_SIXFIGS
  MrTobbin: A party of six, I'm afraid. It's in the rules.
    es: Me temo que hacen falta seis figuras. Lo dice el reglamento.
  Hero: Who wrote the rules?
    es: ¿Y quién escribió el reglamento?
  MrTobbin sad: I did. I had a box with six holes.
    es: Yo. Tenía una caja con seis huecos.

talk PQ-CONVO_TOURNYREQ_SIXFIGS
  Hero: There's a note on the door: "Parties of six figures only."
    es: Hay una nota en la puerta: «Solo grupos de seis figuras».
  Hero sad: And below it: "Thumbs with faces on them don't count."
    es: Y debajo: «No valen pulgares con cara pintada».

talk CONVO_VELOCARO_DENIAL
  Them: I only drive to places where you've already been.
    es: Solo llevo a sitios donde ya hayas estado.
  Hero surprised: Why?
    es: ¿Por qué?
  Them: One of us has to know the way.
    es: Alguno de los dos tiene que saberse el camino.

# One of these four, when goods are handed over.
talk CONVO_ANY_DAILYFIGGIVEN_01
  Them: Just what I wanted! I'll act surprised when I open it.
    es: ¡Justo lo que quería! Pondré cara de sorpresa al abrirlo.

talk CONVO_ANY_DAILYFIGGIVEN_02
  Them: It's for a friend. The friend lives at my house and is my size.
    es: Es para un amigo. Vive en mi casa y usa mi talla.

talk CONVO_ANY_DAILYFIGGIVEN_03
  Them: At last, my collection is complete. Until tomorrow.
    es: Por fin tengo la colección completa. Hasta mañana.

talk CONVO_ANY_DAILYFIGGIVEN_04
  Them: Ah, the smell of new plastic. Give us a moment alone.
    es: Ah, el olor a plástico nuevo. Déjanos un momento a solas.

talk CONVO_MAILBOX_EMPTY in Conversations
  Hero: Nothing but a crumb. And it's addressed to somebody else.
    es: Solo hay una miga. Y va dirigida a otra persona.

talk CONVO_MAILBOX_GOTMAIL in Conversations
  Hero happy: Something for me! It's stamped "Fragile", and then stamped on.
    es: ¡Algo para mí! Pone «Frágil», justo debajo de la pisada.

talk CONVO_CLOUD_ASLEEP
  Hero: A cloud has lain down on the road.
    es: Se ha tumbado una nube en la carretera.
  Hero sad: It's snoring. I can feel the drizzle.
    es: Está roncando. Noto la llovizna.
