mail 1 Aunt: A little something
  es: Un detallito
  text: Dear child,\n\nI hear you have lost all your toys. At your age I had one brick, and I shared it.\n\nA parcel is waiting in the mailbox. I don't know what's in it, I don't hold with looking.
    es: Querida criatura:\n\nMe dicen que has perdido todos tus juguetes. Yo a tu edad tenía un ladrillo, y lo compartía.\n\nTienes un paquete en el buzón. No sé qué lleva; no soy partidaria de mirar.
  signed: Aunt Thimble
    es: Tía Dedal
  after ParkGlint
  gives Parcel

side 207 Parcel: From Aunt Thimble
  es: De parte de la tía Dedal
  line: Fetch your aunt's parcel from the mailbox.
    es: Recoge el paquete de tu tía en el buzón.
  receive
  hint at Mailbox
  pays 20 coins, blind Grimsock level 2 or Puffoon level 2 or Dustbert level 3

mail 2 Library: Overdue
  es: Préstamo vencido
  text: Dear reader,\n\nThe book on which your street is built was due back nine years ago.\n\nKindly return the street, or post us 60 coins.
    es: A quien corresponda:\n\nEl libro sobre el que está construida su calle debió devolverse hace nueve años.\n\nSírvase devolver la calle o enviarnos 60 monedas.
  signed: The Library
    es: La Biblioteca
  after TheWitness
  days 1
  gives Fine

side 208 Fine: A Fine Thing
  es: La multa
  line: Post 60 coins to the library, at the mailbox.
    es: Envía 60 monedas a la biblioteca desde el buzón.
  send 60 coins: Library fine | Post the money? It's this or bring back the street.
    es: Multa de la biblioteca | ¿Envías el dinero? O esto, o devolver la calle.
  hint at Mailbox
  pays 4 tokens, Hollow Head
  auto

mail 3 Circles: My skate!
  es: ¡Mi patín!
  text: I read in the paper that you found my left skate. I set out to thank you at once, but I keep arriving at my own house.\n\nCould you post it?
    es: He leído en el periódico que has encontrado mi patín izquierdo. Salí enseguida a darte las gracias, pero siempre acabo llegando a mi casa.\n\n¿Me lo mandas por correo?
  signed: Dizzy, of The Roundabout
    es: Mareado, de La Rotonda
  after Uptown
  gives Skate

side 209 Skate: Straight Ahead
  es: Todo recto
  line: Post the left roller skate to its owner, at the mailbox.
    es: Envía el patín izquierdo a su dueño desde el buzón.
  send Left Roller Skate: One skate, left | Post it? Its owner would like to go somewhere else.
    es: Un patín, izquierdo | ¿Lo envías? A su dueño le gustaría ir a otro sitio.
  hint at Mailbox
  pays 400 coins, Snack Rocket

mail 4 Six: Your growing family
  es: La familia crece
  text: Six figures already! Remember that they need fresh air, a battle a day, and never to be put in the washing machine, however much they beg.
    es: ¡Seis figuras ya! Recuerda que necesitan aire libre, un combate al día y que no las metas nunca en la lavadora, por mucho que te lo pidan.
  signed: Oddbarker, pet shop
    es: Oddbarker, tienda de mascotas
  owning 6

mail 5 Warning: Mint. For ever.
  es: A estrenar. Para siempre.
  text: So you have entered the cup. I know, although the list has not been put up yet.\n\nEvery battle leaves a scratch. Stop playing with them, or I shall.\n\nExcuse the blot. I sneezed.
    es: Conque te has apuntado a la copa. Lo sé, aunque la lista aún no se ha publicado.\n\nCada combate deja un rasguño. Deja de jugar con ellas, o me encargaré yo.\n\nDisculpa el borrón. He estornudado.
  signed: Grevane
    es: Grevane
  after SignUp
  days 2

mail 8 Door: For your wall
  es: Para la pared
  text: Mr. Tobbin says that you are in jail for playing.\n\nI have drawn you a door. Stick it on the wall, and wait until nobody is looking.\n\nThe handle is on your side.
    es: Dice el señor Tobbin que estás en la cárcel por jugar.\n\nTe he dibujado una puerta. Pégala en la pared y espera a que no mire nadie.\n\nEl picaporte queda por tu lado.
  signed: Popsley, 6 and three quarters
    es: Popsley, 6 años y tres cuartos
  after UptownMasters
