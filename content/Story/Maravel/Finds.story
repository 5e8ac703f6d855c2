# What the glints of Prefabs/City/Maravel/MaravelFinds lead to.

talk CONVO_FINDS_NOTE
  Hero surprised: A note, in very small writing: "Lost, one round marble. Doesn't come when called."
  Hero: "Last seen heading downhill, looking pleased with itself."
  Hero happy: Downhill is south. I'll look for something that glints.
  gives Marble

side 900 Marble: Lost Marble
  line: Find the marble that glints on the southernmost road.
  investigate
  hint at MarbleGlint
  pays 2 tokens

mail 900 Winner: You may have won
  text: Dear Lucky Winner,\n\nYou have been chosen out of one. To receive your ENORMOUS PRIZE, leave 30 coins at the glint near the police station.\n\nThis is not a trick. We have checked.
  signed: A Real Prince
  after Marble
  gives Prize

side 901 Prize: The Enormous Prize
  line: Leave 30 coins at the glint near the police station.
  investigate
  hint at ScamGlint
  pays 70 coins, 1 green egg
  closing CONVO_FINDS_PRIZE

talk CONVO_FINDS_PRIZE
  Constabel cross: You paid? I wrote that letter myself, to test public vigilance.
  Hero sad: So there's no prize.
  Constabel: Promising a prize and not giving one is an offence. Take this egg before I have to arrest me.

mail 901 Runaway: Have you seen him?
  text: Dear neighbours,\n\nMy Dustbert went out after a crumb and hasn't come back. He won't have gone far: he turns round at every wall.\n\nPlease leave him on my doormat, just west of where he glints.
  signed: The house with the crumbs
  after Prize
  gives Homesick

side 902 Homesick: The Runaway
  line: Leave Dustbert on his doormat. He glints north of the duck pond, and the doormat further west.
  investigate
  hint at RunawayGlint
  pays blind Zizzet level 3 or Ocellan level 3 or Gumlo level 3
