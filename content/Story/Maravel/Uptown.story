side 205 Uptown: Foreign Correspondent
  es: Corresponsal en el extranjero
  from presslyn
  line: Go uptown to Kinovale, and see what glints there.
    es: Sube a Kinovale y mira qué es lo que brilla allí.
  reach
  hint at UptownScoop
  pays 300 coins, Left Roller Skate
  closing CONVO_UPTOWN_SCOOP

talk CONVO_PRESSLYN_HELLO
  Presslyn happy: I deliver the post and I write the newspaper. You'd be amazed how much time that saves.
    es: Reparto el correo y escribo el periódico. No sabes el tiempo que me ahorro.

talk CONVO_UPTOWN_ASK
  Presslyn: Something is glinting up in Kinovale, and I have a front page to fill.
    es: Algo brilla allá arriba, en Kinovale, y tengo una portada que llenar.
  Hero: Why don't you go?
    es: ¿Y por qué no vas tú?
  Presslyn sad: It's built on a board game. Last time I had to go back three squares and miss a turn.
    es: Está construido sobre un juego de mesa. La última vez retrocedí tres casillas y perdí un turno.
  gives Uptown

talk CONVO_UPTOWN_SCOOP
  Hero: It was a roller skate. A left one.
    es: Era un patín. El izquierdo.
  Presslyn happy: "SKATE LEFT"! That's the biggest story since the sock.
    es: ¡«PATÍN ABANDONA A SU PAREJA»! Es el notición del año, después de lo del calcetín.
