# Favours for the guests of the good shelf, most of whom have never moved.

# Two of the friends, who are looking for the collection too. None of them ever meets themselves.

talk CONVO_SOLANDRIA_FRIEND in both
  [Pelmot Tarnex Vessin Kolvira] Dovrel: Ssh. I'm an exhibit. I've been dusted twice.
  [Dovrel] Kolvira: Ssh. I'm a trophy. It saves time.
talk CONVO_SOLANDRIA_FRIEND_LATER
  [Pelmot Tarnex Vessin Kolvira] Dovrel happy: Somebody asked what I do. I said: this.
  [Dovrel] Kolvira cross: They've engraved me. It says "second", but that's a spelling mistake.
talk CONVO_SOLANDRIA_SECONDFRIEND
  [Dovrel Tarnex Vessin Kolvira] Pelmot happy: I MUSTN'T SHOUT UP HERE! THE GLASSES JOIN IN!
  [Pelmot] Kolvira: I haven't touched anything. Things have touched me.

side 400 TeaForSix: Tea for Six
  line: Pick up the waffles that rolled off Saucerel's tea table into the streets of Solandria: {0} to go.
  gather 4 Waffle
  hint at WaffleByGlobe
  pays 250 coins, repaint
  closing CONVO_TEA_SERVED

talk CONVO_TEA_ASK
  Saucerel: We are expecting guests, and the waffles have rolled off the table. In four directions, the silly things.
  Hero: Who's coming to tea?
  Saucerel happy: The other five. From the cupboard! They've never been out.
  gives TeaForSix

talk CONVO_TEA_SERVED
  Saucerel sad: They aren't coming. They say that the cupboard is lovely at this time of year.
  Hero: Then I'll sit here, if I may.
  Saucerel surprised: Oh! ...I'm afraid I've never been used. Would you start with something cold?

side 401 ShakeIt: Do Not Shake
  line: Shake the big snow globe, by night, when nobody is looking.
  investigate
  hint at SnowGlobe
  pays 150 coins
  auto

talk CONVO_ZEPHRIN_HELLO
  Zephrin: I'm the only one up here who may touch things. The big trophy is chocolate, but you didn't hear that from me.
talk CONVO_ZEPHRIN_BEATEN
  Zephrin happy: That tickled! So that's what it's like.

talk CONVO_GLOBE_ASK
  Zephrin: That globe has had the same snow ever since it was bought. I've dusted it for years, and I've never dared.
  Hero: Dared what?
  Zephrin happy: To shake it! Do it by night. I'll stand over there and look innocent.
  gives ShakeIt

talk CONVO_GLOBE_DAY
  Hero: "Do not shake." And everybody is looking at my hands.

talk CONVO_GLOBE_NIGHT
  Hero happy: One, two... It's snowing! Somebody in there is putting his hat on.
  Tamlo surprised: Oink! I saw that.
  completes ShakeIt

side 402 HushMoney: My Lips Are Sealed
  line: Put 50 coins into Tamlo, the piggy bank by the hotel, so that he keeps quiet.
  tell
  hint tamlo
  pays 3 tokens, Sugar Rush
  auto
  closing CONVO_HUSH_KEPT

talk CONVO_TAMLO_HELLO
  Tamlo happy: I'm the richest one up here! I only need somebody with a hammer, and then again I don't.
talk CONVO_TAMLO_BEATEN
  Tamlo sad: I'd like to pay you for that. I can hear the money, you know.

talk CONVO_HUSH_ASK
  Zephrin surprised: It snowed on the lace! And Tamlo saw it all, he can't close his eyes.
  Zephrin: Put something in him. A full pig doesn't talk.
  gives HushMoney

talk CONVO_HUSH_OFFER
  Tamlo: I saw a hand, and I saw a globe. What I saw next depends on my slot.
  bribe 50 coins completes HushMoney: Feed the pig | Put 50 coins into Tamlo? They won't come out again.

talk CONVO_HUSH_KEPT
  Tamlo happy: Clink! I remember nothing. I also can't remember what I'm saving up for.
  Zephrin happy: Pearlane has seen the snow, and had it declared a tradition.

side 403 FairlySecond: Second Place
  auto
  line: Beat Colossa, by the gala hall, with a figure of level 9 or more in your team.
  beat colossa
  party 1 level 9
  refusal CONVO_SECOND_REFUSAL
  hint colossa
  pays 300 coins, gold Jestrina level 9
  closing CONVO_SECOND_EARNED

talk CONVO_COLOSSA_HELLO
  Colossa happy: I'd like to thank my mother, my trainer, and whoever glued this arm up.
talk CONVO_COLOSSA_BEATEN
  Colossa happy: Second again! I'd like to thank my mother.

talk CONVO_SECOND_ASK
  Colossa sad: I'm a trophy for second place. But I came out of the shop like this, I never lost to anybody.
  Hero: Would you like to?
  Colossa: Fairly and squarely! Bring somebody of level 9, so that I needn't help.
  gives FairlySecond

talk CONVO_SECOND_REFUSAL
  Colossa cross: I'd win against those, and then what would I be? Bring a figure of level 9.

talk CONVO_SECOND_EARNED
  Colossa surprised: I lost! I really lost! It's all true, what it says on my feet!

side 406 FetchThePost: You Rang?
  line: Fetch the good shelf's post from the mailbox.
  city Any
  receive
  hint at Mailbox
  pays 3 tokens, blind Kneado level 8 or Wobbelle level 8 or Tiktob level 8

talk CONVO_BELFRANE_HELLO
  Belfrane: Ding. You rang? ...No. That was me.
talk CONVO_BELFRANE_BEATEN
  Belfrane: Dong. I do apologise, that was a lower one.

talk CONVO_POST_ASK
  Belfrane: The post has come. I can't fetch it: with every step I ring, and then I have to come back and ask what I want.
  Belfrane happy: Would you be so kind? The parcel is nobody's, so do keep it.
  gives FetchThePost

side 410 OneToOpen: Something to Tear
  line: Buy a figure of level 7 or more, and bring it in its box to Prismond, next to the big teapot.
  buy 1 level 7
  for prismond
  hint shop Porcelaine
  pays 1300 coins
  auto

talk CONVO_PRISMOND_HELLO
  Prismond: I own six hundred boxes. I've always thought of them as the collection.
talk CONVO_PRISMOND_BEATEN
  Prismond surprised: It fell over, and I laughed. Am I ill?

talk CONVO_TEAR_ASK
  Prismond: I've opened all six hundred. There were people in there!
  Hero: And now?
  Prismond sad: Now my hands keep tearing the curtains. Bring me one more box, I beg you, and don't open it on the way.
  gives OneToOpen

side 411 Manoeuvres: Manoeuvres
  auto
  line: Beat townsfolk of Solandria, so that the general's army sees how it's done: {0} to go.
  beat 3 tagged Townsfolk
  hint talk CONVO_ARMY_HINT
  pays 6 tokens
  closing CONVO_ARMY_MARCHES

talk CONVO_ARMY_ASK
  Evertane: I have opened my army. Twelve men, all lying down.
  Hero: What did they say?
  Evertane: They asked what an army does. Would you show them? Beat three townsfolk, politely.
  gives Manoeuvres

talk CONVO_ARMY_HINT
  Hero: Whoever has a speech bubble on the map is good for a chat, and for a fight.

talk CONVO_ARMY_MARCHES
  Evertane surprised: They've watched it all, and voted. They want to be a choir.

side 412 GuestOfHonour: The Guest of Honour
  line: Do a favour each for Saucerel, Zephrin and Belfrane: {0} to go.
  finish TeaForSix, HushMoney, FetchThePost
  hint talk CONVO_HONOUR_HINT
  pays 250 coins, 1 gold egg
  closing CONVO_HONOUR_GIVEN
  auto

talk CONVO_HONOUR_ASK
  Pearlane: There is one chair on this shelf for a guest of honour. Nobody has ever sat on it.
  Pearlane: Be of service to Saucerel, Zephrin and Belfrane. If you already have been, do sit.
  gives GuestOfHonour

talk CONVO_HONOUR_HINT
  Hero: The saucer, the feather duster and the bell. On the map, whoever wants something has a "!".

talk CONVO_HONOUR_GIVEN
  Hero happy: It's very soft!
  Pearlane: Is it? ...Would you move over a little?

talk CONVO_PEARLANE_LATER
  Pearlane: I touched a doorknob yesterday. It was round! I had always assumed that it was only painted that way.
