# Act 3, in town. Whoever asks nicely gets further than whoever commands: nobody has tried it on Mr. Tobbin yet.

story 120 HomeAgain: Home Again
  line: Both trails lead back home.
  reach 1 BackInFigwick
  hint popsley
  pays 200 coins
  closing CONVO_HOME_AGAIN
  next Starfish

talk CONVO_HOME_AGAIN
  Popsley happy: You're back! I've sat on the kerb every day. I'm still not allowed to cross.
  Popsley: I painted you a banner. I can only do geese, so I had to be very brave.
  [Dovrel] Hero happy: Everybody's looking! Wait, I'll turn round for the others.
  [Pelmot] Hero happy: I'M HOME! SORRY ABOUT THE WINDOWS!
  [Tarnex] Hero happy: The shark isn't crying. That's sea.
  [Vessin] Hero happy: Everybody waved at me. I'll need a lie-down.
  [Kolvira] Hero happy: I didn't miss you. I checked every evening.
  Hero: The boxes came out of Mr. Tobbin's own cupboard. The masked man lives here, among us!
  Popsley surprised: I won't tell anybody! Only Mr. Tobbin.
  Popsley: He has lost a shoe. I said I'd help him look.
  Popsley: And the big clam on the beach wants to see you. It says that it's urgent, and then it shuts.

talk CONVO_TOBBIN_RETURNED
  immediate
  MrTobbin happy: Home again! Does every one of those scratches have a story?
  Hero happy: Every one.
  MrTobbin sad: How very nice that must be.

story 16 Starfish: Five Starfish
  line: Find out what the big clam on Basin Beach wants.
  tell
  hint at Clam
  animation StarFishPathAnimation
  next BasinBowl

talk CONVO_CLAM_TIDEMARREVEAL
  Tidemar cross: My hall lies deep under the sand! It only rises when five starfish shine, and they refuse.
  Hero: What did you say to them?
  Tidemar: "Shine, or else."
  Hero: Have you tried asking?
  Tidemar surprised: Asking? Does that work?
  Hero happy: Dear starfish, would you like to shine for us?
  completes Starfish

story 18 BasinBowl: In at the Deep End
  line: Win the Basin Bowl, in the hall that has risen on the beach.
  tournament Data/Tournaments/BasinBowl
  hint at BeachHallEntrance
  pays 800 coins
  closing CONVO_VESK_AFTER3RDTOURNY
  next SixToStart

talk CONVO_VESK_AFTER3RDTOURNY
  Grevane: In the second round you sent in the little one. I'd never have dared.
  Hero surprised: You were watching? From where?
  Grevane surprised: From the back. Behind the prizes.
  Hero: But that's where Mr. Tobbin stands. He would have told me.
  Grevane: No doubt. A most reliable man.
  Grevane cross: But you go about opening boxes, and there are laws against that. I've written to the police!

story 19 SixToStart: Six to Start
  line: The next cup is up north, in Kinovale. Its gate opens only for a six: see how the throwing is going.
  tell
  hint at SixThrower
  animation OpenUptownGateAnimation
  next UptownMasters

talk CONVO_GATE_SIX
  immediate
  [Pelmot Tarnex Vessin Kolvira] Dovrel: It only opens for a six. I've been throwing since Tuesday, and my arm has never looked better.
  [Dovrel] Kolvira: It only opens for a six. I haven't failed to throw one: several sixes have been postponed.
  Hero: You've thrown a one. What's on the underside?
  [Pelmot Tarnex Vessin Kolvira] Dovrel surprised: A six! But does that count?
  [Dovrel] Kolvira surprised: A six! But does that count?
  Hero happy: It's a gate. It hasn't read the rules.
  completes SixToStart

talk CONVO_DOVREL_UPTOWNGATECODE2 in Conversations
  [Pelmot Tarnex Vessin Kolvira] Dovrel happy: After you. I'd like to be seen arriving a little later.
  [Dovrel] Kolvira happy: I'm counting that as my six.

story 20 UptownMasters: All the Way Up
  line: Win the Uptown Masters, in the crown in the middle of Kinovale.
  tournament Data/Tournaments/UptownMasters
  hint at UptownHallEntrance
  pays 950 coins
  closing CONVO_UNBOXING_ARREST
  next ThinkItOver

talk CONVO_UNBOXING_ARREST
  Constabel cross: In the name of the law! You are accused of reckless unboxing, on forty-one counts.
  Hero surprised: But that's what boxes are for!
  [Dovrel] Hero: Will there be a photograph? From the left, please.
  [Pelmot] Hero cross: I DEMAND TO REMAIN SILENT!
  [Tarnex] Hero: The shark only did the ribbons.
  [Vessin] Hero: It was the ghost. Try the handcuffs on that.
  [Kolvira] Hero cross: Forty-one? I want a recount. It was fifty.
  Constabel: I have here an anonymous letter. The writer has sneezed on it, so it's evidence.
  Hero: What did the sneeze sound like?
  Constabel: In writing they're all alike.
  Constabel sad: It's the Naughty Corner for you. Mind your head as you get into the whale.

talk CONVO_GATE_SHUT
  Hero: "To enter Kinovale, please throw a six."
  Hero sad: I've got six figures. The gate says that isn't what it meant.
