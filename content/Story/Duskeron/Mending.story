# Favours for those who hope to be mended: in the clinic, by ink, by growing, or by a rubber stamp.

side 304 LostButtons: Undone
  es: Desabrochados
  from quillo
  line: Pick up the buttons that glint in the Mending Box: {0} to go.
    es: Recoge los botones que brillan en la Caja de Costura. Faltan: {0}.
  find 4 Loose Button
  hint at ButtonByClinic
  pays 250 coins, repaint
  closing CONVO_BUTTONS_SEWN

talk CONVO_QUILLO_HELLO
  Quillo: This won't hurt you a bit. Ouch. You see?
    es: Esto no te va a doler nada. Ay. ¿Lo ves?
talk CONVO_QUILLO_BEATEN
  Quillo: Ouch. No, that one was mine anyway.
    es: Ay. No, si ese ya lo traía puesto.

talk CONVO_BUTTONS_ASK
  Quillo sad: Four patients, and every one of them has come undone.
    es: Cuatro pacientes, y los cuatro desabrochados.
  Hero: Can't you do them up again?
    es: ¿Y no puedes abrocharlos?
  Quillo: Their buttons have rolled all over the Mending Box. Bring me four, and I'll sew as bravely as I can.
    es: Los botones se han ido rodando por toda la Caja de Costura. Tráeme cuatro y coseré con todo mi valor.
  gives LostButtons

talk CONVO_BUTTONS_SEWN
  Quillo: There. Ouch. There. Ouch. All four, and they never felt a thing.
    es: Ya. Ay. Ya. Ay. Los cuatro, y no han notado nada.
  Quillo happy: This paint was left over from the bruises.
    es: Esta pintura me ha sobrado de los moratones.

side 305 ThreeTimesDaily: Doctor's Orders
  es: Receta médica
  from quillo
  line: Use tofu three times in battle: {0} to go.
    es: Usa tofu tres veces en combate. Faltan: {0}.
  use 3 tofu
  hint talk CONVO_TOFU_HINT
  pays 250 coins, 2 tokens
  closing CONVO_TOFU_CURED

talk CONVO_TOFU_ASK
  Quillo: Your figures look stiff. Do they bend at the knee at all?
    es: Tus figuras están muy rígidas. ¿No doblan nada las rodillas?
  Hero: They're made of vinyl.
    es: Es que son de vinilo.
  Quillo sad: I was afraid of that. Tofu, three times, to be taken in battle.
    es: Me lo temía. Tofu, tres tomas, siempre en combate.
  gives ThreeTimesDaily

talk CONVO_TOFU_HINT
  Hero: Tofu drops in battles now and then. One click stops its wheel, another one eats it.
    es: El tofu cae en los combates de vez en cuando. Un clic para la ruleta y otro se lo come.

talk CONVO_TOFU_CURED
  Quillo surprised: Still vinyl, all of them. I'm afraid it's permanent.
    es: Siguen siendo de vinilo. Me temo que es permanente.

side 306 LastWords: Famous Last Words
  es: Las últimas palabras
  from clickard
  line: Ask people in Duskeron how Clickard's book ends: {0} to go.
    es: Pregunta a la gente de Duskeron cómo acaba el libro de Clickard. Faltan: {0}.
  ask 3: The end?
    es: ¿El final?
  answers CONVO_ENDING_GLOVE, CONVO_ENDING_BISCUIT, CONVO_ENDING_CHAIR
  hint talk CONVO_ENDING_HINT
  pays 250 coins, rare repaint
  closing CONVO_ENDING_WRITTEN

talk CONVO_CLICKARD_HELLO
  Clickard happy: I came down here to write the story of my
    es: Me vine aquí abajo a escribir la historia de mi
  Clickard sad: Sorry. I run dry in the middle of
    es: Perdona. Es que me quedo sin tinta en mitad de
talk CONVO_CLICKARD_BEATEN
  Clickard: I shall write about this! In
    es: ¡Pienso escribir sobre esto! Con

talk CONVO_ENDING_ASK
  Clickard: My memoirs are done, all but the last sentence. It begins: "And so, at last, I"
    es: Mis memorias están acabadas, menos la última frase. Empieza así: «Y por fin»
  Hero: At last you what?
    es: ¿Por fin qué?
  Clickard sad: That's where the ink ended. Ask three people how it goes on.
    es: Ahí se acabó la tinta. Pregunta a tres personas cómo sigue.
  gives LastWords

talk CONVO_ENDING_HINT
  Hero: Anybody in the streets down here might know. I walk up, and choose "The end?".
    es: Aquí abajo lo puede saber cualquiera. Me acerco y elijo «¿El final?».

talk CONVO_ENDING_GLOVE
  Them: "And so, at last, I found my other glove." It's the best ending there is.
    es: «Y por fin encontré el otro guante». No hay final mejor.

talk CONVO_ENDING_BISCUIT
  Them: "And so, at last, I said who ate the biscuit." ...Don't write that down.
    es: «Y por fin confesé quién se comió la galleta». ...No lo apuntes.

talk CONVO_ENDING_CHAIR
  Them: "And so, at last, I sat down." I'd read that twice.
    es: «Y por fin me senté». Ese lo leería dos veces.

talk CONVO_ENDING_WRITTEN
  Clickard happy: "And so, at last, I found my other glove, said who ate the biscuit, and sat down." It's a masterpiece!
    es: «Y por fin encontré el otro guante, confesé quién se comió la galleta y me senté». ¡Es una obra maestra!
  Clickard: Now I only have to write what comes before
    es: Ahora solo me falta escribir lo de

side 311 GrowingUp: Growing Up
  es: El estirón
  from dwindro
  line: Do two daily missions, so that Dwindro can grow: {0} to go.
    es: Haz dos misiones diarias para que Dwindro crezca. Faltan: {0}.
  dailies 2
  hint at DailyBoard
  pays 200 coins, 3 tokens
  closing CONVO_DWINDRO_GREW

talk CONVO_DWINDRO_HELLO
  Dwindro cross: Don't look down at me! I'm a size fifty, I'm just standing a long way off.
    es: ¡No me mires desde arriba! Uso la talla cincuenta, lo que pasa es que estoy lejos.
talk CONVO_DWINDRO_BEATEN
  Dwindro sad: Go on, say it. It was a small victory.
    es: Venga, dilo. Ha sido una pequeña victoria.

talk CONVO_DWINDRO_ASK
  Dwindro: One hot wash, and I've been this size ever since. They say I may grow back, a little every day.
    es: Un lavado con agua caliente, y me quedé así. Dicen que puedo volver a crecer, un poquito cada día.
  Hero: And what do you do for it?
    es: ¿Y tú qué haces para crecer?
  Dwindro happy: I stand by the door frame. You do the daily missions: two should show.
    es: Ponerme en el marco de la puerta. Las misiones diarias las haces tú: con dos se tendría que notar.
  gives GrowingUp

talk CONVO_DWINDRO_GREW
  Dwindro happy: Measure me! That's a whole hair taller!
    es: ¡Mídeme! ¡He crecido un pelo entero!
  Hero: That is a hair.
    es: Es que es un pelo.
  Dwindro: And it's still growing!
    es: ¡Pues sigue creciendo!

side 313 StampCard: Approved
  es: Visto bueno
  from lawbotix
  line: Do a favour each for Quillo, Clickard and Bramnick.
    es: Hazles un favor a Quillo, Clickard y Bramnick.
  finish LostButtons, LastWords, LostKey
  hint talk CONVO_STAMPS_HINT
  pays 200 coins, 1 gold egg
  closing CONVO_STAMPS_GIVEN

talk CONVO_LAWBOTIX_HELLO
  Lawbotix: I stamped a butterfly once. It flew away approved.
    es: Una vez sellé una mariposa. Se fue volando con el visto bueno.
talk CONVO_LAWBOTIX_BEATEN
  Lawbotix sad: Defeat received. Please keep the lower half.
    es: Derrota recibida. Conserve el resguardo.

talk CONVO_LAWBOTIX_ASK
  Lawbotix sad: The law office has moved out. I was not on the packing list.
    es: El bufete se ha mudado. Yo no figuraba en la lista de bultos.
  Hero: Is there nothing here that you could stamp?
    es: ¿Y aquí no hay nada que puedas sellar?
  Lawbotix: Good deeds. Three of them, for Quillo, Clickard and Bramnick. Those already done will be accepted until Friday.
    es: Buenas obras. Tres: para Quillo, Clickard y Bramnick. Las ya realizadas se admiten hasta el viernes.
  gives StampCard

talk CONVO_STAMPS_HINT
  Hero: The pincushion, the pen, and the man at Lost Property. On the map, whoever wants something has a bubble.
    es: El acerico, el bolígrafo y el de Objetos Perdidos. En el mapa, quien quiere algo lleva un globo.

talk CONVO_STAMPS_GIVEN
  Lawbotix happy: Approved. Approved. Approved. Kindly hold still for a moment.
    es: Visto bueno. Visto bueno. Visto bueno. Haga el favor de no moverse.
  Hero: What for?
    es: ¿Para qué?
  Lawbotix happy: Approved.
    es: Visto bueno.

talk CONVO_PLUSSO_HELLO
  Plusso: I look after the vending machine. People say we've grown alike.
    es: Me ocupo de la máquina expendedora. Dicen que hemos acabado pareciéndonos.
  Plusso sad: If I get stuck, please don't kick me.
    es: Si me atasco, no me des patadas, por favor.

side 222 SparePart: Out of Order
  es: Fuera de servicio
  from plusso
  line: Buy any chip, and bring it to Plusso, by his vending machine.
    es: Compra un chip cualquiera y llévaselo a Plusso, junto a su máquina.
  buy 1 chips
  for plusso
  hint shop 6
  pays 600 coins, 2 tokens
  auto

talk CONVO_SPAREPART_ASK
  Plusso sad: Somebody asked me the time today, and I gave them a packet of crisps.
    es: Hoy me han preguntado la hora y he dado una bolsa de patatas.
  Plusso: I need a new chip. The lock-up has some that nobody came back for. Please make your selection.
    es: Necesito un chip nuevo. En los trasteros hay alguno que nadie vino a buscar. Elija su producto.
  gives SparePart
