# The end. All three clues come home: the sneeze, the moustache, and the score of a battle that only two people saw.

# This mission pays nothing. The last round of the tournament does, so that no reward comes between the talk and the unmasking.
story 37 MintCondition: Mint. For Ever.
  line: Go through the hole in the wall, board Grevane's ship, and win the last tournament.
  tournament Data/Tournaments/FinalTournament
  hint clerkatron
  closing CONVO_GAMEEND
  next Unmasked

talk CONVO_CLERKATRON_HELLO
  Clerkatron: Mr. Grevane sees visitors at the top of the ladder. Figures below level 20 may be handed in now, to save time.

talk CONVO_CLERKATRON_PLAYS
  Clerkatron: Mr. Tobbin is playing Mr. Grevane today. Kindly look frightened.

talk CONVO_GAMEEND
  Grevane: That was the last cup. There isn't another one in the cupboard.
  Hero: How do you know what's in Mr. Tobbin's cupboard? You sneeze like him, too.
  Grevane surprised: Lots of people sneeze like that.
  Hero: No. I asked.
  Hero: And Popsley lost three to one. Only Grevane saw that, but Mr. Tobbin knew it.
  Grevane sad: He played so nicely.
  # The street's music ends here: see FigwickMeetings.xml.
  start Unmasked
  Hero surprised: ...Mr. Tobbin?
  Grevane sad: It does get very warm in here.\nAh... ah...
  completes Unmasked

# The talk above both gives and completes this mission, since only a talk can take the mask off.
story 39 Unmasked: Behind the Mask
  line: Hear out the masked man, by his ship.
  tell
  hint clerkatron
  quiet
  animation RevealGrevane
  next AskHim

talk CONVO_VELTRANE_AFTERTOURNEY2 in Conversations
  Hero surprised: Bless you. ...So it wasn't a hedgehog.
  MrTobbin sad: Thank you. Forty years I've handed out the prizes. Then everybody goes home to play, and I sweep up.
  MrTobbin sad: Toys get worn, and people get big. And one day nobody comes any more.
  MrTobbin sad: So I thought: if nothing is ever opened, nothing is ever over.
  Hero sad: But then nothing ever begins.
  MrTobbin sad: No. It was very quiet on the ship.
  [Dovrel] Hero sad: You aren't in one of my photographs. Why did you never join in?
  [Pelmot] Hero sad: WHY DIDN'T YOU SHOUT? I ALWAYS SHOUT!
  [Tarnex] Hero sad: The shark always liked you best. Why didn't you just play with us?
  [Vessin] Hero sad: You had a mask. I have hair. Why didn't you just knock?
  [Kolvira] Hero sad: I'd even have lost to you. Why didn't you just play?
  MrTobbin sad: Well... one waits to be asked.
  # The title comes down now, and this isn't the end.
  Hero happy: Then don't go away. This isn't over: I only have to think how to ask.
  Hero happy: First comes the title: it always turns up at the best moment.
  Hero happy: Behind PLAY! I'll have thought of something.

# The three of the very first battle come home.
story 129 AskHim: Ask Him
  line: Mr. Tobbin is still standing by the ship. Ask him whether he'd like to play.
  beat mrtobbin
  hint mrtobbin
  pays blind Jestrina level 20, blind Scarabel level 20, blind Pembry level 20
  closing CONVO_TOBBIN_PLAYED
  last

talk CONVO_TOBBIN_ASKED
  immediate
  # The player has it already, but nobody can leave a talk that gives a mission.
  gives AskHim
  [Dovrel] Hero: I had a pose for this. Never mind.
  [Pelmot] Hero: This one isn't for the whole street.
  [Tarnex] Hero: The shark has pushed me forward. He's shy.
  [Vessin] Hero: The ghost is holding its breath. It hasn't got any.
  [Kolvira] Hero: I might lose this one. I'm asking all the same.
  Hero: Mr. Tobbin, would you like to play?
  [Pelmot] MrTobbin surprised: That's the loudest thing anybody ever said to me.
  MrTobbin surprised: Me? But who would hold the coats?
  Hero: We'll put them on the floor.
  sound Audio/SFX/sfx_coats_flump
  MrTobbin surprised: On the floor... I do have a figure. He's still in his box, from when I was little.
  MrTobbin: Would you let him out? I've only ever closed boxes.
  unbox 80s Tarnex level 20
  MrTobbin surprised: He used to be bigger. Or I used to be smaller.
  [Tarnex] Hero surprised: The shark says "Grandpa".
  Hero: He'll get a scratch.
  MrTobbin happy: Yes. I'd like that very much.
  then battle

# For whoever comes back, be it after a defeat or without a fight.
talk CONVO_TOBBIN_WAITS
  immediate
  # The player has it already, but nobody can leave a talk that gives a mission.
  gives AskHim
  MrTobbin surprised: You've come back! I haven't put him away.
  Hero happy: Then let's play.
  MrTobbin happy: Yes, let's! I've waited forty years. I can't wait a minute more.
  then battle

talk CONVO_TOBBIN_PLAYED
  MrTobbin happy: I've lost! Did you see how I lost?
  Hero happy: You were wonderful. And look, there's his first scratch!
  MrTobbin: So there is. I shall always know which day that was.
  Popsley happy: I came by whale, that isn't a road! We've opened all the boxes but three.
  Popsley: Those are yours. I told them that you were coming.

# The last evening, which is a film: see LastEvening.

talk CONVO_SHIP_AT_PLAY in Conversations
  [Dovrel Tarnex Vessin Kolvira] Pelmot happy: JESTRINA SAYS THAT SHE COULD HEAR ME THE WHOLE TIME!
  [Pelmot Tarnex Vessin Kolvira] Dovrel happy to happy: Nobody's looking at me. It's rather restful.
  [Dovrel Pelmot Vessin Kolvira] Tarnex happy to happy: The shark lets Captain Crumb steer. He never lets me.
  [Dovrel Pelmot Tarnex Kolvira] Vessin happy to happy: I'm smiling. Don't tell the ghost.
  [Dovrel Pelmot Tarnex Vessin] Kolvira happy to happy: Mr. Tobbin beat me! Is losing always this nice?
  Popsley happy to happy: They're all asking if they can join in.
  Hero surprised: But every one of them has a bedtime. It was an hour ago.

talk CONVO_FIVE_MORE in Conversations
  untinted
  MrTobbin: Five more minutes?
  [Dovrel] Hero happy: Five more minutes. They haven't seen my other side.
  [Pelmot] Hero happy: FIVE MORE MINUTES!
  [Tarnex] Hero happy: Five more minutes. Sharks count slowly.
  [Vessin] Hero happy: Five more minutes. The ghost never sleeps, and it's only a little pale.
  [Kolvira] Hero happy: Five more minutes. Bedtime has been postponed.

# Ever after.

talk CONVO_TOBBIN_AGAIN
  immediate
  MrTobbin happy: Is it my turn? I've brought my new bucket, in case we go to the beach.
  then battle
talk CONVO_TOBBIN_TOMORROW
  immediate
  MrTobbin happy: Same time tomorrow? I'll bring the floor.
  achievement PV2_FIVEMOREMINUTES

# The morning after the last evening gives it.
side 230 WhoseTurn: Whose Turn Is It?
  line: Mr. Tobbin is waiting by the big drum, and he isn't holding a single coat. Play with him.
  beat mrtobbin
  hint mrtobbin
  pays 300 coins
  closing CONVO_TOBBIN_TOMORROW
  auto

talk CONVO_POPSLEY_CROSSES
  Popsley happy: I'm allowed to cross the road now! Mr. Tobbin holds my hand.
  Popsley: Captain Crumb has seven scratches. He shows them to everybody who sits still.

talk CONVO_CONSTABEL_CLOSED
  Constabel happy: The case is closed. I've arrested the mask, and let the shoe go.

talk CONVO_NAGGINS_KNEW
  Naggins happy: I always knew that it was a moustache, dear. I only said hedgehog to see who was listening.

talk CONVO_HOARDWIN_HAPPY
  Hoardwin happy: Everybody has opened everything! There are empty boxes all over town!
  Hoardwin sad: Excuse me. It's the happiest day of my life.

talk CONVO_SOYVELLI_COAT
  Soyvelli: This isn't my coat. There were two beans in the pocket.
  Soyvelli happy: So it is my coat now.

talk CONVO_DEALWICK_COATS
  Dealwick: Forty coats, one careless owner. Somebody put them on the floor, and now nobody knows whose is whose.
  Dealwick happy: I have never seen so many people hug by mistake.

news 20 MaskHeld: Mask arrested
  text: "It lay on the floor and refused to speak," say police. Forty coats are still looking for their owners.
  after AskHim
  days 1
  clock 120
  lasts 30

mail 7 Letter: In very large letters
  text: DEAR TOYS,\n\nI LEFT YOU ALL IN A ROW, AND NOW YOU ARE NOT IN A ROW.\n\nWAS IT FUN?\n\nI AM SEVEN NOW, BUT I AM STILL COMING.\n\nP.S. SORRY ABOUT THE CRUMBS.
  signed: ME
  after AskHim
  days 1
