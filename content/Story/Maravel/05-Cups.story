# The end of act 1: two cups, two meetings with the masked man, and a trail that forks. The rules that he knows so well are Mr. Tobbin's.

story 8 FirstCup: Best in Show
  line: Take six figures to the big drum, and win the Pet Shop Cup.
  tournament Data/Tournaments/PetShopCup
  hint at TournamentHallEntrance
  pays 200 coins
  closing CONVO_Grevane_afterpetstore
  next MagicWord

talk CONVO_Grevane_afterpetstore
  Grevane cross: You've won a cup. And what have your figures got out of it? Scratches!
  Grevane: Give them to me, and nothing will ever happen to them again.
  Hero cross: But they love it when things happen!
  Grevane sad: From a champion I may not take them. It's in the rules, on page nine.
  Hero surprised: Nobody has ever got as far as page nine.
  Grevane: It's a very good page.
  Hero: You've dropped a receipt. "The Bottom Drawer: ninety rolls of tape, no questions."
  Grevane surprised: I was never here.

story 53 MagicWord: The Magic Word
  line: The big drawer, west of the chip shop, wants a password. Listen at the manhole beside it.
  investigate
  hint at DrawerLid
  pays 2 tokens
  next DrawerDerby

talk CONVO_TOBBIN_DRAWER
  immediate
  MrTobbin: A tournament in a drawer? I know nothing about it. It begins at dark, and you can hear them all down the manhole.

talk CONVO_DRAWER_LID
  Hero: There's somebody down there. "This week's password is thank you."
  Hero: "Why thank you?" "Because last week's was please."
  Hero happy: I've never heard such well-brought-up crooks.
  completes MagicWord

story 13 DrawerDerby: After Dark
  line: By night, say the password at the big drawer, and win the Bottom Drawer Derby.
  tournament Data/Tournaments/DrawerDerby
  hint at DrawerEntrance
  pays 400 coins
  closing CONVO_VESK_AFTER2NDTOURNY1
  next Tide

talk CONVO_DRAWER_BY_DAY
  Hero: "Thank you!"
  Hero surprised: Only snoring: crooks get up when the light goes out. I could take a nap at the hotel, too.

talk CONVO_VESK_AFTER2NDTOURNY1
  Grevane: I cut a little window into every box, so that they can look out.
  Hero: And what do they see?
  Grevane sad: The other boxes.
  Hero: You could let them out a little. On Sundays, say.
  Grevane cross: Out? Somebody would play with them!
  Grevane sad: And now the clouds are lifting. I can't bear it when everybody goes to the beach.

# The clouds have cleared meanwhile.
talk CONVO_VESK_AFTER2NDTOURNY1 in Conversations
  Hero happy: The beach is open! Don't you want to come along?
  Grevane surprised: I? ...I haven't got a bucket.

story 54 Tide: What the Tide Left
  line: Surfrex, the lifeguard, is waving from Basin Beach. Go and see what he has found.
  tell
  hint surfrex
  pays 120 coins
  next Tremor

talk CONVO_TIDE_FINDS
  immediate
  Surfrex: Somebody pulled the plug last night. Look what lay at the bottom: a roll of tape and a box.
  Hero cross: Grevane's! But the tape is covered in fluff.
  Surfrex: Fluff like that only grows under the bed.
  Hero: And the box hasn't got one speck on it. It must come from the good shelf.
  Surfrex: One trail goes down, and one goes up. I'd come along, but neither has a beach.
  Surfrex surprised: Was that rumbling my stomach?
  Hero surprised: No, that was the building site, back in town!
  completes Tide

story 101 Tremor: The Ground Shakes
  line: Find out what is shaking the building site, at the southern edge of Figwick.
  investigate
  hint at BuildingSite
  pays 5 tokens
  last

talk CONVO_VERSUS_RUMBLE
  Hero surprised: The hole is humming, and the workmen's sandwiches are walking off by themselves!

# The hall is to be seen beside him.
talk CONVO_VERSUS_BROADCAST
  untinted
  hide left
  Filleron: Testing: one, two. Two is all you ever need.
  Filleron happy: This is the Versus Hall. Soon anybody can play anybody, as far away as you like. Kindly wait until my paint is dry.

talk CONVO_VERSUS_SILENCE
  MrTobbin happy: A hall where nobody need ever play alone! I've been wishing for one for forty years.
  Hero: The tape comes from under the bed, and the boxes from the good shelf. Where do I start?
  MrTobbin: I run a tournament in each. And I can't be in two places at once, you know.
  MrTobbin happy: You choose. I've told Velocaro that you have been there before, so do try to look bored.
