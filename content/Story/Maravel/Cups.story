# Those who have brought a tournament to town, and the wins that somebody asks for. What is said on the ladders: ../Tournaments.story

side 231 OddSock: The Other One
  es: El que falta
  from duskara
  line: Win the Odd Sock Open. Duskara lets you in.
    es: Gana el Abierto del Calcetín Suelto. Duskara te deja entrar.
  tournament Data/Tournaments/OddSockOpen
  hint duskara
  pays 400 coins, 3 tokens
  closing CONVO_ODDSOCK_WON

talk CONVO_ODDSOCK_ASK
  Duskara: I run the Odd Sock Open, under the bed. Bring six figures of level 10 or so.
    es: Organizo el Abierto del Calcetín Suelto, debajo de la cama. Trae seis figuras de nivel 10, más o menos.
  Duskara sad: The trophy is a darned sock. I've been looking at it for years, and I think it's my other one.
    es: El trofeo es un calcetín zurcido. Llevo años mirándolo y creo que es el que me falta.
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

talk CONVO_DUSKARA_HELLO
  Duskara happy: Six figures of level 10 or so, and mind your head on the mattress.
    es: Seis figuras de nivel 10, más o menos, y cuidado con la cabeza, que está el colchón.

talk CONVO_PEARLANE_HELLO
  Pearlane: The Good Shelf Gala receives figures of level 10 and over. Do bring several classes, and clean hands.
    es: La Gala del Estante Bueno recibe a figuras de nivel 10 en adelante. Traiga varias clases y las manos limpias.
