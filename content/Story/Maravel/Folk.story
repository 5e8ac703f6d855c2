# Small talk: what the people whom no mission needs say when asked, and when they have been beaten.

talk CONVO_DOVREL_HELLO
  Dovrel happy: Hold on, I'm not ready. There: that's my good side.
talk CONVO_DOVREL_BEATEN
  Dovrel sad: Did I at least look good going down?

talk CONVO_PELMOT_HELLO
  Pelmot happy: HELLO! THIS IS MY INDOOR VOICE!
talk CONVO_PELMOT_BEATEN
  Pelmot sad: I WOULD LIKE A MOMENT OF SILENCE!

talk CONVO_TARNEX_HELLO
  Tarnex: It's not a costume. We have an arrangement.
talk CONVO_TARNEX_BEATEN
  Tarnex sad: I'm fine. But don't look at the shark, he's a bad loser.

talk CONVO_VESSIN_HELLO
  Vessin: If you know anybody who has lost a ghost, it answers to nothing.
talk CONVO_VESSIN_BEATEN
  Vessin cross: The ghost was telling you my moves. I saw it.

talk CONVO_KOLVIRA_HELLO
  Kolvira happy: I have never lost a battle. Several have been postponed.
talk CONVO_KOLVIRA_BEATEN
  Kolvira cross: We'll call that one postponed.

talk CONVO_ZIZZET_HELLO
  Zizzet happy: I rubbed myself on the carpet all morning. Shake hands?
talk CONVO_ZIZZET_BEATEN
  Zizzet sad: Back to the carpet.

talk CONVO_GUMLO_HELLO
  Gumlo: I like this spot. Which is lucky, as I'm stuck to it.
talk CONVO_GUMLO_BEATEN
  Gumlo sad: I'd storm off if I could.

talk CONVO_ROKKA_HELLO
  Rokka cross: I sat still for three weeks once. They put me in a rockery.
talk CONVO_ROKKA_BEATEN
  Rokka: I am devastated. You'll see it on my face by spring.

talk CONVO_OCELLAN_HELLO
  Ocellan happy: I'm your biggest fan! Who are you?
talk CONVO_OCELLAN_BEATEN
  Ocellan happy: Beaten by you in person! I'll never wash these figures again.

talk CONVO_MARINEL_HELLO
  Marinel happy: I've sailed the whole basin, from the hot tap to the cold.
talk CONVO_MARINEL_BEATEN
  Marinel sad: Sunk. Somebody pull the plug, I can't watch.

talk CONVO_YULNIK_HELLO
  Yulnik sad: I came to the beach for the snow. I was misinformed.
talk CONVO_YULNIK_BEATEN
  Yulnik surprised: That shook me up. Oh, look, it's snowing!

talk CONVO_BRIXA_HELLO
  Brixa cross: I wait on the floor in the dark. Sooner or later, somebody is barefoot.
talk CONVO_BRIXA_BEATEN
  Brixa sad: You were wearing shoes. That's cheating.

talk CONVO_CACKREL_HELLO
  Cackrel happy: I'm practising my evil laugh. So far it's mostly a cough.
talk CONVO_CACKREL_BEATEN
  Cackrel sad: Mwa. Ha.

talk CONVO_ZULANI_HELLO
  Zulani: In another universe we've already fought, and you were very nice about it.
talk CONVO_ZULANI_BEATEN
  Zulani cross: Wrong universe.

talk CONVO_MALGRATH_HELLO
  Malgrath cross: Tremble before the Lord of Darkness! Mind the jumper, my mother knitted it.
talk CONVO_MALGRATH_BEATEN
  Malgrath sad: You've pulled a thread. I shall be undone by Thursday.

talk CONVO_VELOCARO_HELLO
  Velocaro happy: They say this cab has a second gear. I don't listen to rumours.

talk CONVO_HOBBLETON_HELLO
  Hobbleton happy: I declare this conversation open!
talk CONVO_HOBBLETON_DESK
  immediate
  Hobbleton happy: Come in! I'm working late. I've opened six letters and a jar.
  Hero: What did the letters say?
  Hobbleton: Oh, reading is another department.
talk CONVO_HOBBLETON_BEATEN
  Hobbleton happy: I declare my defeat open! There will be sandwiches.

talk CONVO_GLITZMO_HELLO
  Glitzmo happy: Don't look at the price tags. Come closer, you can ignore them much better from here.
talk CONVO_GLITZMO_BEATEN
  Glitzmo surprised: But mine cost more!

talk CONVO_SPROCKO_HELLO
  Sprocko: I wind up every car in town. By the time I've done the last, it's the first one's turn.
  Sprocko happy: I wind the wheel on the cardboard fort, too. Knock there once you've travelled, with a team of about level 10.
talk CONVO_SPROCKO_BEATEN
  Sprocko sad: I've run down. Give me a minute.

talk CONVO_TWINKALA_HELLO
  Twinkala happy: I'm on my way to the shop. Two steps forward, two steps back, and twirl!
talk CONVO_TWINKALA_BEATEN
  Twinkala happy: You've made me lose count! Now I have to start again at my front door.

talk CONVO_FENNICK_HELLO
  Fennick: Light crumbs today, turning to jam. I can feel it in my umbrella.
talk CONVO_FENNICK_BEATEN
  Fennick sad: I forecast a sixty per cent chance of that.

talk CONVO_GADWELL_HELLO
  Gadwell happy: Back home on the hall carpet, everything's beige. Could you stand in front of that colour, for a photo?
talk CONVO_GADWELL_BEATEN
  Gadwell happy: Thrashed by a real local! It wasn't even in the brochure.

talk CONVO_GLUMSBY_HELLO
  Glumsby sad: Do you hear that? That's the vacuum cleaner not coming yet.
talk CONVO_GLUMSBY_BEATEN
  Glumsby happy: Just as I expected. What a relief.

talk CONVO_YAWNSENTRY_HELLO
  Yawnsentry surprised: Halt! Who goes... five more minutes.
talk CONVO_YAWNSENTRY_DESK
  immediate
  Yawnsentry: The mayor? Once he's wound up, he goes round opening things until dark.
  Hero: And you sleep inside an alarm clock?
  Yawnsentry happy: It's the only place where I can be sure that nobody winds it.
talk CONVO_YAWNSENTRY_BEATEN
  Yawnsentry: I dreamt that I lost a battle.

talk CONVO_ILLUNA_HELLO
  Illuna happy: I've discovered a new star. It came unstuck and hit me on the head.
talk CONVO_ILLUNA_BEATEN
  Illuna sad: It was written in the stars. I had them upside down.

talk CONVO_SLOUCHKO_HELLO
  Slouchko cross: They're not toys, they're collectibles. You wouldn't understand.
talk CONVO_SLOUCHKO_BEATEN
  Slouchko sad: Great. Now they count as used.

talk CONVO_THORNELLA_HELLO
  Thornella happy: I water the plastic flowers every night. I haven't lost one yet.
talk CONVO_THORNELLA_BEATEN
  Thornella cross: Mind the flower beds on your lap of honour.

talk CONVO_DOCKERTY_HELLO
  Dockerty happy: I once caught the plug. The whole sea went to look for it.
talk CONVO_DOCKERTY_BEATEN
  Dockerty sad: A very small defeat. I'll throw it back.
