story 100 SmilePlease: Smile, Please
  line: Switch off the little cameras in Dunmarrow, across Duskeron's western bridges: {0} to go.
  gather 4 SecurityCamera
  hint at CameraByMeadow
  pays figure Yulnik level 9
  closing CONVO_CAMERAS_OFF
  next NextTuesday

talk CONVO_PUFFMONGER_CAMERAS
  Puffmonger sad: Somebody has put up cameras, and my dust bunnies are shy. They've stopped rolling.

talk CONVO_CAMERAS_OFF
  Puffmonger happy: Look, they're rolling again! Who puts up four cameras to look at dust?
  Hero: They weren't looking at the dust. They all pointed at whoever was playing in it.
  Hero: There's a label on the film: "Wednesday. They had fun again."
  Hero cross: What sort of villain films people having fun?
  Puffmonger: One who'd like to be asked along, I'd say. But I only know about dust.
  Puffmonger: There's a humming by the big calendar page, too. It has been going on since next week.

story 102 NextTuesday: A Visitor from Next Tuesday
  line: Find out what is humming by the big calendar page, in the north of Dunmarrow.
  investigate
  hint at TuesdaySpot
  pays 400 coins, Ice Bulb
  next ColdLight

talk CONVO_TUESDAY_VISITOR
  Tickmaro happy: There you are! Just as I remember you.
  Hero surprised: We've never met.
  Tickmaro: Not yet. On Tuesday we get on famously, and I owe you a sandwich.
  Tickmaro: You asked me to bring you this, and a riddle: it's cold to the touch, and warm to look at. You guess it on Sunday.
  Hero: It's a light bulb.
  Tickmaro sad: There goes Sunday. I'd better leave, before you find out what's for lunch.
  completes NextTuesday

story 93 ColdLight: The Ice Bulb
  line: Screw the Ice Bulb into the great dead torch, at the north end of Dunmarrow.
  deliver
  hint at DeadTorch
  pays 500 coins, Bedside Manner
  closing CONVO_TORCH_LIT
  next EndOfTheTape

talk CONVO_TORCH_DEAD
  Hero: A torch as big as a house, and not a spark in it.
  Hero sad: There's a note: "Gone to look for a new bulb. Back when I can see the way."

talk CONVO_TORCH_CLICKS
  Hero: It's cold, it squeaks, and...
  Hero happy: Click! It fits! I must remember to ask for it on Tuesday.
  completes ColdLight

talk CONVO_TORCH_SHINES
  Hero happy: It's so bright that I can see what I had for breakfast. There's some on my sleeve.

talk CONVO_TORCH_LIT
  Puffmonger surprised: Light! My bunnies have never seen their own shadows. They're introducing themselves.
  Hero happy: And there's the tape! It runs right across the meadow, to that huge roll.
  Puffmonger: That's Gelatrix's. People do visit her, but they never seem to come away.

story 103 EndOfTheTape: The End of the Tape
  line: Beat Gelatrix, by the huge roll of tape in Dunmarrow, and she'll tell you who buys it.
  beat gelatrix
  hint gelatrix
  pays 800 coins, Inspector Lens
  closing CONVO_GELATRIX_TELLS
  last

talk CONVO_GELATRIX_WAITS
  Gelatrix happy: Do come closer. It's a little tacky in here, but so am I.
talk CONVO_GELATRIX_CLINGS
  Gelatrix happy: A visitor! Do sit down. You won't be getting up again.
  Hero: I only want to know who buys your tape.
  Gelatrix: I never give a customer away. I'm much too attached to them.

talk CONVO_GELATRIX_TELLS
  Gelatrix sad: You've come unstuck. Everybody does, in the end.
  Gelatrix: He takes forty rolls a month, and he pays in rosettes. All of them first prizes.
  Hero surprised: So he's a champion!
  Gelatrix: They've never been pinned on anybody. Look: not one little hole.
  Hero happy: A champion who's afraid of pins. The net is closing!

talk CONVO_GELATRIX_HELLO
  Gelatrix happy: I've kept a little of everybody who ever called. Mostly fluff.
talk CONVO_GELATRIX_BEATEN
  Gelatrix: Go on, then. I'll just hold on to this sleeve until you're back.

# The way on: up to the shelf for whoever hasn't been there, else home.

story 119 UpToTheLight: Up to the Light
  line: Ride up to the windowsill with Wynder, the yo-yo. He dangles in Duskeron, by the big slipper.
  reach 1 UpInTheLight
  hint wynder
  pays 100 coins
  next PleaseDontTouch

talk CONVO_DUSKERON_UPWARD
  Duskara: So that was his tape. But the boxes that he seals come from up there, dear, from the good shelf by the window.
  Hero: How does one get up there from under a bed?
  Duskara happy: Wynder has just come down, by the slipper. If you're quick, you'll catch him before he goes up again.
  gives UpToTheLight

talk CONVO_WYNDER_UP
  immediate
  Wynder happy: Going up!
  Wynder sad: ...Going down.
  Hero: Could you take me up to the window?
  Wynder happy: Hold on to my string, and let go at the top. I never manage it.
  [Dovrel] Hero happy: Slowly past the mirror, please.
  [Pelmot] Hero surprised: I'LL SCREAM ON THE INSIDE!
  [Tarnex] Hero: The shark would like to bite the string. For safety.
  [Vessin] Hero: The ghost isn't afraid. It's holding my hand for my sake.
  [Kolvira] Hero cross: My knees aren't shaking. They're warming up.
  then scene City_Solandria PathNode_SolanExit

talk CONVO_WYNDER_DOWN_HERE
  Wynder sad: People say that I always come back. It isn't loyalty, it's string.
  Wynder happy: The taxi knows the way by now. I'll go up and look, and tell you if it's still there!

# Both trails end here for whoever has been on the shelf: the masked man gets away by a shoe.

talk CONVO_TAPE_CHASE
  Gelatrix happy: Hold still! Here comes my best customer.
  Grevane surprised: Oh! So sorry. I didn't know that you had company.
  Hero cross: Stop!
  Grevane: I'd love to. But I'm fleeing.

talk CONVO_TAPE_SHOE
  Gelatrix happy: He has trodden on my tape! Nobody ever gets off that.
  Hero surprised: He did. His shoe didn't.
  Gelatrix: It's so well polished. I can see myself in it, twice.
  Hero happy: So the masked man is hopping home in one sock!

talk CONVO_DUSKERON_HOMEWARD
  Duskara: You've been up on the shelf and down under the bed, dear, and you still haven't got him.
  Duskara happy: When I can't find a thing, I go back to where I had it last.
  Hero surprised: Figwick!
  Duskara: And here's your fare. It fell out of somebody's pocket, years ago.
  reward 50 coins
  gives HomeAgain
