# The first hour, from the moment in which a new player stands in the street. The lessons (src/Game/Tutorial/Core) play these talks between
# their steps: the first figure, the first battle, a second figure and the map. Then the story itself begins.

talk CONVO_TUTORIAL_GAMESTART
  MrTobbin sad: There you are! I heard that Grevane sealed your whole collection back in its boxes.
  [Dovrel] Hero sad: All of it. I was in the middle of a pose.
  [Pelmot] Hero cross: ALL OF IT! I HAVE BEEN SPEECHLESS EVER SINCE!
  [Tarnex] Hero sad: All of it. The shark hasn't touched his dinner.
  [Vessin] Hero sad: All of it. The ghost is upset too, and it isn't even mine.
  [Kolvira] Hero cross: I didn't lose. I let him look after them.
  MrTobbin surprised: Ah... ah... ah-tiddly-CHOO! Pardon me, it's the fresh air.
  MrTobbin happy: The toy shop gives beginners a figure for nothing. And you've just become one again!

talk CONVO_TUTORIAL_FIRSTSHOP
  MrTobbin happy: Your free figure hangs on the third rack. The first two are for people who need practice.
  MrTobbin: Drag the floor to the left with the mouse, and the next rack comes along. It's a very helpful floor.

talk CONVO_TUTORIAL_FIRSTSHOP_ENDPAN
  [Dovrel] Hero happy: There, at the bottom: that's me! They even got my good side.
  [Pelmot] Hero happy: THERE, AT THE BOTTOM! IT'S ME! I LOOK SO QUIET!
  [Tarnex] Hero happy: There, at the bottom: it's us! The shark says that he looks taller.
  [Vessin] Hero happy: There, at the bottom: that's me! The ghost is sold separately.
  [Kolvira] Hero happy: There, at the bottom: that's me! It says "Never beaten". It's in very small print.
  MrTobbin: Two boxes hang in front of it. Grab them one by one, and fling them aside!

talk CONVO_TUTORIAL_FIRSTSHOP_02
  Hero happy: My collection! I can count it without help.
  MrTobbin: A figure that is played with gets scratches. I'd... I mean, some people can't bear that.
  MrTobbin happy: A friend of yours is waiting outside, and has a figure too. Click on people, they love it.

talk CONVO_PELMOT_FIRSTBATTLE
  immediate
  Pelmot happy: YOU HAVE A FIGURE! I HAVE A FIGURE! THEY HAVE TO MEET!
  Hero surprised: I've only got the one.
  Pelmot: THEN YOU CAN'T PICK THE WRONG ONE!
  then battle

talk CONVO_DOVREL_FIRSTBATTLE
  immediate
  Dovrel happy: You've got a figure again! Mine needs somebody to stand next to.
  Hero: I've only got the one.
  Dovrel: Perfect. Then nobody blocks the view of mine.
  then battle

# What the friend calls once after whoever runs off instead.
talk CONVO_FIRSTBATTLE_CALL
  [Dovrel] Pelmot surprised: NOT THAT WAY! I'M STANDING BY THE TOY SHOP!
  [Pelmot Tarnex Vessin Kolvira] Dovrel surprised: Not that way! I'm posing by the toy shop!

# And once more, to whoever goes on nevertheless.
talk CONVO_FIRSTBATTLE_CALL_AGAIN
  [Dovrel] Pelmot surprised: LOOK FOR THE GIANT PRESENT BY THE WATER! THAT'S THE TOY SHOP!
  [Pelmot Tarnex Vessin Kolvira] Dovrel surprised: Look for the giant present by the water! That's the toy shop. I'm the handsome one beside it.

talk CONVO_TUTORIAL_AFTERFIRSTBATTLE
  MrTobbin happy: You've won, and with a single figure! It would like to sit down now.
  MrTobbin: The pet shop has company for it. This time you have to pay, I'm afraid.
  start SecondFigure

story 4 SecondFigure: Two's Company
  line: Buy a second figure at the pet shop.
  buy 1 unboxed level 1
  hint shop Playmonger
  pays 50 coins
  next ParkGlint

talk CONVO_TUTORIAL_SECONDSHOP
  MrTobbin happy: Company! Now they can stare at each other while you're asleep.
  MrTobbin: Something has been glinting in the park all day. I'd look myself, but my good glasses are at the drum.
  Hero: Where's the park?
  MrTobbin: On the map. Everything is, except my glasses.

story 7 ParkGlint: All That Glints
  line: Click what glints in the park.
  investigate
  hint at ParkGlint
  pays 40 coins
  next WhoseTape

talk CONVO_PARK_TAPE
  Hero surprised: It's tape! It sticks to the path, the grass and my shoe, and says "Mint. For ever."
  Hero: Mr. Tobbin knows all about boxes. Perhaps he can get it off.
  completes ParkGlint
  start Parcel
