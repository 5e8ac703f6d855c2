# Act 2 on the good shelf. It can come before Duskeron or after it, so nobody here knows of that. The trail is the masked man's boxes, which
# lead to Mr. Tobbin's own cupboard, and the hero to the wrong conclusion.

story 105 PleaseDontTouch: Please Don't Touch
  es: Se ruega no tocar
  from pearlane
  line: Ask Pearlane about the masked man's boxes. She wears a tiara, and guards the glass case.
    es: Pregunta a Pearlane por las cajas del enmascarado. Lleva una diadema y cuida de la vitrina.
  tell
  hint pearlane
  pays 150 coins
  next TheScandal

talk CONVO_PEARLANE_WELCOME
  immediate
  Pearlane: Welcome to the Good Shelf. Visitors are asked not to touch the floor.
    es: Le damos la bienvenida al Estante Bueno. Se ruega no tocar el suelo.
  Hero surprised: How am I supposed to walk?
    es: ¿Y cómo voy a andar?
  Pearlane: With regret.
    es: Con remordimientos.
  Hero cross: A man in a mask seals toys into boxes. They come from here.
    es: Un enmascarado encierra juguetes en cajas. Y las cajas salen de aquí.
  Pearlane happy: They arrive here! Forty years of boxes, and not one has ever been opened.
    es: ¡Aquí llegan! Cuarenta años de cajas, y no se ha abierto ni una.
  Hero: So what's in them?
    es: ¿Y qué hay dentro?
  Pearlane surprised: In them?
    es: ¿Dentro?
  completes PleaseDontTouch

story 106 TheScandal: The Scandal
  es: El escándalo
  from pearlane
  line: Open one of the boxes by the glass case.
    es: Abre una de las cajas que hay junto a la vitrina.
  investigate
  hint at UnopenedBox
  pays 200 coins, figure Mirrick level 8
  closing CONVO_SCANDAL_SPREADS
  next TheFashion

talk CONVO_PEARLANE_CASE
  Pearlane: There they stand. Do look at them, but not all at once.
    es: Ahí están. Mírelas, pero no todas a la vez.

talk CONVO_BOX_OPENED
  Hero: It says "Pull here". Has nobody ever pulled there?
    es: Aquí pone «Tire de aquí». ¿No ha tirado nunca nadie?
  Hero happy: Rrrrip!
    es: ¡Raaas!
  Belfrane surprised: Ding! I do beg your pardon. That has never happened to me before.
    es: ¡Tilín! Le ruego que me disculpe. Nunca me había pasado.
  Hero happy: Look, there's a toy in it!
    es: ¡Mirad, hay un juguete dentro!
  Prismond surprised: In a toy box? Who would do such a thing?
    es: ¿En una caja de juguetes? ¿Quién haría una cosa así?
  Pearlane sad: Take it away, before anybody sees that it's smiling.
    es: Lléveselo, antes de que alguien vea que sonríe.
  completes TheScandal

talk CONVO_SCANDAL_SPREADS
  Curvello surprised: You! You tore the lid! The whole shelf is whispering.
    es: ¡Tú! ¡Has roto la tapa! Todo el estante anda cuchicheando.
  Hero sad: I only wanted to see what was inside.
    es: Solo quería ver qué había dentro.
  Curvello: But is it a scandal, or is it a fashion? I dress these people, I need to know by four o'clock.
    es: Pero ¿es un escándalo o es una moda? Yo visto a esta gente, tengo que saberlo antes de las cuatro.

story 107 TheFashion: The Fashion
  es: La moda
  from curvello
  line: Ask people on the shelf whether they have opened a box, too: {0} to go.
    es: Pregunta a la gente del estante si también ha abierto una caja. Faltan: {0}.
  ask 4: Opened it?
    es: ¿La abriste?
  answers CONVO_OPENED_CORNER, CONVO_OPENED_ALL, CONVO_OPENED_NESTED, CONVO_OPENED_FEET
  hint talk CONVO_FASHION_HINT
  pays 900 coins
  closing CONVO_FASHION_IT_IS
  next FirstCustomer

talk CONVO_FASHION_HINT
  Hero: Nearly anybody in the street will do. I walk up, and choose "Opened it?".
    es: Me vale casi cualquiera de la calle. Me acerco y elijo «¿La abriste?».

talk CONVO_OPENED_CORNER
  Them: I? Never! ...One corner. It was dark, and I was alone with it.
    es: ¿Yo? ¡Jamás! ...Una esquinita. Estaba oscuro, y nos habíamos quedado a solas.

talk CONVO_OPENED_ALL
  Them: All of them. I haven't been to bed since, and I regret nothing.
    es: Todas. No me he acostado desde entonces, y no me arrepiento de nada.

talk CONVO_OPENED_NESTED
  Them: There was another box in mine. I'm saving that one for my old age.
    es: En la mía había otra caja. Esa me la reservo para la vejez.

talk CONVO_OPENED_FEET
  Them: I began at the wrong end. So far we've only talked about his shoes.
    es: Empecé por el lado equivocado. De momento solo hemos hablado de sus zapatos.

talk CONVO_FASHION_IT_IS
  Curvello happy: It's a fashion! Torn lids for everybody, and ribbon down one side only!
    es: ¡Es una moda! ¡Tapas rotas para todo el mundo, y el lazo de un solo lado!
  Curvello: But nobody up here has ever bought a thing. Take this money, and show the shops how it's done.
    es: Pero aquí nadie ha comprado nunca nada. Toma este dinero y enséñales a las tiendas cómo se hace.

talk CONVO_CURVELLO_HELLO
  Curvello: I wore this coat inside out for a week, and now three people can't sleep.
    es: Llevé este abrigo del revés una semana, y ahora hay tres personas que no duermen.
talk CONVO_CURVELLO_BEATEN
  Curvello happy: Defeat! It's loose, it's comfortable, and it goes with everything.
    es: ¡La derrota! Es holgada, es cómoda y pega con todo.
