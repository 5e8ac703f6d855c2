# The end of act 1: two cups, two meetings with the masked man, and a trail that forks. The rules that he knows so well are Mr. Tobbin's.

story 8 FirstCup: Best in Show
  es: El mejor de la exposición
  from mrtobbin
  line: Take six figures to the big drum, and win the Pet Shop Cup.
    es: Lleva seis figuras al gran tambor y gana la Copa de las Mascotas.
  tournament Data/Tournaments/PetShopCup
  hint at TournamentHallEntrance
  pays 150 coins, 1 tokens
  closing CONVO_Grevane_afterpetstore
  next MagicWord

talk CONVO_Grevane_afterpetstore
  Grevane cross: You've won a cup. And what have your figures got out of it? Scratches!
    es: Has ganado una copa. ¿Y qué han sacado en limpio tus figuras? ¡Arañazos!
  Grevane: Give them to me, and nothing will ever happen to them again.
    es: Dámelas, y no volverá a pasarles nada nunca.
  Hero cross: But they love it when things happen!
    es: ¡Pero si les encanta que les pasen cosas!
  Grevane sad: From a champion I may not take them. It's in the rules, on page nine.
    es: A quien gana una copa no se las puedo quitar. Lo pone en el reglamento, en la página nueve.
  Hero surprised: Nobody has ever got as far as page nine.
    es: Nadie ha llegado nunca a la página nueve.
  Grevane: It's a very good page.
    es: Es una página muy buena.
  Hero: You've dropped a receipt. "The Bottom Drawer: ninety rolls of tape, no questions."
    es: Se le ha caído un recibo. «El Último Cajón: noventa rollos de celo, sin preguntas».
  Grevane surprised: I was never here.
    es: Yo no he estado aquí.

story 53 MagicWord: The Magic Word
  es: La palabra mágica
  from mrtobbin
  line: The drawer in Book Row wants a password. Listen at the manhole beside it.
    es: El cajón de la calle de los libros pide contraseña. Escucha por la alcantarilla de al lado.
  investigate
  hint at DrawerLid
  pays 80 coins, 1 tokens
  next DrawerDerby

talk CONVO_TOBBIN_DRAWER
  immediate
  MrTobbin: A tournament in a drawer? I know nothing about it. It begins at dark, and you can hear them all down the manhole.
    es: ¿Un torneo en un cajón? No sé nada. Empieza cuando oscurece, y por la alcantarilla se oye todo.

talk CONVO_DRAWER_LID
  Hero: There's somebody down there. "This week's password is thank you."
    es: Ahí abajo hay alguien. «La contraseña de esta semana es gracias».
  Hero: "Why thank you?" "Because last week's was please."
    es: «¿Y por qué gracias?» «Porque la de la semana pasada era por favor».
  Hero happy: I've never heard such well-brought-up crooks.
    es: Nunca había oído a unos maleantes tan bien educados.
  completes MagicWord

story 13 DrawerDerby: After Dark
  es: Cuando se va la luz
  from mobrosso
  line: By night, say the password at the drawer in Book Row, and win the Bottom Drawer Derby.
    es: De noche, di la contraseña en el cajón de la calle de los libros y gana el Derbi del Último Cajón.
  tournament Data/Tournaments/DrawerDerby
  hint at DrawerEntrance
  pays 250 coins, 2 tokens
  closing CONVO_VESK_AFTER2NDTOURNY1
  next Tide

talk CONVO_DRAWER_BY_DAY
  Hero: "Thank you!"
    es: «¡Gracias!».
  Hero surprised: Only snoring. Crooks get up when the light goes out.
    es: Solo se oyen ronquidos. Los maleantes se levantan cuando se apaga la luz.

talk CONVO_VESK_AFTER2NDTOURNY1
  Grevane: I make the boxes myself. Each has a little window, so that they can look out.
    es: Las cajas las hago yo. Todas llevan una ventanita, para que puedan mirar fuera.
  Hero: And what do they see?
    es: ¿Y qué ven?
  Grevane sad: The other boxes.
    es: Las otras cajas.
  Hero: You could let them out a little. On Sundays, say.
    es: Podría dejarlas salir un ratito. Los domingos, por ejemplo.
  Grevane cross: Out? Somebody would play with them!
    es: ¿Salir? ¡Alguien jugaría con ellas!
  Grevane sad: And now the clouds are lifting. I can't bear it when everybody goes to the beach.
    es: Y encima se abren las nubes. No soporto que todo el mundo se vaya a la playa.

# The clouds have cleared meanwhile.
talk CONVO_VESK_AFTER2NDTOURNY1 in Conversations
  Hero happy: The beach is open! Don't you want to come along?
    es: ¡La playa está abierta! ¿No quiere venir?
  Grevane surprised: I? ...I haven't got a bucket.
    es: ¿Yo? ...No tengo cubo.

story 54 Tide: What the Tide Left
  es: Lo que dejó la marea
  from surfrex
  line: Go to Basin Beach, and ask Surfrex, the lifeguard, what he has found.
    es: Ve a la playa y pregunta a Surfrex, el socorrista, qué ha encontrado.
  tell
  hint surfrex
  pays 120 coins
  next Tremor

talk CONVO_TIDE_FINDS
  immediate
  Surfrex: Somebody pulled the plug last night. Look what lay at the bottom: a roll of tape and a box.
    es: Anoche alguien quitó el tapón. Mira lo que había en el fondo: un rollo de celo y una caja.
  Hero cross: Grevane's! But the tape is covered in fluff.
    es: ¡Son de Grevane! Pero el celo está lleno de pelusa.
  Surfrex: Fluff like that only grows under the bed.
    es: Pelusa así solo crece debajo de la cama.
  Hero: And the box hasn't got one speck on it. It must come from the good shelf.
    es: Y la caja no tiene ni una mota. Tiene que ser del estante bueno.
  Surfrex: One trail goes down, and one goes up. I'd come along, but neither has a beach.
    es: Un rastro baja y el otro sube. Te acompañaría, pero en ninguno hay playa.
  Surfrex surprised: Was that rumbling my stomach?
    es: Ese temblor, ¿ha sido mi estómago?
  Hero surprised: No, that was the building site, back in town!
    es: ¡No, ha sido la obra, allá en la ciudad!
  completes Tide

story 101 Tremor: The Ground Shakes
  es: Tiembla el suelo
  from surfrex
  line: Find out what is shaking the building site, at the southern edge of Figwick.
    es: Averigua qué hace temblar la obra, en la punta sur de Figwick.
  investigate
  hint at BuildingSite
  pays 200 coins, 2 tokens
  last

talk CONVO_VERSUS_RUMBLE
  Hero surprised: The hole is humming, and the workmen's sandwiches are walking off by themselves!
    es: ¡El hoyo tararea, y los bocadillos de los obreros se marchan solos!

talk CONVO_VERSUS_BROADCAST
  Filleron huge: Testing: one, two. Two is all you ever need.
    es: Probando: uno, dos. Con dos ya se puede jugar.
  Filleron huge happy: This is the Versus Hall. Soon anybody can play anybody, as far away as you like. Kindly wait until my paint is dry.
    es: Aquí la Sala de Duelos. Pronto cualquiera podrá jugar con cualquiera, por lejos que esté. Esperen a que se me seque la pintura.

talk CONVO_VERSUS_SILENCE
  MrTobbin happy: A hall where nobody need ever play alone! I've been wishing for one for forty years.
    es: ¡Una sala donde nadie tendrá que jugar solo! Llevo cuarenta años deseando una.
  Hero: The tape comes from under the bed, and the boxes from the good shelf. Where do I start?
    es: El celo viene de debajo de la cama, y las cajas, del estante bueno. ¿Por dónde empiezo?
  MrTobbin: I run a tournament in each. And I can't be in two places at once, you know.
    es: Yo organizo un torneo en cada sitio. Y no puedo estar en dos partes a la vez, ya sabes.
  MrTobbin happy: You choose. I've told Velocaro that you have been there before, so do try to look bored.
    es: Elige tú. A Velocaro le he dicho que ya has estado allí, así que pon cara de aburrimiento.
