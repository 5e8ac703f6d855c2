mail 1 Aunt: A little something
  text: Dear child,\n\nI hear you have lost all your toys. At your age I had one brick, and I shared it.\n\nA parcel is waiting in the mailbox. I don't know what's in it, I don't hold with looking.
  signed: Aunt Thimble
  after ParkGlint
  gives Parcel

side 207 Parcel: From Aunt Thimble
  line: Fetch your aunt's parcel from the mailbox.
  city Any
  receive
  hint at Mailbox
  pays 20 coins, blind Grimsock level 2 or Puffoon level 2 or Dustbert level 3

mail 2 Library: Overdue
  text: Dear reader,\n\nThe book on which your street is built was due back nine years ago.\n\nKindly return the street, or post us 60 coins.
  signed: The Library
  after TheWitness
  days 1
  gives Fine

side 208 Fine: A Fine Thing
  line: Post 60 coins to the library, at the mailbox.
  city Any
  send 60 coins: Library fine | Post the money? It's this or bring back the street.
  hint at Mailbox
  pays 4 tokens, Hollow Head
  auto

mail 3 Circles: My skate!
  text: I read in the paper that you found my left skate. I set out to thank you at once, but I keep arriving at my own house.\n\nCould you post it?
  signed: Dizzy, of The Roundabout
  after Uptown
  gives Skate

side 209 Skate: Straight Ahead
  line: Post the left roller skate to its owner, at the mailbox.
  city Any
  send Left Roller Skate: One skate, left | Post it? Its owner would like to go somewhere else.
  hint at Mailbox
  pays 400 coins, Snack Rocket

mail 4 Six: Your growing family
  text: Six figures already! Remember that they need fresh air, a battle a day, and never to be put in the washing machine, however much they beg.
  signed: Oddbarker, pet shop
  owning 6

mail 5 Warning: Mint. For ever.
  text: So you have put your name down for the cup. I knew it before the list was up.\n\nEvery battle leaves a scratch. Stop playing, or I shall have to write again.\n\nExcuse the blot. I sneezed.
  signed: Grevane
  after SignUp
  days 2

mail 8 Door: For your wall
  text: Mr. Tobbin says that you are in jail for playing.\n\nI have drawn you a door. Stick it on the wall, and wait until nobody is looking.\n\nThe handle is on your side.
  signed: Popsley, 6 and three quarters
  after UptownMasters

mail 9 Hooks: Ten figures
  text: Dear customer,\n\nYou have taken ten figures off our hooks by now. The hooks would like to know what they did wrong.\n\nDo come by, and wave.
  signed: The toy shops
  bought 10

mail 10 Tofu: From the tofu
  text: Hello,\n\nI was the tofu in your battle. I had practised that wheel for weeks, and you stopped it with one click.\n\nPlease don't write back. I've been eaten.
  signed: The tofu
  lesson BattleTofu

mail 11 DryPaint: My paint is dry!
  text: I've been practising against the vacuum cleaner, but it never laughs.\n\nWould you win two battles in my hall? If nobody sits behind the televisions, I will!
  signed: Filleron, Versus Hall
  after Tremor
  days 1
  gives FullHouse

side 233 FullHouse: Full House
  line: Win two battles in the Versus Hall, at the southern edge of Figwick: {0} to go.
  win 2 versus
  hint talk CONVO_FULLHOUSE_HINT
  pays 5 tokens
  city Any

talk CONVO_FULLHOUSE_HINT
  Hero: The Versus Hall stands at the southern edge of Figwick. I'll wipe my feet.
