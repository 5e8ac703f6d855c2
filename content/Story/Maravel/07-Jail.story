# The soap dish in the washbasin is the town's jail.

story 21 ThinkItOver: Think About What You've Done
  line: Mobrosso has the best corner for thinking in the soap dish. Beat him for it.
  beat mobrosso
  hint mobrosso
  pays 300 coins
  closing CONVO_THOUGHT_IT_OVER
  next NaughtyCup

talk CONVO_TURNSTILO_THINK
  Turnstilo: Welcome to the soap dish. Find a corner, and think about what you've done.
  Hero: I opened some boxes.
  Turnstilo: That won't fill an afternoon. Borrow something from Mobrosso, he has done everything.

talk CONVO_MOBROSSO_HELLO
  Mobrosso: I've brought every key I own. Two hundred of them, and not one fits a soap dish.
talk CONVO_MOBROSSO_DARE
  Mobrosso cross: This is my corner. I've only just got it warm.

talk CONVO_THOUGHT_IT_OVER
  Turnstilo: Well? Have you thought about what you've done?
  Hero happy: Yes. I'd like to do it again.
  Turnstilo: That's honest. Most of them say "sorry" and mean "lunch".

story 36 NaughtyCup: Good Behaviour
  line: Win the Naughty Corner Cup, in the soap dish. Turnstilo lets you in.
  tournament Data/Tournaments/JailhouseJamboree
  hint turnstilo
  pays 1000 coins
  closing CONVO_VESK_AFTERJAIL
  next WallBreak

talk CONVO_TURNSTILO_HELLO
  immediate
  Turnstilo: The toy whale carries you over the water, back to town. It squeaks, so nobody has ever escaped quietly.
  Turnstilo happy: The Naughty Corner Cup is for hardened figures, level 18 or worse. It's starting now, so look guilty!
  then tournament Data/Tournaments/JailhouseJamboree

talk CONVO_VESK_AFTERJAIL
  start WallBreak
  Grevane sad: You've even won in here. I had you locked up so that you'd get some rest.
  [Dovrel] Hero cross: I can't lie down. It flattens my good side.
  [Pelmot] Hero cross: REST? IT'S FAR TOO QUIET IN HERE!
  [Tarnex] Hero cross: Sharks can't rest. They sink.
  [Vessin] Hero cross: I rested all last year.
  [Kolvira] Hero cross: I never rest. I lie there and win.
  Hero cross: And I want my collection!
  Grevane: It's on my ship, with everybody else's. Dusted, sorted and quite safe.
  Hero: Where are you taking them?
  Grevane surprised: Taking them? Nowhere. Something might happen on the way.
  Grevane: There's one last tournament, on board. I've kept you a place... To destroy you, of course.
  completes WallBreak

# The talk above both gives and completes this mission, since only a talk can make the wall burst.
story 38 WallBreak: A Way Out
  line: Hear out the masked man, in the soap dish.
  tell
  hint turnstilo
  quiet
  animation JailWallExplodeAnimation
  next MintCondition

talk CONVO_VESK_AFTERJAIL_WALLBREAK in Conversations
  [Dovrel Tarnex Vessin Kolvira] Pelmot sad: SORRY! I ONLY SAID HELLO!
  [Pelmot] Tarnex sad: We've come to get you out. I told the shark to knock first.
  Turnstilo sad: The door was open, you know. It's always open.
  [Dovrel Pelmot Tarnex Kolvira] Vessin: The ghost came straight through. It says that you're all very noisy.
  Hero surprised: Never mind the door. Look what's coming!
