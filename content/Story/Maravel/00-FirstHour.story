# The first hour, from the moment in which a new player stands in the street. The lessons (src/Game/Tutorial/Core) play these talks between
# their steps: the first figure, the first battle, a second figure and the map. Then the story itself begins.

talk CONVO_TUTORIAL_GAMESTART
  MrTobbin sad: There you are! I heard that Grevane sealed your whole collection back in its boxes.
    es: ¡Ahí estás! Me han dicho que Grevane ha vuelto a precintar toda tu colección.
  [Dovrel] Hero sad: All of it. I was in the middle of a pose.
    es: Entera. Y me pilló en mitad de una pose.
  [Pelmot] Hero cross: ALL OF IT! I HAVE BEEN SPEECHLESS EVER SINCE!
    es: ¡ENTERA! ¡DESDE ENTONCES NO ME SALEN LAS PALABRAS!
  [Tarnex] Hero sad: All of it. The shark hasn't touched his dinner.
    es: Entera. El tiburón ni ha probado la cena.
  [Vessin] Hero sad: All of it. The ghost is upset too, and it isn't even mine.
    es: Entera. Hasta el fantasma está triste, y eso que no es mío.
  [Kolvira] Hero cross: I didn't lose. I let him look after them.
    es: No perdí. Le dejé que me las cuidara.
  MrTobbin surprised: Ah... ah... ah-tiddly-CHOO! Pardon me, it's the fresh air.
    es: A... a... ¡achís-catapún! Perdón, es el aire fresco.
  MrTobbin happy: The toy shop gives beginners a figure for nothing. And you've just become one again!
    es: En la juguetería regalan una figura a quien empieza. ¡Y a ti te toca empezar otra vez!

talk CONVO_TUTORIAL_FIRSTSHOP
  MrTobbin happy: Your free figure hangs on the third rack. The first two are for people who need practice.
    es: Tu figura gratis está en el tercer estante. Los dos primeros son para coger práctica.
  MrTobbin: Drag the floor to the left with the mouse, and the next rack comes along. It's a very helpful floor.
    es: Arrastra el suelo hacia la izquierda con el ratón y vendrá el siguiente estante. Es un suelo muy servicial.

talk CONVO_TUTORIAL_FIRSTSHOP_ENDPAN
  [Dovrel] Hero happy: There, at the bottom: that's me! They even got my good side.
    es: ¡Ahí, abajo: soy yo! Y hasta me han sacado el perfil bueno.
  [Pelmot] Hero happy: THERE, AT THE BOTTOM! IT'S ME! I LOOK SO QUIET!
    es: ¡AHÍ, ABAJO! ¡SOY YO! ¡QUÉ CALLADITO PAREZCO!
  [Tarnex] Hero happy: There, at the bottom: it's us! The shark says that he looks taller.
    es: ¡Ahí, abajo: somos nosotros! El tiburón dice que sale más alto.
  [Vessin] Hero happy: There, at the bottom: that's me! The ghost is sold separately.
    es: ¡Ahí, abajo: soy yo! El fantasma se vende por separado.
  [Kolvira] Hero happy: There, at the bottom: that's me! It says "Never beaten". It's in very small print.
    es: ¡Ahí, abajo: soy yo! Pone «Jamás vencida». En letra muy pequeña.
  MrTobbin: Two boxes hang in front of it. Grab them one by one, and fling them aside!
    es: Hay dos cajas delante. Agárralas de una en una y lánzalas a un lado.

talk CONVO_TUTORIAL_FIRSTSHOP_02
  Hero happy: My collection! I can count it without help.
    es: ¡Mi colección! Puedo contarla sin ayuda.
  MrTobbin: A figure that is played with gets scratches. I'd... I mean, some people can't bear that.
    es: Una figura con la que se juega acaba con rasguños. Yo no... quiero decir, hay gente que no lo soporta.
  MrTobbin happy: A friend of yours is waiting outside, and has a figure too. Click on people, they love it.
    es: Fuera te espera alguien de tu pandilla, y también tiene una figura. Haz clic en la gente, que le encanta.

talk CONVO_PELMOT_FIRSTBATTLE
  immediate
  Pelmot happy: YOU HAVE A FIGURE! I HAVE A FIGURE! THEY HAVE TO MEET!
    es: ¡TIENES UNA FIGURA! ¡YO TENGO UNA FIGURA! ¡TIENEN QUE CONOCERSE!
  Hero surprised: I've only got the one.
    es: Solo tengo esta.
  Pelmot: THEN YOU CAN'T PICK THE WRONG ONE!
    es: ¡PUES NO PUEDES EQUIVOCARTE AL ELEGIR!
  then battle

talk CONVO_DOVREL_FIRSTBATTLE
  immediate
  Dovrel happy: You've got a figure again! Mine needs somebody to stand next to.
    es: ¡Ya vuelves a tener figura! La mía necesita a alguien al lado.
  Hero: I've only got the one.
    es: Solo tengo esta.
  Dovrel: Perfect. Then nobody blocks the view of mine.
    es: Perfecto. Así nadie tapa a la mía.
  then battle

talk CONVO_TUTORIAL_AFTERFIRSTBATTLE
  MrTobbin happy: You've won, and with a single figure! It would like to sit down now.
    es: ¡Has ganado, y con una sola figura! La pobre querrá sentarse.
  MrTobbin: The pet shop has company for it. This time you have to pay, I'm afraid.
    es: En la tienda de mascotas hay compañía para ella. Me temo que esta vez hay que pagar.
  start SecondFigure

story 4 SecondFigure: Two's Company
  es: Mejor en compañía
  from mrtobbin
  line: Buy a second figure at the pet shop.
    es: Compra otra figura en la tienda de mascotas.
  buy 1 unboxed level 1
  hint shop 1
  pays 50 coins
  next ParkGlint

talk CONVO_TUTORIAL_SECONDSHOP
  MrTobbin happy: Two figures! Now they can stare at each other while you're asleep.
    es: ¡Dos figuras! Ya pueden mirarse fijamente mientras duermes.
  MrTobbin: Something has been glinting in the park all day. I'd look myself, but my good glasses are at the drum.
    es: En el parque hay algo que brilla desde esta mañana. Iría yo, pero tengo las gafas buenas en el tambor.
  Hero: Where's the park?
    es: ¿Y dónde está el parque?
  MrTobbin: On the map. Everything is, except my glasses.
    es: En el mapa. Ahí está todo, menos mis gafas.

story 7 ParkGlint: All That Glints
  es: Todo lo que brilla
  from mrtobbin
  line: Click what glints in the park.
    es: Haz clic en lo que brilla en el parque.
  investigate
  hint at ParkGlint
  pays 40 coins
  next WhoseTape

talk CONVO_PARK_TAPE
  Hero surprised: It's tape! It sticks to the path, the grass and my shoe, and says "Mint. For ever."
    es: ¡Es celo! Se pega al camino, a la hierba y a mi zapato, y pone «A estrenar. Para siempre».
  Hero: Mr. Tobbin knows all about boxes. Perhaps he can get it off.
    es: El señor Tobbin lo sabe todo de cajas. A lo mejor sabe quitármelo.
  completes ParkGlint
