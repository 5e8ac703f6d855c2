# Favours among the potted plants of Brelmont, and up on the mobile.

side 404 GnomeBait: Nothing Is Biting
  line: Bring Omegrin bait: pick up the hot dogs in Brelmont. {0} to go.
  gather 3 HotDog
  hint at HotDogByPot
  pays 250 coins, Spring Heels
  closing CONVO_GNOME_BITE

talk CONVO_OMEGRIN_HELLO
  Omegrin happy: I'm furious. The smile is glazed on.
talk CONVO_OMEGRIN_BEATEN
  Omegrin happy: This is the worst day of my life.

talk CONVO_GNOME_ASK
  Omegrin happy: Thirty years of fishing in this flowerpot, and not one bite. I could scream.
  Hero: You look so cheerful!
  Omegrin happy: That's what the fish say. Bring me three hot dogs, the maggots only laugh at me.
  gives GnomeBait

talk CONVO_GNOME_BITE
  Omegrin happy: A bite! A bite! ...I've caught the other end of my own line.
  Hero happy: Now you can smile!
  Omegrin happy: I am. This is the first time that I mean it.

side 405 BedtimeReading: Don't Look Yet
  line: In your tower's library, read pages about figures that you own, to tell Lepidor: {0} to go.
  city Any
  read 3
  hint talk CONVO_COCOON_HINT
  pays 4 tokens
  closing CONVO_COCOON_STORY

talk CONVO_LEPIDOR_HELLO
  Lepidor: Don't look yet. I'm going to be beautiful.
talk CONVO_LEPIDOR_BEATEN
  Lepidor: I'll fight properly once I have arms.

talk CONVO_COCOON_ASK
  Lepidor cross: Don't look! It's a very delicate moment.
  Hero: How long have you been in there?
  Lepidor: Two springs. I can't drop off. Would you read three pages in your library, and tell me what's in them?
  gives BedtimeReading

talk CONVO_COCOON_HINT
  Hero: The library is in my tower. Three pages, with my own figures in them.

talk CONVO_COCOON_STORY
  Hero: "...and that is why it has a stripe."
  Lepidor happy: How lovely. Now turn round, and come back tomor... zzz.

talk CONVO_LEPIDOR_OUT
  Lepidor happy: You may look! What do you think?
  Hero surprised: You've put on wings. Over your pyjamas.
  Lepidor happy: They were in the wardrobe all along! Two springs, and nobody said so.
talk CONVO_LEPIDOR_FLUTTERS
  Lepidor: The wings are new. They kept clapping for you.

side 407 CentreOfAll: The Middle of Everything
  line: Ask people in Solandria who is in the middle of the universe: {0} to go.
  ask 3: The middle?
  answers CONVO_CENTRE_ME, CONVO_CENTRE_MOTHER, CONVO_CENTRE_PIE, CONVO_CENTRE_BISCUITS, CONVO_CENTRE_TRAY, CONVO_CENTRE_BIRTHDAY
  hint talk CONVO_CENTRE_HINT
  pays 300 coins, rare repaint
  closing CONVO_CENTRE_FOUND

talk CONVO_QUARKEL_HELLO
  Quarkel: Everything revolves around me. I've been standing here for years, and it always works out.
talk CONVO_QUARKEL_BEATEN
  Quarkel cross: You went round me the wrong way!

talk CONVO_CENTRE_ASK
  Quarkel: I've proved that I am the middle of the universe. Now I need three witnesses.
  Hero: What if they say somebody else?
  Quarkel happy: Then you've asked people at the edge.
  gives CentreOfAll

talk CONVO_CENTRE_HINT
  Hero: Anybody in the streets of Solandria will know. I walk up, and choose "The middle?".

talk CONVO_CENTRE_ME
  Them: I am. But I don't like to make a fuss about it.

talk CONVO_CENTRE_MOTHER
  Them: My mother. Ask anybody in the family, she'll tell you.

talk CONVO_CENTRE_PIE
  Them: In the middle? The jam, I hope.

talk CONVO_CENTRE_BISCUITS
  Them: Whoever is holding the biscuits.

talk CONVO_CENTRE_TRAY
  Them: At four o'clock, the tea tray. You should see everybody revolve.

talk CONVO_CENTRE_BIRTHDAY
  Them: On my birthday it was me. Today it's somebody else's turn.

talk CONVO_CENTRE_FOUND
  Quarkel surprised: Three witnesses, and not one for me?
  Quarkel happy: Then it must be a very large middle. There's room for all of us.

side 408 PerfectTen: Nine Point Nine
  auto
  line: Win two battles in Solandria, with two figures of level 9 or more in your team: {0} to go.
  win 2
  party 2 level 9
  hint talk CONVO_MARKS_HINT
  pays 300 coins, figure Kneado level 9
  closing CONVO_MARKS_GIVEN

talk CONVO_MARKS_ASK
  Pinnara: I've never given a ten. I've been saving it.
  Hero: What would one have to do for it?
  Pinnara: Win two battles up here, with at least two figures of level 9 in the team. And point your toes.
  gives PerfectTen

talk CONVO_MARKS_HINT
  Hero: Anybody in Solandria who fights will do. Two of my three must be of level 9 or more.

talk CONVO_MARKS_GIVEN
  Pinnara: Nine point nine.
  Hero: What was wrong?
  Pinnara happy: Nothing. If I gave it away today, I'd have nothing to look forward to.

side 409 WellAccessorised: Well Accessorised
  auto
  line: Use an accessory three times in battle: {0} to go.
  city Any
  use 3 accessories
  hint talk CONVO_STYLE_HINT
  pays 300 coins, repaint
  closing CONVO_STYLE_SEEN

talk CONVO_STYLE_ASK
  Curvello: I've watched your figures fight. Brave, yes. But so underdressed!
  Curvello happy: Use an accessory, three times. This season, nobody leaves the box without one.
  gives WellAccessorised

talk CONVO_STYLE_HINT
  Hero: I choose an accessory beside the console, before the fight. When its battery is full, I click it and look surprised.

talk CONVO_STYLE_SEEN
  Curvello happy: Magnificent! Half the shelf fainted, and the other half asked where you got it.

talk CONVO_VERDONEX_HELLO
  Verdonex happy: All my figures are home-grown. I planted a spare head in March.

side 226 Shining: In Full Bloom
  line: Feed Wubbet until a figure gains a star. Doubles count most.
  city Any
  deliver EnhanceFig
  hint talk CONVO_SHINING_HINT
  pays 8 tokens
  closing CONVO_SHINING_DONE

talk CONVO_SHINING_ASK
  Verdonex: I've tried compost, I've tried singing. My figures just won't shine.
  Verdonex happy: I hear you keep a Wubbet. Feed it until something gleams, and tell me what you did.
  gives Shining

talk CONVO_SHINING_HINT
  Hero: The Wubbet lives in my tower. I open a figure of level 5 in the toybox, and choose to enhance it.

talk CONVO_SHINING_DONE
  Hero: You let it burp on them.
  Verdonex sad: I think I'll keep on with the singing.
