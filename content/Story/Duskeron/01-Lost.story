# Act 2 under the bed. It can come before the good shelf or after it, so nobody here knows of that. The trail is the masked man's tape; what
# it proves about Mr. Tobbin (his manners, his wish to be asked, his rosettes) the hero gets wrong each time.

story 98 NobodyIsLost: Nobody Is Lost Here
  es: Aquí no se pierde nadie
  from duskara
  line: Ask Duskara about the masked man's tape. She has a lantern, and stands by the big slipper.
    es: Pregunta a Duskara por el celo del enmascarado. Lleva un farol y está junto a la zapatilla grande.
  tell
  hint duskara
  pays 150 coins
  next SingleSocks

talk CONVO_DUSKARA_WELCOME
  immediate
  Duskara happy: Welcome to Duskeron, dear! Were you lost, or dropped?
    es: ¡Te doy la bienvenida a Duskeron, cielo! ¿Te perdieron o te caíste?
  Hero: Neither. I came on purpose.
    es: Ni lo uno ni lo otro. He venido aposta.
  Duskara: That's what they all say. I'll put you down as "dropped".
    es: Eso dicen todos. Te apunto en «caídas».
  Hero cross: I'm after a man in a mask. His tape comes from under this bed.
    es: Busco a un enmascarado. Su celo sale de debajo de esta cama.
  Duskara sad: So it was him! Last night somebody taped our single socks together, in pairs.
    es: ¡Conque fue él! Anoche alguien pegó con celo nuestros calcetines sueltos, por parejas.
  Hero: Isn't that rather kind?
    es: ¿Y eso no es todo un detalle?
  Duskara cross: With strangers! They've torn loose and run off. Bring me five, and ask them who it was.
    es: ¡Con desconocidos! Se han despegado y han salido corriendo. Tráeme cinco, y pregúntales quién fue.
  completes NobodyIsLost

story 95 SingleSocks: Single Socks Seek
  es: Calcetín suelto busca
  from duskara
  line: Pick up the single socks that glint in the streets round the slipper: {0} to go.
    es: Recoge los calcetines sueltos que brillan en las calles de la zapatilla. Faltan: {0}.
  find 5 Odd Sock
  hint at SockBySlipper
  pays 200 coins, figure Scribbold level 8
  closing CONVO_SOCKS_FOUND
  next DustHasTeeth

talk CONVO_DUSKARA_ATHOME
  immediate
  Duskara happy: I have one sock, one slipper and one rule: nobody goes to sleep cross.
    es: Tengo un calcetín, una zapatilla y una norma: aquí nadie se duerme con enfado.
talk CONVO_DUSKARA_SOCKS
  immediate
  Duskara: Look under things, dear. That's where we'd all go.
    es: Mira debajo de las cosas, cielo. Es donde iríamos todos.

talk CONVO_SOCKS_FOUND
  Stinkle happy: All five, and not one pair among them! What a relief.
    es: ¡Los cinco, y ni una sola pareja! Qué alivio.
  Hero: So what does the masked man look like?
    es: ¿Y cómo es el enmascarado?
  Stinkle: They're socks, darling. They noticed his ankles.
    es: Son calcetines, tesoro. Se fijaron en los tobillos.
  Stinkle: Polished shoes. And he said "so sorry" to each of them.
    es: Zapatos bien lustrados. Y le dijo «mil perdones» a cada uno.
  Hero cross: A monster with manners! Where did he go?
    es: ¡Un monstruo con modales! ¿Por dónde se fue?
  Stinkle sad: Into the dust, at the western hem. Nobody follows there: the dust has teeth.
    es: Se metió en el polvo, por el dobladillo del oeste. Nadie va detrás: ese polvo tiene dientes.

story 96 DustHasTeeth: The Dust Has Teeth
  es: El polvo tiene dientes
  from stinkle
  line: Beat Snapwick and Sanguel, who lurk at the western hem.
    es: Vence a Snapwick y a Sanguel, que acechan en el dobladillo del oeste.
  beat snapwick
  beat sanguel
  hint snapwick
  pays 250 coins, figure Gnashmaw level 9
  closing CONVO_DUST_TALKS
  next UnfitForPlay

talk CONVO_SNAPWICK_LURKS
  Snapwick: I'm lurking. Could you come round again, and be startled?
    es: Estoy al acecho. ¿Puedes volver a pasar y llevarte un susto?
talk CONVO_SNAPWICK_GROWL
  Snapwick cross: Grrr! Turn back! I bite!
    es: ¡Grrr! ¡Media vuelta! ¡Que muerdo!
  Hero: You're a clothes peg.
    es: Eres una pinza de la ropa.
  Snapwick sad: All right, I hold on. But I hold on like anything.
    es: Vale, agarro. Pero agarro una barbaridad.

talk CONVO_SANGUEL_LURKS
  Sanguel: Would you happen to have a straw on you? No particular reason.
    es: ¿No llevarás una pajita, por casualidad? Es por nada.
talk CONVO_SANGUEL_THIRST
  Sanguel: Good evening. I have come for your juice.
    es: Buenas noches. He venido a por tu zumo.
  Hero: I haven't got any juice.
    es: Si no llevo zumo.
  Sanguel sad: Two hundred years I've been at this, and nobody ever brings juice.
    es: Doscientos años llevo en esto, y nadie trae nunca zumo.

talk CONVO_DUST_TALKS
  Snapwick sad: We aren't bad. We just bite the tape into strips, for a lawyer.
    es: No somos malos. Solo cortamos el celo a mordiscos, para un abogado.
  Sanguel: It tastes of birthdays that are over.
    es: Sabe a cumpleaños que ya han pasado.
  Hero surprised: What does a lawyer want with sticky tape?
    es: ¿Para qué quiere celo un abogado?
  Snapwick: Ask him, in Button Row. But cover up that scratch first, he's very strict about scratches.
    es: Pregúntaselo a él, en la calle de los botones. Pero antes tápate ese arañazo, que con los arañazos es muy estricto.

# What they say once they have nothing to hide.

talk CONVO_STINKLE_HELLO
  Stinkle happy: I find company for single socks. So far I've had eleven coffees and one scarf.
    es: Busco compañía a calcetines sueltos. De momento llevo once cafés y una bufanda.

talk CONVO_STINKLE_BEATEN
  Stinkle happy: Flattened by somebody I hardly know! That's how all the best pairs begin.
    es: ¡Me aplasta alguien a quien apenas conozco! Así empiezan las mejores parejas.

talk CONVO_SNAPWICK_HELLO
  Snapwick: I used to hang out washing. You should see the view from up there, if you can bear to let go of it.
    es: Yo antes tendía la ropa. Tendrías que ver las vistas desde allí arriba, si eres capaz de soltarlas.
talk CONVO_SNAPWICK_BEATEN
  Snapwick sad: I let go. I never let go.
    es: He soltado. Yo nunca suelto.

talk CONVO_SANGUEL_HELLO
  Sanguel: I only drink tomato. The cloak hides the stains.
    es: Solo bebo zumo de tomate. La capa es por las manchas.
talk CONVO_SANGUEL_BEATEN
  Sanguel sad: I shall go and lie down. I do it with my arms crossed, it impresses people.
    es: Me voy a echar un rato. Lo hago con los brazos cruzados, que impresiona mucho.
