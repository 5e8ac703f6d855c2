# Favours for those who hope to be mended: in the clinic, by ink, by growing, or by a rubber stamp.

side 304 LostButtons: Undone
  line: Pick up the buttons that glint in the Mending Box: {0} to go.
  find 4 Loose Button
  hint at ButtonByClinic
  pays 250 coins, repaint
  closing CONVO_BUTTONS_SEWN

talk CONVO_QUILLO_HELLO
  Quillo: This won't hurt you a bit. Ouch. You see?
talk CONVO_QUILLO_BEATEN
  Quillo: Ouch. No, that one was mine anyway.

talk CONVO_BUTTONS_ASK
  Quillo sad: Four patients, and every one of them has come undone.
  Hero: Can't you do them up again?
  Quillo: Their buttons have rolled all over the Mending Box. Bring me four, and I'll sew as bravely as I can.
  gives LostButtons

talk CONVO_BUTTONS_SEWN
  Quillo: There. Ouch. There. Ouch. All four, and they never felt a thing.
  Quillo happy: This paint was left over from the bruises.

side 305 ThreeTimesDaily: Doctor's Orders
  auto
  line: Use tofu three times in battle: {0} to go.
  city Any
  use 3 tofu
  hint talk CONVO_TOFU_HINT
  pays 5 tokens
  closing CONVO_TOFU_CURED

talk CONVO_TOFU_ASK
  Quillo: Your figures look stiff. Do they bend at the knee at all?
  Hero: They're made of vinyl.
  Quillo sad: I was afraid of that. Tofu, three times, to be taken in battle.
  gives ThreeTimesDaily

talk CONVO_TOFU_HINT
  Hero: Tofu drops in battles now and then. One click stops its wheel, another one eats it. Nobody has to like it.

talk CONVO_TOFU_CURED
  Quillo surprised: Still vinyl, all of them. I'm afraid it's permanent.

side 306 LastWords: Famous Last Words
  line: Ask people in Duskeron how Clickard's book ends: {0} to go.
  ask 3: The end?
  answers CONVO_ENDING_GLOVE, CONVO_ENDING_BISCUIT, CONVO_ENDING_CHAIR, CONVO_ENDING_ERRAND, CONVO_ENDING_SPOON, CONVO_ENDING_AWAKE
  hint talk CONVO_ENDING_HINT
  pays 250 coins, rare repaint
  closing CONVO_ENDING_WRITTEN

talk CONVO_CLICKARD_HELLO
  Clickard happy: I came down here to write the story of my
  Clickard sad: Sorry. I run dry in the middle of
talk CONVO_CLICKARD_BEATEN
  Clickard: I shall write about this! In

talk CONVO_ENDING_ASK
  Clickard: My memoirs are done, all but the last sentence. It begins: "And so, at last, I"
  Hero: At last you what?
  Clickard sad: That's where the ink ended. Ask three people how it goes on.
  gives LastWords

talk CONVO_ENDING_HINT
  Hero: Anybody in the streets down here might know. I walk up, and choose "The end?".

talk CONVO_ENDING_GLOVE
  Them: "And so, at last, I found my other glove." It's the best ending there is.

talk CONVO_ENDING_BISCUIT
  Them: "And so, at last, I said who ate the biscuit." ...Don't write that down.

talk CONVO_ENDING_CHAIR
  Them: "And so, at last, I sat down." I'd read that twice.

talk CONVO_ENDING_ERRAND
  Them: "And so, at last, I remembered what I'd come in for." I'd cry at that.

talk CONVO_ENDING_SPOON
  Them: "And so, at last, I licked the spoon." It has everything.

talk CONVO_ENDING_AWAKE
  Them: "And so, at last, I woke up." Nobody has ever thought of that!

talk CONVO_ENDING_WRITTEN
  Clickard happy: Three endings! I'll use them all. It's a masterpiece!
  Clickard: Now I only have to write what comes before

side 311 GrowingUp: Growing Up
  line: Do two daily missions, so that Dwindro can grow: {0} to go.
  city Any
  dailies 2
  hint at DailyBoard
  pays 5 tokens
  closing CONVO_DWINDRO_GREW

talk CONVO_DWINDRO_HELLO
  Dwindro cross: Don't look down at me! I'm a size fifty, I'm just standing a long way off.
talk CONVO_DWINDRO_BEATEN
  Dwindro sad: Go on, say it. It was a small victory.

talk CONVO_DWINDRO_ASK
  Dwindro: One hot wash, and I've been this size ever since. They say I may grow back, a little every day.
  Hero: And what do you do for it?
  Dwindro happy: I stand by the door frame. You do the daily missions: two should show.
  gives GrowingUp

talk CONVO_DWINDRO_GREW
  Dwindro happy: Measure me! That's a whole hair taller!
  Hero: That is a hair.
  Dwindro: And it's still growing!

side 313 StampCard: Approved
  line: Do a favour each for Quillo, Clickard and Bramnick: {0} to go.
  finish LostButtons, LastWords, LostKey
  hint talk CONVO_STAMPS_HINT
  pays 200 coins, 1 gold egg
  closing CONVO_STAMPS_GIVEN

talk CONVO_LAWBOTIX_HELLO
  Lawbotix: I stamped a butterfly once. It flew away approved.
talk CONVO_LAWBOTIX_BEATEN
  Lawbotix sad: Defeat received. Please keep the lower half.

talk CONVO_LAWBOTIX_ASK
  Lawbotix sad: The law office has moved out. I was not on the packing list.
  Hero: Is there nothing here that you could stamp?
  Lawbotix: Good deeds. Three of them, for Quillo, Clickard and Bramnick. Those already done are accepted while still warm.
  gives StampCard

talk CONVO_STAMPS_HINT
  Hero: The pincushion, the pen, and the man at Lost Property. On the map, whoever wants something has a "!".

talk CONVO_STAMPS_GIVEN
  Lawbotix happy: Approved. Approved. Approved. Kindly hold still for a moment.
  Hero: What for?
  Lawbotix happy: Approved.

talk CONVO_PLUSSO_HELLO
  Plusso: I look after the vending machine. People say we've grown alike.
  Plusso sad: If I get stuck, please don't kick me.

side 222 SparePart: Out of Order
  line: Buy any chip, and bring it to Plusso, by his vending machine.
  buy 1 chips
  for plusso
  hint shop Lockuppy
  pays 800 coins
  auto

talk CONVO_SPAREPART_ASK
  Plusso sad: Somebody asked me the time today, and I gave them a packet of crisps.
  Plusso: I need a new chip. The lock-up has some that nobody came back for. Please make your selection.
  gives SparePart
