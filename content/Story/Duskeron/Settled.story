# Those who have settled down under the bed, and what they still miss.

# Two of the friends, who are looking for the collection too. None of them ever meets themselves.

talk CONVO_DUSKERON_FRIEND in both
  [Dovrel Pelmot Vessin Kolvira] Tarnex happy: The shark thinks that this is the sea. Please don't tell him.
  [Tarnex] Pelmot happy: I'M LOOKING FOR OUR TOYS! SECRETLY!
talk CONVO_DUSKERON_FRIEND_LATER
  [Dovrel Pelmot Vessin Kolvira] Tarnex sad: The shark has found out that it's dust. He's being very brave.
  [Tarnex] Pelmot surprised: THEY ALL KNEW THAT I WAS COMING! HOW?
talk CONVO_DUSKERON_SECONDFRIEND
  [Dovrel Pelmot Tarnex Kolvira] Vessin: The ghost is afraid of the dark. We've agreed to say that it's me.
  [Vessin] Kolvira happy: I'm not lost. I'm winning at hide-and-seek.

side 300 UnderThePillow: Under the Pillow
  line: Put Molarette's note under the pillow just west of her, by night.
  investigate
  hint at LostPillow
  pays 80 coins
  auto

talk CONVO_MOLARETTE_HELLO
  Molarette happy: I used to work in an apple. Well, up to here in an apple.
talk CONVO_MOLARETTE_BEATEN
  Molarette: I've been shaken out of my place before. It tickles.

talk CONVO_PILLOW_ASK
  Molarette cross: I lay under that pillow, as good as gold. Then somebody turned over, and here I am.
  Hero: So nobody ever paid for you?
  Molarette: Not a coin! Take this note to the pillow, by night. It says: "You have forgotten somebody."
  gives UnderThePillow

talk CONVO_PILLOW_DAY
  Hero: A pillow, and nobody on it. By day there's no point in leaving a note.

talk CONVO_PILLOW_NIGHT
  Hero: In goes the note. It's warm in there.
  Hero happy: Now everybody has to go to sleep. That's how it works.
  completes UnderThePillow

side 301 ThePillowPays: Left Side, Right Side
  line: Look under the pillow just west of Molarette.
  investigate
  hint at LostPillow
  pays 300 coins, Puppy Eyes
  closing CONVO_PILLOW_PAID

talk CONVO_PILLOW_MORNING
  Molarette surprised: It's morning! Has anybody been? I can't look. You look.
  gives ThePillowPays

talk CONVO_PILLOW_ANSWER
  Hero happy: There's money here! And a note: "So sorry. I looked on the left."
  completes ThePillowPays

talk CONVO_PILLOW_PAID
  Molarette happy: She came! Keep the coins, I only wanted to be worth some.

side 303 ProperScratch: A Proper Scratch
  auto
  pictured: Win by the Sock Hall, with a beast!
  beat scrapley
  party 1 class Beast
  refusal CONVO_SCRATCH_REFUSAL
  hint scrapley
  pays 250 coins, Playground Rules
  closing CONVO_SCRATCH_GIVEN

talk CONVO_SCRAPLEY_HELLO
  Scrapley happy: Every scratch has a story. Some of them have three, depending on who's listening.
talk CONVO_SCRAPLEY_BEATEN
  Scrapley happy: That'll leave a mark! Where's my diary?

talk CONVO_SCRATCH_ASK
  Scrapley: See this one? A lion did that.
  Hero surprised: A real lion?
  Scrapley: Well, a kitten. ...It was a zip.
  Scrapley sad: I want one that I needn't round up. Fight me, and bring a beast.
  gives ProperScratch

talk CONVO_SCRATCH_REFUSAL
  Scrapley cross: I can't go about saying that one of those did it! Bring a beast.

talk CONVO_SCRATCH_GIVEN
  Scrapley happy: From here right down to here! By Friday it'll reach my boots.

side 307 LostKey: Lost: One Key
  line: Rummage in the boxes of lost things along Bramnick's street: {0} to go.
  gather 3 DumpsterDive
  hint at LostCrateWest
  pays 300 coins, blind Pinnock level 8 or Filamina level 8 or Glazel level 8
  closing CONVO_KEY_FOUND

talk CONVO_BRAMNICK_HELLO
  Bramnick: Have you lost anything? Would you like to?
talk CONVO_BRAMNICK_BEATEN
  Bramnick: One battle, lost. I'll keep it here until somebody asks.

talk CONVO_KEY_ASK
  Bramnick: I have lost the key to Lost Property. I went to my own counter at once, to report it.
  Hero: And?
  Bramnick cross: There was nobody there.
  Bramnick: It must be in one of the three boxes outside. I'd look myself, but I might come while I'm away.
  gives LostKey

talk CONVO_KEY_FOUND
  Hero happy: Four umbrellas, a wig, and your key!
  Bramnick: Can I prove that it's mine?
  Bramnick sad: I'd better keep it for a year and a day, in case I don't turn up.

side 308 GhostPost: Air Mail
  line: Post Spectrel's letter to the ghost for 20 coins, at the mailbox.
  city Any
  send 20 coins: A letter to a ghost | Post it for 20 coins? It weighs nothing, but the post office doesn't believe in that.
  hint at Mailbox
  pays 1 token
  auto

talk CONVO_SPECTREL_HELLO
  Spectrel: Boo. Don't mind me, I'm only the sheet.
talk CONVO_SPECTREL_BEATEN
  Spectrel sad: Oooh. No, that's a real one.

talk CONVO_GHOST_ASK
  Spectrel sad: I used to be haunted. It's so quiet in here since it left.
  [Dovrel Pelmot Tarnex Kolvira] Hero surprised: Vessin has a ghost that isn't hers!
  [Vessin] Hero surprised: I have a ghost that isn't mine!
  Spectrel surprised: White? Floats? Never listens?
  Hero happy: That's the one!
  Spectrel happy: I must write to it at once! Would you post this?
  gives GhostPost

mail 300 GhostReply: A cold envelope
  text: (The page is empty. When you hold it, the light flickers a little.)
  signed: (a chilly spot)
  after GhostPost
  days 1
  gives GhostReads

side 309 GhostReads: Between the Lines
  line: Take the empty letter to Spectrel, in the north of Duskeron.
  tell
  hint spectrel
  pays 250 coins, figure Mirrick level 8

talk CONVO_GHOST_READS
  immediate
  Hero sad: It has answered. But I'm afraid the page is empty.
  Spectrel happy: Empty? It's full on both sides! It has friends, and all the toast that it can float through.
  Hero: Don't you want it back?
  Spectrel: You can't own a ghost. You leave a window open, and you don't mind the draught.
  completes GhostReads

side 310 FullyCharged: A Bright Idea
  auto
  line: Take an accessory into battle, and collect batteries there: {0} to go.
  city Any
  use 6 batteries
  hint talk CONVO_CHARGE_HINT
  pays 300 coins, 1 gold egg
  closing CONVO_CHARGE_FULL

talk CONVO_CRANIUS_HELLO
  Cranius: Behold, I glow in the dark! ...Could you go first? It's dark.
talk CONVO_CRANIUS_BEATEN
  Cranius sad: I was told that I'd frighten people. I was told so many things.

talk CONVO_CHARGE_ASK
  Cranius: Behold my terrible glow! ...Is it still on?
  Hero: Only just.
  Cranius sad: They've switched off the lamp that I charge at. I need six batteries, or I shall have to be dark in the dark.
  gives FullyCharged

talk CONVO_CHARGE_HINT
  Hero: Batteries drop in battles, but only if I bring an accessory. I choose it before the fight, beside the console.

talk CONVO_CHARGE_FULL
  Cranius happy: I blaze! Now I shall dare to look under the bed!
  Cranius surprised: ...Wait.

side 312 QuietHours: Quiet Hours
  line: Pay Thundro, west of the Sock Hall, 60 coins to stop drumming at night.
  tell
  hint thundro
  pays 4 tokens, Short Fuse
  auto
  closing CONVO_QUIET_PAID

talk CONVO_PACIFA_HELLO
  Pacifa: Shhh. The slippers are asleep. Left one snores.
talk CONVO_PACIFA_BEATEN
  Pacifa: Somebody is overtired. It's me.

talk CONVO_THUNDRO_HELLO
  Thundro happy: Boom! That was the short version.
talk CONVO_THUNDRO_BEATEN
  Thundro sad: Boom. In a minor key.

talk CONVO_QUIET_ASK
  Pacifa: Shhh. The slippers can't sleep, because of Thundro's drum.
  Hero: Have you asked him to stop?
  Pacifa sad: I whispered, and he took it for applause. Give him 60 coins, and perhaps he'll take a night off.
  gives QuietHours

talk CONVO_QUIET_OFFER
  Thundro happy: A request? I know one tune, and it goes "boom".
  bribe 60 coins completes QuietHours: A night off | Pay Thundro 60 coins to put down his sticks?

talk CONVO_QUIET_PAID
  Thundro surprised: Sixty coins? For my drumming? Then I'm a professional!
  Thundro happy: I must go and practise!
  Pacifa: Never mind, dear. The slippers have just told me that they can't sleep without it.

side 314 BigAnimals: How the Big Ones Do It
  auto
  line: Win two battles in Duskeron with an animal in your team: {0} to go.
  win 2
  party 1 tagged Animal
  hint talk CONVO_ANIMALS_HINT
  pays 250 coins, blind Scarabel level 9 or Conelia level 9 or Gnarbo level 9
  closing CONVO_ANIMALS_SEEN

talk CONVO_PUFFMONGER_HELLO
  Puffmonger happy: I shear them twice a year. You get a lovely jumper, but you sneeze in it.
talk CONVO_PUFFMONGER_BEATEN
  Puffmonger: You've blown us all into the next field. Never mind, it's the same field.

talk CONVO_ANIMALS_ASK
  Puffmonger: My dust bunnies would like to be wild animals, but they've never seen one.
  Puffmonger happy: Win two battles down here, with an animal in your team. We'll watch from behind that crumb.
  gives BigAnimals

talk CONVO_ANIMALS_HINT
  Hero: The back of each box says what a figure is. Anybody who fights will do, as long as one of mine is an animal.

talk CONVO_ANIMALS_SEEN
  Puffmonger happy: They're so excited! One of them has roared. I think it was the draught, but don't tell it.
