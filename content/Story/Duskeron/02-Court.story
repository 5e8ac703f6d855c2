# The law office under the bed. The court itself is the Odd Sock Open, in ../Tournaments.story.

story 97 UnfitForPlay: Unfit for Play
  es: No apto para el juego
  from stinkle
  line: Read the notice at the law office, in Button Row.
    es: Lee el aviso del bufete, en la calle de los botones.
  investigate
  hint at LawOffice
  pays 150 coins, 2 tokens
  next OddSockCourt

talk CONVO_LAWOFFICE_NOTICE
  Hero: "Notice. Whoever has a scratch is hereby declared unfit for play."
    es: «Aviso. Quien tenga un arañazo queda declarado no apto para el juego».
  Hero cross: But that's everybody!
    es: ¡Pero si eso es todo el mundo!
  Hero: I'll just knock.
    es: Voy a llamar a la puerta.

talk CONVO_LAWOFFICE_RUMBLE
  Hero surprised: I only knocked!
    es: ¡Si solo he llamado!

talk CONVO_LAWOFFICE_OPEN
  Veltrane: Veltrane and Partners. I am also the partners.
    es: Veltrane y Asociados. Los asociados también soy yo.
  Hero cross: You can't forbid a whole town to play!
    es: ¡No puedes prohibirle jugar a una ciudad entera!
  Veltrane happy: My client would like it sealed, wrapped, and as good as new. He's a gentleman who prefers not to be opened.
    es: Mi cliente la quiere precintada, envuelta y como nueva. Es un caballero que prefiere que no lo abran.
  Duskara cross: Objection! Down here, whoever wins the Odd Sock Open is right. It's knitted into the trophy.
    es: ¡Protesto! Aquí abajo, quien gana el Abierto del Calcetín Suelto tiene razón. Lo pone en el trofeo, a punto de media.
  Veltrane: So it is. Then the court will sit at once, and I shall sit on it.
    es: Pues es verdad. Entonces el tribunal se reúne ahora mismo, y el tribunal soy yo.
  completes UnfitForPlay

story 99 OddSockCourt: The Odd Sock Open
  es: El Abierto del Calcetín Suelto
  from duskara
  line: Take six figures to the law office, and win the Odd Sock Open.
    es: Lleva seis figuras al bufete y gana el Abierto del Calcetín Suelto.
  tournament Data/Tournaments/OddSockOpen
  hint at LawOffice
  pays 500 coins, 3 tokens, Last Request
  next SmilePlease

talk CONVO_DUSKARA_COURT
  immediate
  Duskara: The court wants six figures, of level 10 or so.
    es: El tribunal pide seis figuras, de nivel 10 más o menos.
  Duskara happy: If yours need practice, just ask about. Anybody here will gladly give them a scratch.
    es: Si a las tuyas les falta práctica, pregunta por ahí. Aquí cualquiera les hará un arañazo encantado.

side 231 OddSock: The Other One
  es: El que falta
  from duskara
  line: Win the Odd Sock Open, and let Duskara look at its trophy.
    es: Gana el Abierto del Calcetín Suelto y deja que Duskara mire el trofeo.
  tournament Data/Tournaments/OddSockOpen
  hint at SockHall
  pays 400 coins, 3 tokens
  closing CONVO_ODDSOCK_WON

talk CONVO_ODDSOCK_ASK
  immediate
  Duskara: Everybody wants to be right, dear. I only want a look at the trophy.
    es: Todo el mundo quiere tener razón, cielo. Yo solo quiero ver el trofeo de cerca.
  Duskara sad: It's a darned sock. I've been looking at it for years, and I think it's my other one.
    es: Es un calcetín zurcido. Llevo años mirándolo y creo que es el que me falta.
  Hero: Why don't you just take it down and see?
    es: ¿Por qué no lo bajas y lo compruebas?
  Duskara cross: Only the winner may touch it. I made that rule myself, and I was very firm.
    es: Solo puede tocarlo quien gane. Esa regla la puse yo, y fui muy tajante.
  gives OddSock

talk CONVO_ODDSOCK_WON
  Duskara surprised: The same stripes! The same heel! And three sizes too big.
    es: ¡Las mismas rayas! ¡El mismo talón! Y tres tallas más.
  Hero sad: I'm sorry.
    es: Lo siento.
  Duskara happy: Don't be. It has grown, that's all: keep it warm for me.
    es: No lo sientas. Ha crecido, nada más: cuídamelo bien.

talk CONVO_LAWOFFICE_LOST
  Veltrane cross: The court finds for the scratched. I shall appeal to a court that I like better.
    es: El tribunal da la razón a los arañados. Recurriré ante otro tribunal que me guste más.
  Veltrane: Partners! Pack up the building.
    es: ¡Asociados! Recoged el edificio.

talk CONVO_LAWOFFICE_GONE
  Duskara happy: Gone, office and all! He has even left us the doormat.
    es: ¡Se ha ido, con bufete y todo! Hasta nos ha dejado el felpudo.
  Duskara surprised: And the dust is lifting over Dunmarrow. I haven't seen the meadows since I had two socks.
    es: Y se está despejando el polvo de Dunmarrow. No veía las praderas desde que tenía dos calcetines.

talk CONVO_VELTRANE_HELLO
  Veltrane: I may not speak about my client. I may only say that he asked whether you had a scarf.
    es: No puedo hablar de mi cliente. Solo puedo decir que ha preguntado si llevabas bufanda.

talk CONVO_DUSKARA_HELLO
  Duskara happy: We hold the Open in the Sock Hall now, as often as you like. Mind your head on the mattress.
    es: Ahora el Abierto se juega en la Sala del Calcetín, tantas veces como quieras. Cuidado con la cabeza, que está el colchón.
