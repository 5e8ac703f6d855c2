# What is said on the ladders of Data/Tournaments: before, between and after. It is heard at every try, so it is short, and true each time.

# The Pet Shop Cup

talk CONVO_PETSHOP_OPENING
  MrTobbin happy: Welcome to the Pet Shop Cup! The hamster has been taken out of it.
    es: ¡Bienvenidos a la Copa de las Mascotas! Ya hemos sacado de ella al hámster.
  MrTobbin: Three of your six fight at a time, and their scratches stay until the end. Let the tired ones sit a round out.
    es: De tus seis luchan tres cada vez, y los arañazos duran hasta el final. Deja descansar a las cansadas.
  Hero: And if I lose?
    es: ¿Y si pierdo?
  MrTobbin happy: You get a hug, and start again from the bottom.
    es: Te llevas un abrazo y vuelves a empezar desde abajo.
talk CONVO_PETSHOP_BARKWELL
  Barkwell happy: My figures can sit, stay and play dead.
    es: Mis figuras saben sentarse, quedarse quietas y hacerse las muertas.
  Hero: All figures can do that.
    es: Eso lo saben hacer todas.
  Barkwell cross: Mine do it on purpose.
    es: Las mías lo hacen aposta.
talk CONVO_PETSHOP_WON
  Barkwell sad: Who's a good champion? You are. Yes, you are.
    es: ¿Quién se ha portado muy bien? Tú. Sí, tú.
  MrTobbin happy: The cup is yours, and a figure too. You needn't open the box, you know.
    es: La copa es tuya, y una figura también. No hace falta que abras la caja, ¿sabes?
  Hero happy: I'm going to open it right now!
    es: ¡La voy a abrir ahora mismo!
  MrTobbin sad: Yes. They always do.
    es: Ya. Siempre la abren.

# The Bottom Drawer Derby

talk CONVO_DRAWER_OPENING
  MrTobbin: This tournament isn't taking place, and I am not running it. Here is your programme.
    es: Este torneo no se está celebrando y yo no lo organizo. Aquí tienes el programa.
  Hero surprised: It says there's tofu between the rounds.
    es: Aquí pone que hay tofu entre las rondas.
  MrTobbin happy: Stop the box with a click, and take what comes. Don't ask how long it has been in the drawer.
    es: Para la caja con un clic y acepta lo que salga. No preguntes cuánto lleva en el cajón.
talk CONVO_DRAWER_MOBROSSO
  Mobrosso: Every key in this drawer works for me. One day I'll find out what they open.
    es: Todas las llaves de este cajón trabajan para mí. Algún día sabré qué abren.
  Mobrosso cross: In here we play by my rules. I've only thought of one so far.
    es: Aquí se juega con mis reglas. De momento solo se me ha ocurrido una.
talk CONVO_DRAWER_WON
  Mobrosso sad: Take the thimble. If anybody asks, it fell off the back of a sewing box.
    es: Llévate el dedal. Si alguien pregunta, se cayó de un costurero.
  Hero: Has a man in a mask been here?
    es: ¿Ha venido por aquí un hombre con máscara?
  Mobrosso: He bought all our sticky tape. And he wiped his feet, which made everybody nervous.
    es: Nos compró toda la cinta adhesiva. Y se limpió los pies al entrar, lo que puso nervioso a todo el mundo.

# The Marble Cup

talk CONVO_MARBLE_OPENING
  Popsley happy: Welcome to the Marble Cup! I made the rules, and the cup, and the sandwiches.
    es: ¡Bienvenidos a la Copa de la Canica! He hecho yo las reglas, la copa y los bocadillos.
  Hero: Do I need six figures?
    es: ¿Me hacen falta seis figuras?
  Popsley: You need to be home by supper. Everything else is allowed.
    es: Te hace falta estar en casa para la cena. Lo demás vale todo.
talk CONVO_MARBLE_WON
  Popsley sad: You've won my favourite marble. I'd like to visit it sometimes.
    es: Has ganado mi canica favorita. Me gustaría ir a verla de vez en cuando.
  Hero happy: We'll be at home on Sundays.
    es: Los domingos estamos en casa.

# The Odd Sock Open

talk CONVO_SOCK_OPENING
  Duskara happy: Welcome to the Odd Sock Open! Singles only.
    es: ¡Bienvenidos al Abierto del Calcetín Suelto! Solo individuales.
  Hero: Are there never any doubles?
    es: ¿Nunca hay dobles?
  Duskara sad: We put the notice up every year.
    es: Todos los años ponemos el anuncio.
talk CONVO_SOCK_GLUMSBY
  Glumsby happy: I come here for my holidays. The vacuum cleaner can't reach.
    es: Yo veraneo aquí. La aspiradora no llega.
talk CONVO_SOCK_VELTRANE
  Veltrane cross: Objection! That figure has been chewed, and is unfit for play.
    es: ¡Protesto! Esa figura está mordida y no es apta para el juego.
  Hero: It has just won two battles.
    es: Acaba de ganar dos combates.
  Veltrane: The jury will disregard the two battles.
    es: El jurado no tendrá en cuenta esos dos combates.
talk CONVO_SOCK_WON
  Veltrane sad: I have a scratch. Whom do I sue?
    es: Tengo un arañazo. ¿A quién demando?
  Duskara happy: Nobody, dear. Down here we show it round and exaggerate.
    es: A nadie, cielo. Aquí abajo se enseña a todo el mundo y se exagera.
  MrTobbin: Your trophy. Please hold it by the clean end.
    es: Tu trofeo. Cógelo por el lado limpio, por favor.

# The Good Shelf Gala

talk CONVO_SHELF_OPENING
  Pearlane: Welcome to the Gala. Guests are asked to strike one another without touching anything.
    es: Bienvenidos a la Gala. Se ruega a los invitados que se golpeen sin tocar nada.
  Hero: How did last year's champion manage that?
    es: ¿Cómo lo consiguió el campeón del año pasado?
  Pearlane happy: He had the best box, and the others went home.
    es: Traía la mejor caja, y los demás se fueron a casa.
talk CONVO_SHELF_GLITZMO
  Glitzmo: Up here, class is everything. Send in the one that beats mine, if you can afford to.
    es: Aquí arriba la clase lo es todo. Saca la que gane a la mía, si te lo puedes permitir.
talk CONVO_SHELF_PRISMOND
  Prismond: I unpacked these for the occasion. I had no idea that they have backs.
    es: Las he desembalado para la ocasión. No tenía ni idea de que tuvieran espalda.
  Prismond surprised: Good heavens. The arms move.
    es: Cielo santo. Se les mueven los brazos.
talk CONVO_SHELF_WON
  Pearlane surprised: There is a fingerprint on the trophy.
    es: Hay una huella en el trofeo.
  Hero happy: Look, it snows when you shake it!
    es: ¡Mira, si lo agitas, nieva!
  Pearlane: Sixty years we have had it. ...Do that again.
    es: Sesenta años hace que lo tenemos. ...Hazlo otra vez.

# The Basin Bowl

talk CONVO_BEACH_OPENING
  MrTobbin happy: The Basin Bowl! We must be finished by bath time.
    es: ¡El Trofeo del Lavabo! Hay que terminar antes de la hora del baño.
  Hero: What happens at bath time?
    es: ¿Qué pasa a la hora del baño?
  MrTobbin: It becomes a swimming gala.
    es: Que se convierte en un campeonato de natación.
talk CONVO_BEACH_MARINEL
  Marinel happy: At sea the rules change with the wind. Spin the wheel, and hold on to your hat!
    es: En el mar las reglas cambian con el viento. ¡Gira la ruleta y sujétate el sombrero!
talk CONVO_BEACH_TIDEMAR
  Tidemar cross: I am the ruler of the deep!
    es: ¡Soy el señor de las profundidades!
  Hero: How deep is it?
    es: ¿Cuánto cubre?
  Tidemar: With the plug in, nearly up to the knee.
    es: Con el tapón puesto, casi hasta la rodilla.
talk CONVO_BEACH_WON
  Tidemar sad: The pearl is yours. It's a mint, but the clam doesn't know.
    es: La perla es tuya. Es un caramelo de menta, pero la almeja no lo sabe.
  MrTobbin sad: Sand in every joint. It never comes out, you know.
    es: Arena en todas las juntas. Eso no sale nunca, ¿sabes?
  Hero happy: They had a lovely time!
    es: ¡Se lo han pasado en grande!
  MrTobbin: Yes. It did look like it, from the side.
    es: Sí. Desde fuera lo parecía.

# The Uptown Masters

talk CONVO_UPTOWN_OPENING
  Hobbleton happy: I declare the Uptown Masters open! And that window, while I'm at it.
    es: ¡Declaro abierto el Máster del Barrio Alto! Y esa ventana, ya que estoy.
  MrTobbin: Uptown, the rules are printed inside the lid. The lid has been missing since spring.
    es: En el barrio alto las reglas vienen impresas en la tapa. La tapa se perdió en primavera.
  Hero: So everybody makes up their own?
    es: ¿Y cada cual se inventa las suyas?
  MrTobbin happy: They prefer to say that they remember.
    es: Ellos prefieren decir que se acuerdan.
talk CONVO_UPTOWN_PRESSLYN
  Presslyn happy: I've already printed that I won. Please don't make me run a correction.
    es: Ya he publicado que gané yo. No me obligues a sacar una fe de erratas.
talk CONVO_UPTOWN_ZULANI
  Zulani: There is one universe in which I win this. I've brought sandwiches, in case it's ours.
    es: Hay un universo en el que gano yo. He traído bocadillos, por si es este.
talk CONVO_UPTOWN_MALGRATH
  Malgrath cross: I own every hotel on this street. Your doom is at hand, with breakfast!
    es: Todos los hoteles de esta calle son míos. ¡Se acerca tu perdición, con desayuno incluido!
  Hero: Is that your mother in the front row?
    es: ¿Es tu madre la de la primera fila?
  Malgrath sad: Don't wave. She waves back.
    es: No saludes, que devuelve el saludo.
talk CONVO_UPTOWN_WON
  Malgrath sad: I shall have my revenge. I just have to miss a turn first.
    es: Me vengaré. Solo que antes pierdo un turno.
  MrTobbin happy: The golden die! It has a six on every side, so nobody will play with it.
    es: ¡El dado de oro! Tiene un seis en cada cara, así que nadie quiere jugar con él.
  MrTobbin sad: I've always felt that we have something in common.
    es: Siempre he pensado que tenemos algo en común.

# The Naughty Corner Cup

talk CONVO_JAIL_OPENING
  Turnstilo: You're all here to think about what you've done. That took five minutes, so we hold a tournament.
    es: Estáis aquí para pensar en lo que habéis hecho. Eso llevó cinco minutos, así que montamos un torneo.
  Hero: What does the winner get?
    es: ¿Qué se lleva quien gane?
  Turnstilo happy: The key. I'd be glad to have it back by supper.
    es: La llave. Agradecería que me la devolviera para la cena.
talk CONVO_JAIL_NAGGINS
  Hero surprised: Granny Naggins! What are you in for?
    es: ¡Abuela Naggins! ¿Por qué está usted aquí?
  Naggins cross: The quiet.
    es: Por la tranquilidad.
talk CONVO_JAIL_BRIXA
  Brixa: They got me for lying on the stairs. It was a grown-up, and he learnt a new word.
    es: Me pillaron por tumbarme en la escalera. Era un mayor, y estrenó una palabra nueva.
talk CONVO_JAIL_CONSTABEL
  Constabel cross: Anything you play may be taken down and played against you.
    es: Todo lo que juegues podrá ser jugado en tu contra.
  Hero: Are prisoners allowed to hit the police?
    es: ¿Los presos pueden pegar a la policía?
  Constabel: Only in the final. There's a form.
    es: Solo en la final. Hay un impreso.
talk CONVO_JAIL_WON
  Constabel sad: Assault, battery and a very good swap. You're free to go.
    es: Agresión, pilas y un cambio buenísimo. Puedes irte.
  Turnstilo: First say sorry, as though you meant it.
    es: Antes pide perdón como si lo sintieras.
  Hero happy: Sorry!
    es: ¡Perdón!
  Turnstilo: I've heard worse.
    es: Los he oído peores.

# The Mint Condition. Mr. Tobbin is never in the room with Grevane.

talk CONVO_FINAL_OPENING
  Clerkatron: Welcome aboard. Losers will be wrapped, taped and filed by size.
    es: Bienvenidos a bordo. Los perdedores serán envueltos, precintados y archivados por tamaño.
  Hero: Where's Mr. Tobbin? He has never missed a tournament.
    es: ¿Y el señor Tobbin? No se ha perdido nunca un torneo.
  Clerkatron: He sends his apologies. He handed them to me himself, just now, while changing.
    es: Envía sus disculpas. Me las ha dado él mismo hace un momento, mientras se cambiaba.
talk CONVO_FINAL_HOARDWIN
  Hoardwin cross: I was promised a ship full of boxes. Nobody said that there'd be things in them.
    es: Me prometieron un barco lleno de cajas. Nadie dijo que tendrían cosas dentro.
talk CONVO_FINAL_VELTRANE
  Veltrane: My client denies everything, and asks whether you've been eating properly.
    es: Mi cliente lo niega todo y pregunta si estás comiendo bien.
talk CONVO_FINAL_CLERKATRON
  Clerkatron: Your challenge is important to us. You are number one in the queue.
    es: Su desafío es importante para nosotros. Es usted el número uno de la cola.
  Clerkatron cross: I am here to see that it doesn't move.
    es: Yo estoy aquí para que no avance.
talk CONVO_FINAL_GREVANE
  Grevane cross: Look at them. Scuffed, chewed, loved half to pieces.
    es: Míralas. Rozadas, mordidas, medio rotas de tanto quererlas.
  Hero cross: That's what they're for!
    es: ¡Para eso están!
  Grevane: In a box nothing can happen to them. Nothing at all, year after year. One gets used to it.
    es: En una caja no les puede pasar nada. Nada de nada, año tras año. Uno se acostumbra.
  Grevane cross: Mint. For ever!
    es: A estrenar. ¡Para siempre!
talk CONVO_FINAL_WON
  Grevane surprised: A scratch. Right across the front, where it shows.
    es: Un arañazo. Justo por delante, donde se ve.
  Hero: That's from your best move. You were laughing.
    es: Es de tu mejor jugada. Te estabas riendo.
  Grevane cross: It was a sneeze, and I did not enjoy it at all.\nAh-tiddly-CHOO!
    es: Era un estornudo, y no me he divertido nada.\n¡Achís-catapún!
  Grevane sad: ...Is it usual to have another go?
    es: ...¿Es costumbre echar otra?
