# What people say when they are met, before anything else: by day and by night, in passing, and whom they won't fight.

# Until the player has two figures, nobody has more to say than this, and nobody fights.
talk CONVO_MRTOBBIN_WAVE
  immediate
  MrTobbin happy: Lovely day for... ah... no, it's gone.
talk CONVO_POPSLEY_WAVE
  immediate
  Popsley: I'm not sulking. I'm sitting.
talk CONVO_CONSTABEL_WAVE
  immediate
  Constabel: Move along! But wave first.
talk CONVO_NAGGINS_WAVE
  immediate
  Naggins: Stand up straight when you wave, dear.
talk CONVO_DEALWICK_WAVE
  immediate
  Dealwick: Psst! Nothing. Just psst.
talk CONVO_HOARDWIN_WAVE
  immediate
  Hoardwin cross: Look, but don't breathe on anything!
talk CONVO_SOYVELLI_WAVE
  immediate
  Soyvelli happy: Can't wave, I'm holding a noodle!
talk CONVO_ODDBARKER_WAVE
  immediate
  Oddbarker happy: Mind the puppy. It needs winding up.
talk CONVO_PRESSLYN_WAVE
  immediate
  Presslyn happy: You waved! Can I quote you?
talk CONVO_KEYHOLT_WAVE
  immediate
  Keyholt: Dropped anything? No? Pity.
talk CONVO_PITABELLO_WAVE
  immediate
  Pitabello happy: Don't lean on the sky, it's wet!
talk CONVO_BLINKETT_WAVE
  immediate
  Blinkett happy: Hurry! I'll tell you why later!
talk CONVO_VELOCARO_WAVE
  immediate
  Velocaro happy: I'd hoot, but it scares the cab.
talk CONVO_VESSIN_WAVE
  immediate
  Vessin: The ghost waved first.
talk CONVO_ZIZZET_WAVE
  immediate
  Zizzet happy: Bzzt! That was hello.
talk CONVO_GUMLO_WAVE
  immediate
  Gumlo happy: I'd come over, but my feet are staying.
talk CONVO_ROKKA_WAVE
  immediate
  Rokka: I am waving. Give it time.
talk CONVO_OCELLAN_WAVE
  immediate
  Ocellan surprised: They looked at me! At ME!
talk CONVO_CACKREL_WAVE
  immediate
  Cackrel happy: Mwa-ha... hello.
talk CONVO_KOLVIRA_WAVE
  immediate
  Kolvira happy: I waved first. I win.
talk CONVO_HOBBLETON_WAVE
  immediate
  Hobbleton happy: I declare this wave open!
talk CONVO_TWINKALA_WAVE
  immediate
  Twinkala happy: Hello, two, three, and twirl!
talk CONVO_SPROCKO_WAVE
  immediate
  Sprocko: Can't wave. If I let go, it leaves.
talk CONVO_FENNICK_WAVE
  immediate
  Fennick happy: Mild, with some waving from the east.
talk CONVO_GADWELL_WAVE
  immediate
  Gadwell happy: A real local! Could you wave again?

talk CONVO_CONSTABEL_MORNING
  Constabel: Halt! Good morning.

talk CONVO_CONSTABEL_EVENING
  Constabel: Halt! Oh, it's you. I was arresting the dark.

talk CONVO_CONSTABEL_OFF_DUTY
  Constabel happy: Halt! Sorry, it's a habit.

talk CONVO_KEYHOLT_MORNING
  Keyholt: Good morning. Whose is that coat? Never mind, it's mine now.

talk CONVO_KEYHOLT_EVENING
  Keyholt happy: Good evening. My best hours: nobody sees what they've put down.

talk CONVO_PLUSSO_SHOWS_IN
  Plusso happy: With my new chip, I can serve people again.
  Hero: I'd like to see the machine.
  Plusso: Please insert yourself.
  shop Vendrosh

talk CONVO_PITABELLO_DARK
  Pitabello cross: Hey! Who's switched the colours off?
  Hero: It's night, Pitabello.
  Pitabello surprised: Then who am I painting?

talk CONVO_SOYVELLI_WISHES
  Soyvelli happy: People throw coins into my soup, and make a wish.
  Soyvelli: I've rinsed these for you. They still smell of luck, and of onion.
  trigger SoupCoinsGiven
  reward 80 coins

talk CONVO_BARKWELL_AGAIN
  immediate
  Barkwell happy: Again? Are we doing it again? Say "again"!
  Hero: The whole cup?
  Barkwell happy: From the first round! Race you to the drum!
  then tournament Data/Tournaments/PetShopCup

talk CONVO_GUMLO_CALLS
  Gumlo happy: You there! Could you pull my left foot?
  Hero surprised: I'm pulling. It's pulling back!
  Gumlo happy: Thanks! We both needed the stretch.

talk CONVO_ICECREAM_DAY
  Hero happy: Today's flavour is sponge.
  Hero surprised: It's very light. And it squeaks.

talk CONVO_CELL_SERVED
  Turnstilo: Time's up! Two seconds, for reckless unboxing.
  Hero sad: It felt longer.
  Turnstilo: Everybody says that. It's the smell of sardines.

talk CONVO_BRIXA_PICKY
  Brixa cross: Bring three figures from the 80s. In those days people went barefoot.

talk CONVO_ZULANI_PICKY
  Zulani: In another universe you've brought a Brixa figure, and we're playing already. Try it in this one.

talk CONVO_MALGRATH_PICKY
  Malgrath cross: I battle armies of darkness! One villain, one veteran of level 15, and one shiny figure!
  Malgrath sad: And you've brought your friends. That must be nice.

talk CONVO_SURFREX_SLIDE
  Surfrex happy: I saw you on the slide! It ends in water. Somebody should put up a sign.
