# Small talk: what the people whom no mission needs say when asked, and when they have been beaten.

talk CONVO_DOVREL_HELLO
  Dovrel happy: Hold on, I'm not ready. There: that's my good side.
    es: Espera, que no estoy listo. Ya: este es mi perfil bueno.
talk CONVO_DOVREL_BEATEN
  Dovrel sad: Did I at least look good going down?
    es: ¿Al menos he caído con estilo?

talk CONVO_PELMOT_HELLO
  Pelmot happy: HELLO! THIS IS MY INDOOR VOICE!
    es: ¡HOLA! ¡ESTA ES MI VOZ DE HABLAR BAJITO!
talk CONVO_PELMOT_BEATEN
  Pelmot sad: I WOULD LIKE A MOMENT OF SILENCE!
    es: ¡PIDO UN MINUTO DE SILENCIO!

talk CONVO_TARNEX_HELLO
  Tarnex: It's not a costume. We have an arrangement.
    es: No es un disfraz. El tiburón y yo tenemos un acuerdo.
talk CONVO_TARNEX_BEATEN
  Tarnex sad: I'm fine. But don't look at the shark, he's a bad loser.
    es: Yo estoy bien. Pero no mires al tiburón, que tiene mal perder.

talk CONVO_VESSIN_HELLO
  Vessin: If you know anybody who has lost a ghost, it answers to nothing.
    es: Si sabes de alguien que haya perdido un fantasma, no atiende por ningún nombre.
talk CONVO_VESSIN_BEATEN
  Vessin cross: The ghost was telling you my moves. I saw it.
    es: El fantasma te estaba soplando mis jugadas. Lo he visto.

talk CONVO_KOLVIRA_HELLO
  Kolvira happy: I have never lost a battle. Several have been postponed.
    es: Jamás he perdido un combate. Hay varios aplazados.
talk CONVO_KOLVIRA_BEATEN
  Kolvira cross: We'll call that one postponed.
    es: Este lo dejamos en aplazado.

talk CONVO_ZIZZET_HELLO
  Zizzet happy: I rubbed myself on the carpet all morning. Shake hands?
    es: Llevo toda la mañana frotándome con la alfombra. ¿Me das la mano?
talk CONVO_ZIZZET_BEATEN
  Zizzet sad: Back to the carpet.
    es: Me vuelvo a la alfombra.

talk CONVO_GUMLO_HELLO
  Gumlo: I like this spot. Which is lucky, as I'm stuck to it.
    es: Me gusta este sitio. Menos mal, porque estoy pegado.
talk CONVO_GUMLO_BEATEN
  Gumlo sad: I'd storm off if I could.
    es: Me iría dando un portazo, si pudiera.

talk CONVO_ROKKA_HELLO
  Rokka cross: I sat still for three weeks once. They put me in a rockery.
    es: Una vez estuve tres semanas sin moverme. Me pusieron en una rocalla.
talk CONVO_ROKKA_BEATEN
  Rokka: I am devastated. You'll see it on my face by spring.
    es: Qué disgusto. Para la primavera se me notará en la cara.

talk CONVO_OCELLAN_HELLO
  Ocellan happy: I'm your biggest fan! Who are you?
    es: ¡Soy tu mayor fan! ¿Quién eres?
talk CONVO_OCELLAN_BEATEN
  Ocellan happy: Beaten by you in person! I'll never wash these figures again.
    es: ¡Me has ganado tú en persona! No pienso volver a lavar estas figuras.

talk CONVO_MARINEL_HELLO
  Marinel happy: I've sailed the whole basin, from the hot tap to the cold.
    es: He surcado el lavabo entero, del grifo caliente al frío.
talk CONVO_MARINEL_BEATEN
  Marinel sad: Sunk. Somebody pull the plug, I can't watch.
    es: Tocado y hundido. Que alguien quite el tapón, no quiero verlo.

talk CONVO_YULNIK_HELLO
  Yulnik sad: I came to the beach for the snow. I was misinformed.
    es: Vine a la playa por la nieve. Me informaron mal.
talk CONVO_YULNIK_BEATEN
  Yulnik surprised: That shook me up. Oh, look, it's snowing!
    es: Menuda sacudida. ¡Anda, si nieva!

talk CONVO_BRIXA_HELLO
  Brixa cross: I wait on the floor in the dark. Sooner or later, somebody is barefoot.
    es: Espero en el suelo, a oscuras. Tarde o temprano pasa alguien descalzo.
talk CONVO_BRIXA_BEATEN
  Brixa sad: You were wearing shoes. That's cheating.
    es: Llevabas zapatos. Así no vale.

talk CONVO_CACKREL_HELLO
  Cackrel happy: I'm practising my evil laugh. So far it's mostly a cough.
    es: Estoy ensayando mi risa malvada. De momento es más bien tos.
talk CONVO_CACKREL_BEATEN
  Cackrel sad: Mwa. Ha.
    es: Mua. Ja.

talk CONVO_ZULANI_HELLO
  Zulani: In another universe we've already fought, and you were very nice about it.
    es: En otro universo ya hemos peleado, y te lo tomaste muy bien.
talk CONVO_ZULANI_BEATEN
  Zulani cross: Wrong universe.
    es: Me he equivocado de universo.

talk CONVO_MALGRATH_HELLO
  Malgrath cross: Tremble before the Lord of Darkness! Mind the jumper, my mother knitted it.
    es: ¡Tiembla ante el Señor de las Tinieblas! Cuidado con el jersey, que me lo hizo mi madre.
talk CONVO_MALGRATH_BEATEN
  Malgrath sad: You've pulled a thread. I shall be undone by Thursday.
    es: Me has sacado un hilo. Para el jueves estaré deshecho.

talk CONVO_VELOCARO_HELLO
  Velocaro happy: They say this cab has a second gear. I don't listen to rumours.
    es: Dicen que este taxi tiene segunda marcha. Yo no hago caso de rumores.

talk CONVO_HOBBLETON_HELLO
  Hobbleton happy: I declare this conversation open!
    es: ¡Declaro inaugurada esta conversación!
talk CONVO_HOBBLETON_DESK
  immediate
  Hobbleton happy: Come in! I'm working late. I've opened eleven letters and a jar.
    es: ¡Adelante! Hoy trabajo hasta tarde. Ya he inaugurado once cartas y un tarro.
  Hero: What did the letters say?
    es: ¿Y qué decían las cartas?
  Hobbleton: Oh, reading is another department.
    es: Ah, leerlas es de otro departamento.
talk CONVO_HOBBLETON_BEATEN
  Hobbleton happy: I declare my defeat open! There will be sandwiches.
    es: ¡Queda inaugurada mi derrota! Habrá canapés.

talk CONVO_GLITZMO_HELLO
  Glitzmo happy: Don't read the price tags. Here, stand closer, so you can not read them properly.
    es: No mires las etiquetas del precio. Ven, acércate, que desde aquí se ignoran mucho mejor.
talk CONVO_GLITZMO_BEATEN
  Glitzmo surprised: But mine cost more!
    es: ¡Pero si las mías eran más caras!

talk CONVO_SPROCKO_HELLO
  Sprocko: I wind up every car in town. By the time I've done the last, it's the first one's turn.
    es: Doy cuerda a todos los coches de la ciudad. Cuando acabo con el último, ya le toca al primero.
  Sprocko happy: I wind the wheel on the cardboard fort, too. Knock there once your team is about level 10.
    es: También doy cuerda a la ruleta del fuerte de cartón. Llama allí cuando tu equipo ronde el nivel 10.
talk CONVO_SPROCKO_BEATEN
  Sprocko sad: I've run down. Give me a minute.
    es: Me he quedado sin cuerda. Dame un minuto.

talk CONVO_TWINKALA_HELLO
  Twinkala happy: I'm on my way to the shop. Two steps forward, two steps back, and twirl!
    es: Voy camino de la tienda. ¡Dos pasos adelante, dos atrás y vuelta!
talk CONVO_TWINKALA_BEATEN
  Twinkala happy: And curtsy. That's how I always finish.
    es: Y reverencia. Yo siempre acabo así.

talk CONVO_FENNICK_HELLO
  Fennick: Light crumbs today, turning to jam. I can feel it in my umbrella.
    es: Hoy, migas débiles tendiendo a mermelada. Me lo noto en el paraguas.
talk CONVO_FENNICK_BEATEN
  Fennick sad: I forecast a sixty per cent chance of that.
    es: Había un sesenta por ciento de probabilidades de que pasara.

talk CONVO_GADWELL_HELLO
  Gadwell happy: Back home on the hall carpet, everything's beige. Could you stand in front of that colour for me?
    es: En mi tierra, la alfombra del pasillo, todo es beis. ¿Te pones delante de ese color para la foto?
talk CONVO_GADWELL_BEATEN
  Gadwell happy: Thrashed by a real local! It wasn't even in the brochure.
    es: ¡Una paliza de un nativo de verdad! Y no venía en el folleto.

talk CONVO_GLUMSBY_HELLO
  Glumsby sad: Do you hear that? That's the vacuum cleaner not coming yet.
    es: ¿Oyes eso? Es la aspiradora, que todavía no viene.
talk CONVO_GLUMSBY_BEATEN
  Glumsby happy: Just as I expected. What a relief.
    es: Tal como me temía. Qué alivio.

talk CONVO_YAWNSENTRY_HELLO
  Yawnsentry surprised: Halt! Who goes... five more minutes.
    es: ¡Alto! ¿Quién va...? Cinco minutitos más.
talk CONVO_YAWNSENTRY_DESK
  immediate
  Yawnsentry: The mayor? Once he's wound up, he goes round opening things until dark.
    es: ¿El alcalde? En cuanto le dan cuerda, se va a inaugurar cosas hasta que oscurece.
  Hero: And you sleep inside an alarm clock?
    es: ¿Y usted duerme dentro de un despertador?
  Yawnsentry happy: It's the only place where I can be sure that nobody winds it.
    es: Es la única forma de asegurarme de que nadie le da cuerda.
talk CONVO_YAWNSENTRY_BEATEN
  Yawnsentry: I dreamt that I lost a battle.
    es: He soñado que perdía un combate.

talk CONVO_ILLUNA_HELLO
  Illuna happy: I've discovered a new star. It came unstuck and hit me on the head.
    es: He descubierto una estrella nueva. Se despegó y me dio en la cabeza.
talk CONVO_ILLUNA_BEATEN
  Illuna sad: It was written in the stars. In very small print, on the back.
    es: Estaba escrito en las estrellas. En letra pequeña, por detrás.

talk CONVO_SLOUCHKO_HELLO
  Slouchko cross: They're not toys, they're collectibles. You wouldn't understand.
    es: No son juguetes, son piezas de coleccionista. Tú no lo entenderías.
talk CONVO_SLOUCHKO_BEATEN
  Slouchko sad: Whatever. I'm not crying, it's the hood.
    es: Me da igual. No lloro, es la capucha.

talk CONVO_THORNELLA_HELLO
  Thornella happy: I water the plastic flowers every night. I haven't lost one yet.
    es: Riego las flores de plástico cada noche. Aún no se me ha muerto ni una.
talk CONVO_THORNELLA_BEATEN
  Thornella cross: Mind the flower beds on your lap of honour.
    es: Cuidado con los parterres en la vuelta de honor.

talk CONVO_DOCKERTY_HELLO
  Dockerty happy: I once caught the plug. The whole sea went to look for it.
    es: Una vez pesqué el tapón. El mar entero se fue a buscarlo.
talk CONVO_DOCKERTY_BEATEN
  Dockerty sad: You should have seen the battle that got away. It was this big.
    es: Tenías que haber visto el combate que se me escapó. Era así de grande.
