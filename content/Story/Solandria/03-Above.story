# Up to the mobile of planets, and from there to the sender of the boxes.

story 110 MuchHigher: Much Higher
  es: Mucho más arriba
  from pounceva
  line: Look for a way up to the Orbitane, where Jadrion and Pinnara are staring at the ceiling.
    es: Busca cómo subir al Orbitane, allí donde Jadrion y Pinnara miran al techo.
  investigate
  hint at TrampolineCall
  pays 150 coins, 2 tokens, Hey Presto
  next LoosePlanets

talk CONVO_JADRION_WAITS
  Jadrion happy: Whoever needs a hero, please sigh over there, where it sparkles! Here it echoes.
    es: ¡Quien necesite un héroe, que suspire allí, donde brilla! Aquí hay eco.

talk CONVO_JADRION_HEARS
  Hero sad: The Orbitane is right up there. It must be three books high.
    es: El Orbitane está allá arriba del todo. Son por lo menos tres libros.
  Jadrion happy: Never fear! Jadrion of the Orbitane has heard you sigh!
    es: ¡No temas! ¡Jadrion del Orbitane te ha oído suspirar!
  Hero: I didn't sigh.
    es: Si no he suspirado.
  Jadrion: Jadrion hears what people are too shy to say. Stand back, he is about to press something.
    es: Jadrion oye lo que la gente no se atreve a decir. Aparta, que va a pulsar algo.

talk CONVO_TRAMPOLINE_READY
  Jadrion surprised: A trampoline. Jadrion had ordered a staircase.
    es: Una cama elástica. Jadrion había pedido una escalera.
  Pinnara: Seven point five. Good height, but it landed in its own shadow.
    es: Siete y medio. Buena altura, pero ha caído en su propia sombra.
  Hero happy: It'll do nicely! One, two...
    es: ¡Me viene de perlas! A la una, a las dos...
  completes MuchHigher

talk CONVO_JADRION_HELLO
  Jadrion happy: Jadrion thanks you for asking. He is well, and very modest.
    es: Jadrion agradece tu interés. Está bien, y es muy modesto.
talk CONVO_JADRION_BEATEN
  Jadrion sad: Jadrion would rather not talk about it. He wasn't there.
    es: Jadrion prefiere no hablar del tema. Él no estaba.

talk CONVO_PINNARA_HELLO
  Pinnara: Six point five for the greeting. You came in on your heels.
    es: Seis y medio por el saludo. Has entrado con los talones.
talk CONVO_PINNARA_BEATEN
  Pinnara: Nine for you. For me a four, and a biscuit.
    es: Para ti, un nueve. Para mí, un cuatro y una galleta.

story 111 LoosePlanets: Loose Planets
  es: Planetas sueltos
  from quarkel
  line: Jump up to the Orbitane, and pick up the planets that have come off: {0} to go.
    es: Salta al Orbitane y recoge los planetas que se han soltado. Faltan: {0}.
  find 5 Loose Planet
  hint at PlanetByRing
  pays 200 coins, figure Quivera level 9
  closing CONVO_PLANETS_BACK
  next GalaNight

talk CONVO_QUARKEL_PLANETS
  Quarkel cross: A trampoline flew past, and five of my planets have come off. How are they to revolve round me from the floor?
    es: Ha pasado volando una cama elástica y se me han soltado cinco planetas. ¿Cómo van a girar a mi alrededor desde el suelo?

talk CONVO_PLANETS_BACK
  Quarkel happy: All five, and every one of them going round me. As it should be.
    es: Los cinco, y todos girando a mi alrededor. Como debe ser.
  Hero: Who lets the boxes down from here?
    es: ¿Quién baja las cajas desde aquí?
  Quarkel: A gentleman. He lowers each one on a ribbon, and waves until it's down.
    es: Un caballero. Baja cada una con una cinta y le dice adiós con la mano hasta que llega.
  Hero surprised: What does he look like?
    es: ¿Y cómo es?
  Quarkel: I was looking at me. But he never misses the Gala, so he'll be in the guest book.
    es: Yo me estaba mirando a mí. Pero no se pierde una Gala, así que estará en el libro de visitas.

story 112 GalaNight: The Good Shelf Gala
  es: La Gala del Estante Bueno
  from pearlane
  line: Take six figures to the gala hall, and win the Gala. Only champions may see the guest book.
    es: Lleva seis figuras al salón de gala y gana la Gala. El libro de visitas solo lo ven los campeones.
  tournament Data/Tournaments/GoodShelfGala
  hint at GalaHall
  pays 500 coins, 3 tokens, Overclocker
  closing CONVO_GUESTBOOK
  next TheSender

talk CONVO_PEARLANE_GALA
  Pearlane: The Gala receives six figures, of level 10 or so. Nervous ones may practise on the guests.
    es: La Gala recibe a seis figuras, de nivel 10 más o menos. Las nerviosas pueden practicar con los invitados.

talk CONVO_PEARLANE_HELLO
  Pearlane: The Good Shelf Gala receives figures of level 10 and over. Do bring several classes, and clean hands.
    es: La Gala del Estante Bueno recibe a figuras de nivel 10 en adelante. Traiga varias clases y las manos limpias.

talk CONVO_GUESTBOOK
  Pearlane: The champion may open the guest book. ...Do open it. I've wanted to know for years.
    es: Quien gana puede abrir el libro de visitas. ...Ábralo, por favor. Llevo años con la intriga.
  Hero: Here! "One box, from the prize cupboard of the Figwick tournaments." Every single year!
    es: ¡Aquí! «Una caja, del armario de premios de los torneos de Figwick». ¡Todos los años!
  Pearlane surprised: But that's Mr. Tobbin's cupboard. Nobody else has the key.
    es: Pero ese es el armario del señor Tobbin. La llave no la tiene nadie más.
  Hero cross: Then the fiend has been robbing him for years! Poor Mr. Tobbin!
    es: ¡Entonces ese canalla lleva años robándole! ¡Pobre señor Tobbin!

story 113 TheSender: The Sender of the Boxes
  es: El remitente de las cajas
  from pearlane
  line: Tell Mr. Tobbin that he has been robbed. He's outside the gala hall.
    es: Cuéntale al señor Tobbin que le han robado. Está delante del salón de gala.
  tell
  hint mrtobbin
  pays 250 coins, Party Popper
  last

talk CONVO_TOBBIN_ROBBED
  immediate
  Hero sad: You'd better sit down, Mr. Tobbin. Somebody has been at your prize cupboard.
    es: Siéntese, señor Tobbin. Alguien le ha vaciado el armario de los premios.
  MrTobbin surprised: Oh dear! Oh dear me. ...Did he leave it tidy?
    es: ¡Ay, madre! ¡Ay, madre mía! ...¿Lo ha dejado ordenado?
  Hero: He sends your prizes here, where nobody ever opens them.
    es: Manda sus premios aquí, donde nadie los abre.
  MrTobbin: Then nobody ever scratches them, either. I mean: how dreadful.
    es: Entonces tampoco los araña nadie. Quiero decir: qué horror.
  Hero cross: He must have copied your key while you slept!
    es: ¡Le habrá copiado la llave mientras dormía!
  MrTobbin: I wear it round my neck, in the bath too. He must be extremely quiet.
    es: La llevo colgada del cuello, también en la bañera. Tiene que ser sigilosísimo.
  Hero happy: Don't you worry. I won't let him get anywhere near you!
    es: Usted no se preocupe. ¡No dejaré que se le acerque!
  MrTobbin sad: How very kind. People don't usually... Ah... ah-tiddly-CHOO!
    es: Qué amable. No suelen... A... ¡achís-catapún!
  completes TheSender

talk CONVO_TOBBIN_ABROAD
  immediate
  MrTobbin happy: I'm only here to hand over the trophy. I practise at home, with a jug.
    es: Solo vengo a entregar el trofeo. En casa ensayo con una jarra.

# The way on: down under the bed for whoever hasn't been there, else home.

story 94 IntoTheDark: Down into the Dark
  es: Hacia la oscuridad
  from wynder
  line: Ride down under the bed with Wynder, the yo-yo. He dangles over the promenade.
    es: Baja hasta debajo de la cama con Wynder, el yoyó. Cuelga sobre el paseo.
  reach
  hint wynder
  pays 100 coins
  next NobodyIsLost

talk CONVO_SOLANDRIA_DOWNWARD
  Pearlane: You know about the boxes, then. But the tape isn't ours: nothing sticky has ever been allowed up here.
    es: De modo que ya sabe lo de las cajas. Pero el celo no es nuestro: aquí arriba nunca se ha permitido nada pegajoso.
  Hero: Where does it come from?
    es: ¿Y de dónde sale?
  Pearlane: From under the bed, one hears. Wynder goes down there. He can't help it.
    es: De debajo de la cama, dicen. Wynder baja hasta allí. No puede evitarlo.
  gives IntoTheDark

talk CONVO_WYNDER_DOWN
  immediate
  Wynder sad: Going down.
    es: Bajo.
  Wynder happy: ...Going up!
    es: ...¡Subo!
  Hero: Could you drop me off under the bed?
    es: ¿Me dejas debajo de la cama?
  Wynder: Hold on to my string. The middle bit is lovely, and at the bottom there's a tug. That's me, changing my mind.
    es: Agárrate a mi cuerda. La parte de en medio es preciosa, y abajo se nota un tirón. Soy yo, que cambio de idea.
  then scene City_Duskeron PathNode_BridgeStart (1)

talk CONVO_WYNDER_UP_HERE
  Wynder happy: I'm up!
    es: ¡Estoy arriba!
  Wynder sad: I know how this ends.
    es: Ya sé cómo acaba esto.

talk CONVO_SOLANDRIA_HOMEWARD
  MrTobbin happy: Well, I'm off home to Figwick. The next tournament is on the beach, and somebody has to sweep the sand.
    es: Bueno, me vuelvo a casa, a Figwick. El próximo torneo es en la playa, y alguien tiene que barrer la arena.
  Hero: I've looked under the bed and on the shelf, and I still haven't caught him.
    es: He buscado debajo de la cama y en el estante, y sigo sin atraparlo.
  MrTobbin: You're so thorough. I'm sure that you'll be standing right beside him one day.
    es: Qué constancia la tuya. Seguro que cualquier día lo tienes justo a tu lado.
  gives HomeAgain
