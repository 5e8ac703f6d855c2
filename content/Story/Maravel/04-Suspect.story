story 49 LabResults: The Results
  line: Fetch the laboratory's letter from the mailbox, east of the toy shop.
  receive
  hint at Mailbox
  pays 250 coins
  closing CONVO_LAB_RESULTS
  next TheSuspect

talk CONVO_LAB_RESULTS
  Hero: "Dear police, it is sticky tape. We suspect somebody who likes boxes."
  Constabel surprised: Hoardwin! He owns four hundred and twelve, and he wears one.
  Constabel: He's hired Dealwick as a bodyguard. Beat them both, and I'll be right behind you with the form.

story 50 TheSuspect: The Obvious Suspect
  line: Beat Hoardwin and his bodyguard, Dealwick, a little west of the chip shop.
  beat dealwick
  beat hoardwin
  hint hoardwin
  pays figure Kneado level 4
  closing CONVO_HOARDWIN_CLEARED
  next SignUp

talk CONVO_HOARDWIN_HELLO
  Hoardwin happy: This one held a toaster. You can still smell the instructions.
  Hero: Do you ever put anything in them?
  Hoardwin cross: Don't be disgusting.

talk CONVO_DEALWICK_GUARD
  Dealwick: Nobody gets to Hoardwin except through me. Or by walking round me.
  Dealwick cross: He's paying me in lids, so let's make this quick.

talk CONVO_HOARDWIN_ACCUSED
  Hero cross: Hoardwin, I've come about the boxes.
  Hoardwin surprised: You can't have them! They're all I've got to keep nothing in!

talk CONVO_HOARDWIN_CLEARED
  Hero cross: Confess! You've been sealing figures into boxes.
  Hoardwin surprised: Into them? And ruin a perfectly empty box?
  Hoardwin sad: I only buy figures for the packaging. Take this one, it was in the way.
  Constabel sad: Innocent. And I'd filled in his name so neatly.
  Hero: Then I'll have to win that cup, and let Grevane come to me.

story 51 SignUp: Six of the Best
  line: Ask Mr. Tobbin, by the big drum, to put you down for the pet shop's cup.
  tell
  hint mrtobbin
  pays 200 coins, Guard Teddy
  closing CONVO_TOBBIN_POLISHING
  next FirstCup

talk CONVO_TOBBIN_SIGNUP
  immediate
  Hero happy: I have my six. Put me down for the cup!
  MrTobbin happy: Splendid! And all a little scratched already, I see.
  Hero: I'm doing it for Popsley. Grevane boxed up his Captain Crumb.
  MrTobbin sad: Three to one, poor lad. And he played so nicely.
  Hero cross: We're looking for a man with a hedgehog under his nose.
  MrTobbin surprised: I shall keep my eyes open.\nAh-tiddly-CHOO!
  Hero happy: Bless you. What would we do without you?
  achievement PV2_TALKOFTHETOWN
  completes SignUp

talk CONVO_TOBBIN_POLISHING
  Hero happy: So when does the cup begin?
  MrTobbin: Whenever you knock on the drum. I've just finished polishing the cup, and nobody has asked to see it yet.
  Hero surprised: And if my six aren't ready?
  MrTobbin happy: Help whoever has a "!" on the map. Read your letters, do the daily mission, and chase whatever glints.

talk CONVO_TOBBIN_LATER
  immediate
  MrTobbin happy: The cup is held on the drum, as often as you like. And half the town could use a hand.
  MrTobbin sad: Off you go and play. I'll hold your coat.
  gives FirstCup

talk CONVO_CONSTABEL_LATER
  Constabel: I've questioned every hedgehog in town. They all curled up.
