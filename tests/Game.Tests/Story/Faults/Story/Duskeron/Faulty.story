# Missions that can't be had, or can't be done.
# refused: nothing gives
side 1000 Ungiven: T
  line: L
  win
# refused: nothing sends "Nowhere"
side 1001 Unsent: T
  line: L
  reach Nowhere
# refused: no shop that can be entered sells what it asks for
side 1090 Unsold: T
  line: L
  buy 1 level 21
# refused: no talk or event completes it
side 1002 Untold: T
  line: L
  tell
# refused: needs 2 of "Waffle", and there are 1
side 1003 Waffles: T
  line: L
  gather 2 Waffle
# refused: needs 2 of "200", and there are 0
side 1004 Capsules: T
  line: L
  find 2 Golden Capsule
# refused: 3 people with two buttons in its city, and there are 2
side 1005 Hunt: T
  line: L
  ask 3: B
  answers FAULTY_HEROES
# refused: never stands in its city with figures and a battle button
side 1006 Unarmed: T
  line: L
  beat gumlo
# refused: never stands in its city with figures and a battle button
side 1007 Peaceful: T
  line: L
  beat lepric
# refused: never advances
side 1008 Collecting: T
  line: L
  collect Kneado

# Circles, and a story that stops.
# refused: in a circle
side 1010 Hen: T
  line: L
  win
  next Egg
side 1011 Egg: T
  line: L
  win
mail 1000 Circle: T
  text: T
  after Egg
  gives Hen
# refused: leads nowhere
story 1012 Stops: T
  line: L
  win

# refused: the story ends with mission 129
story 1013 Encore: T
  line: L
  win
  last
mail 1002 Thanks: T
  text: T
  after AskHim
  gives Encore

# Steps that can be missed.
side 1020 Before: T
  line: L
  win
  closing FAULTY_ONCE
talk FAULTY_ONCE
  save
  gives AfterTalk
# refused: a talk that comes only once
story 1021 AfterTalk: T
  line: L
  win
  closing FAULTY_AGAIN
talk FAULTY_AGAIN
  save
  gives AfterStoryTalk
story 1022 AfterStoryTalk: T
  line: L
  win
  last
news 1000 Once: T
  text: T
  after Before
# refused: a news flash that runs only once
story 1023 AfterFlash: T
  line: L
  win
  last
# refused: a figure that can be given away
story 1024 WithFigure: T
  line: L
  win
  party figure Kneado
  last

# Animations that nobody sees.
# refused: completes by count
side 1030 Counted: T
  line: L
  read 2
  animation Heard
# refused: raised in a battle; nobody listens for
side 1031 Fought: T
  line: L
  win
  animation Unheard

# What is named, but missing.
# refused: a person "naggins"
side 1040 HintPerson: T
  line: L
  win
  hint naggins
# refused: an object "Mailbox"
side 1041 HintPlace: T
  line: L
  win
  hint at Mailbox
# refused: a CityShop 2
side 1042 HintShop: T
  line: L
  win
  hint shop Tidewaddle
# refused: must be in "Data/PV2/"
story 1043 Elsewhere: T
  line: L
  win
  closing FAULTY_ELSEWHERE
  last
# refused: needs a "refusal"
side 1044 Picky: T
  line: L
  beat rokka
  party 2 level 5
side 1045 Misspelt: T
  line: L
  win
  # refused: no item "Thin Vinyl" (did you mean "Thick Vinyl"?)
  pays Thin Vinyl
  # refused: there is no mission "Eg"
  next Eg
  # refused: there is no line "hnt"
  hnt gumlo
  # refused: something else already
  tell
  # refused: there is no tag
  party tagged Nonsense
  # refused: no more than 3
  party 4 class Cute
  # refused: is no accessory
  party accessory Thick Vinyl
  # refused: (x,y,z)
  hint at (1,2
  # refused: only one "hint"
  hint gumlo
  # refused: 1 or more
  pays -5 coins
  # refused: 1 or more
  pays figure Zizzet level -5
  # refused: nobody reads a text
  auto: At once.
side 1046 Levelled: T
  line: L
  buy 1 level 5
  # refused: pictures show
  pictured
side 1047 Nobody: T
  line: L
  win
  # refused: pictures show
  pictured: B
side 1048 Delivered: T
  line: L
  buy 1 figure Zizzet
  for gumlo
  # refused: pictures show
  pictured
# refused: has no node "Attic"; nobody plays this talk
talk FAULTY_WAYS
  # refused: there is no scene "Nowhere"
  leave Nowhere
  # refused: there is no shop "Nowhere"
  shop Nowhere
  # refused: there is no face "smug"
  Them smug: Ha.
  then scene FaultyCity Attic
talk FAULTY_ELSEWHERE in Conversations
  # refused: there is no face "smug"; has no row for this text
  Gumlo smug: Hm.
  # refused: there is no person "Gumlu"
  Gumlu: Ha.
  # refused: there is no sound
  sound Audio/SFX/nothing
# refused: nothing for the hero Kolvira
talk FAULTY_HEROES
  [Dovrel Pelmot Tarnex Vessin] save

# Talks that give nothing, or too much.
# refused: nobody plays this talk
talk FAULTY_GAINS
  # refused: gives nothing in a talk
  reward 1 green egg
  bribe 5 coins: H | B
  # refused: gained after a bribe
  trigger Paid

# Mail and news that never come.
# refused: outside the day; "Exactly"
mail 1001 Late: T
  text: T
  owning 6 Exactly
  clock 480
# refused: needs a mission; needs a city; outside the day
news 1001 Late: T
  text: T
  city Any
  clock 450
  lasts 60

# What a save couldn't tell apart.
# refused: the uid "1001" is used already; no "text"
mail 1001 Again: T
  owning 6
# refused: the uid "1045" is used already
side 1045 Again: T
  line: L
  win
# refused: the save key "FAULTY_GAINS"; is empty; nobody plays this talk
talk FAULTY_GAINS in Conversations

talk FAULTY_STARTS
  start AskHim
  completes AskHim
  start Unsent
  start Untold
  start Unsold
  start Waffles
  start Capsules
  start Hunt
  start Unarmed
  start Peaceful
  start Collecting
  start Before
  start Counted
  start Fought
  start HintPerson
  start HintPlace
  start HintShop
  start Picky
  start Misspelt
  start Levelled
  start Nobody
  start Delivered
  start Again
  start Stops
  start WithFigure
  start Elsewhere
