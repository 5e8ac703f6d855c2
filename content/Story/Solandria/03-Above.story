# Up to the mobile of planets, and from there to the sender of the boxes.

story 110 MuchHigher: Much Higher
  line: Look for a way up to the Orbitane. West of the post office, Jadrion and Pinnara are staring at the ceiling.
  investigate 1 LandedOnTheOrbitane
  hint at TrampolineCall
  pays 600 coins, Hey Presto
  next LoosePlanets

talk CONVO_JADRION_WAITS
  Jadrion happy: Whoever needs a hero, please sigh over there, where it sparkles! Here it echoes.

talk CONVO_JADRION_HEARS
  Hero sad: The Orbitane is right up there. It must be three books high.
  Jadrion happy: Never fear! Jadrion of the Orbitane has heard you sigh!
  Hero: I didn't sigh.
  Jadrion: Jadrion hears what people are too shy to say. Stand back, he is about to press something.

talk CONVO_TRAMPOLINE_READY
  Jadrion surprised: A trampoline. Jadrion had ordered a staircase.
  Pinnara: Seven point five. Good height, but it landed in its own shadow.
  [Dovrel] Hero happy: If I get stuck up there, dust me. One, two...
  [Pelmot] Hero happy: ONE! TWO! WHY IS EVERYBODY DUCKING?
  [Tarnex] Hero: The shark says that fish do this all the time. One, two...
  [Vessin] Hero: If I don't come back, the ghost gets my room. One, two...
  [Kolvira] Hero cross: If I come down again, I meant to. One, two...

# On the way up: the hero is out of the picture.
talk CONVO_PINNARA_MARKS in Conversations
  hide left
  Pinnara: Four point five. No knees.

talk CONVO_JADRION_HELLO
  Jadrion happy: Jadrion thanks you for asking. He is well, and very modest.
talk CONVO_JADRION_BEATEN
  Jadrion sad: Jadrion would rather not talk about it. He wasn't there.

talk CONVO_PINNARA_HELLO
  Pinnara: Six point five for the greeting. You came in on your heels.
talk CONVO_PINNARA_BEATEN
  Pinnara: Nine for you. For me a four, and a biscuit.

story 111 LoosePlanets: Loose Planets
  line: Take the trampoline up to the Orbitane, and pick up the loose planets: {0} to go.
  find 5 Loose Planet
  hint at PlanetByRing
  pays figure Quivera level 9
  closing CONVO_PLANETS_BACK
  next GalaNight

talk CONVO_QUARKEL_PLANETS
  Quarkel cross: A trampoline flew past, and five of my planets have come off. How are they to revolve round me from the floor?

talk CONVO_PLANETS_BACK
  Quarkel happy: All five, and every one of them going round me. As it should be.
  Hero: Who lets the boxes down from here?
  Quarkel: A gentleman. He lowers each one on a ribbon, and waves until it's down.
  Hero surprised: What does he look like?
  Quarkel: I was looking at me. But he never misses the Gala, so he'll be in the guest book.
  Quarkel happy: The bridge down is east of the sun. The other one, not me.

story 112 GalaNight: The Good Shelf Gala
  line: Take six figures to the gala hall, and win the Gala. Only champions may see the guest book.
  tournament Data/Tournaments/GoodShelfGala
  hint at GalaHallEntrance
  pays 1000 coins, Overclocker
  closing CONVO_GUESTBOOK
  next TheSender

talk CONVO_PEARLANE_GALA
  Pearlane: The Gala receives six figures, of level 10 or so. Nervous ones may practise on the guests.

talk CONVO_PEARLANE_HELLO
  Pearlane: The Good Shelf Gala receives figures of level 10 and over. Do bring several classes, and clean hands.

talk CONVO_GUESTBOOK
  Pearlane: The champion may open the guest book. ...Do open it. I've wanted to know for years.
  Hero: Here! "One box, from the prize cupboard of the Figwick tournaments." Every single year!
  Pearlane surprised: But that's Mr. Tobbin's cupboard. Nobody else has the key.
  Hero cross: Then the fiend has been robbing him for years! Poor Mr. Tobbin!

story 113 TheSender: The Sender of the Boxes
  line: Tell Mr. Tobbin that he has been robbed. He's outside the gala hall.
  tell
  hint mrtobbin
  pays 250 coins, Party Popper
  last

talk CONVO_TOBBIN_ROBBED
  immediate
  Hero sad: You'd better sit down, Mr. Tobbin. Somebody has been at your prize cupboard.
  MrTobbin surprised: Oh dear! Oh dear me. ...Did he leave it tidy?
  Hero: He sends your prizes here, where nobody ever opens them.
  MrTobbin: Then nobody ever scratches them, either. I mean: how dreadful.
  Hero cross: He must have copied your key while you slept!
  MrTobbin: I wear it round my neck, in the bath too. He must be extremely quiet.
  Hero happy: Don't you worry. I won't let him get anywhere near you!
  MrTobbin sad: How very kind. People don't usually... Ah... ah-tiddly-CHOO!
  completes TheSender

talk CONVO_TOBBIN_ABROAD
  immediate
  MrTobbin happy: I'm only here to hand over the trophy. I practise at home, with a jug.

# The way on: down under the bed for whoever hasn't been there, else home.

story 94 IntoTheDark: Down into the Dark
  line: Ride down under the bed with Wynder, the yo-yo. He dangles near the taxi in Solandria.
  reach 1 DownInTheDark
  hint wynder
  pays 100 coins
  next NobodyIsLost

talk CONVO_SOLANDRIA_DOWNWARD
  Pearlane: You know about the boxes, then. But the tape isn't ours: nothing sticky has ever been allowed up here.
  Hero: Where does it come from?
  Pearlane: From under the bed, one hears. Wynder goes down there. He can't help it.
  gives IntoTheDark

talk CONVO_WYNDER_DOWN
  immediate
  Wynder sad: Going down.
  Wynder happy: ...Going up!
  Hero: Could you drop me off under the bed?
  Wynder: Hold on to my string. The middle bit is lovely, and at the bottom there's a tug. That's me, changing my mind.
  [Dovrel] Hero happy: Slowly past the mirror, please.
  [Pelmot] Hero surprised: I'LL SCREAM ON THE INSIDE!
  [Tarnex] Hero: The shark would like to bite the string. For safety.
  [Vessin] Hero: The ghost isn't afraid. It's holding my hand for my sake.
  [Kolvira] Hero cross: My knees aren't shaking. They're warming up.
  then scene City_Duskeron PathNode_BridgeStart (1)

talk CONVO_WYNDER_UP_HERE
  Wynder happy: I'm up!
  Wynder sad: I know how this ends.

# Both trails end here for whoever has been under the bed: the masked man gets away by a shoe.

talk CONVO_SHELF_CHASE
  Pearlane surprised: There! Somebody is letting a box down, without an appointment!
  Hero cross: Stop!
  Grevane: I'd love to. But I'm fleeing.

talk CONVO_SHELF_SHOE
  Hero surprised: Straight up, on a ribbon! And he waved at me.
  Pearlane cross: He has left a shoe on my floor! With nobody in it!

talk CONVO_SOLANDRIA_HOMEWARD
  MrTobbin: I'm so sorry I'm late. Have I missed anything?
  Hero: Why are you standing on one leg?
  MrTobbin surprised: Am I? ...I'm saving the other one.
  MrTobbin happy: Well, I'm off home to Figwick. The next tournament is on the beach, and somebody has to sweep the sand.
  MrTobbin: Do take the taxi. I never know what to do with my fare, nobody wants to share.
  reward 50 coins
  Hero: I've looked under the bed and on the shelf, and I still haven't caught him.
  MrTobbin: You're so thorough. I'm sure that you'll be standing right beside him one day.
  gives HomeAgain
