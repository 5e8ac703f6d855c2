# Act 2 under the bed. It can come before the good shelf or after it, so nobody here knows of that. The trail is the masked man's tape; what
# it proves about Mr. Tobbin (his manners, his wish to be asked, his rosettes) the hero gets wrong each time.

story 98 NobodyIsLost: Nobody Is Lost Here
  line: Ask Duskara about the masked man's tape. She has a lantern, and stands by the big slipper.
  tell
  hint duskara
  pays 350 coins
  next SingleSocks

talk CONVO_DUSKARA_WELCOME
  immediate
  Duskara happy: Welcome to Duskeron, dear! Were you lost, or dropped?
  [Dovrel] Hero happy: Neither. I made an entrance. Nobody could see it.
  [Pelmot] Hero happy: NEITHER! OH, SOMEBODY HERE TALKS LIKE ME!
  [Tarnex] Hero: Neither. The shark wanted to see the deep end.
  [Vessin] Hero happy: Neither. I heard it was gloomy, and came at once.
  [Kolvira] Hero cross: Neither. I fell on purpose.
  Duskara: That's what they all say. I'll put you down as "dropped".
  Hero cross: I'm after a man in a mask. His tape comes from under this bed.
  Duskara sad: So it was him! Last night somebody taped our single socks together, in pairs.
  Hero: Isn't that rather kind?
  Duskara cross: With strangers! They've torn loose and run off. Bring me five, and ask them who it was.
  completes NobodyIsLost

story 95 SingleSocks: Single Socks Seek
  line: Pick up the single socks that glint in Duskeron, round the slipper: {0} to go.
  find 5 Odd Sock
  hint at SockBySlipper
  pays figure Scribbold level 8
  closing CONVO_SOCKS_FOUND
  next DustHasTeeth

talk CONVO_DUSKARA_ATHOME
  immediate
  Duskara happy: I have one sock, one slipper and one rule: nobody goes to sleep cross.
talk CONVO_DUSKARA_SOCKS
  immediate
  Duskara: Look under things, dear. That's where we'd all go.

talk CONVO_SOCKS_FOUND
  Stinkle happy: All five, and still single! I find them company too, but with coffee, not with tape.
  Hero: So what does the masked man look like?
  Stinkle: They're socks, darling. They noticed his ankles.
  Stinkle: Polished shoes. And he said "so sorry" to each of them.
  Hero cross: A monster with manners! Where did he go?
  Stinkle sad: Into the dust, at the western hem. Nobody follows there: the dust has teeth.

story 96 DustHasTeeth: The Dust Has Teeth
  line: Beat Snapwick and Sanguel, who lurk at the western hem of Duskeron.
  beat snapwick
  beat sanguel
  hint snapwick
  pays figure Gnashmaw level 9
  closing CONVO_DUST_TALKS
  next UnfitForPlay

talk CONVO_SNAPWICK_LURKS
  Snapwick: I'm lurking. Could you come round again, and be startled?
talk CONVO_SNAPWICK_GROWL
  Snapwick cross: Grrr! Turn back! I bite!
  Hero: You're a clothes peg.
  Snapwick sad: All right, I hold on. But I hold on like anything.

talk CONVO_SANGUEL_LURKS
  Sanguel: Would you happen to have a straw on you? No particular reason.
talk CONVO_SANGUEL_THIRST
  Sanguel: Good evening. I have come for your juice.
  Hero: I haven't got any juice.
  Sanguel sad: Two hundred years I've been at this, and nobody ever brings juice.

talk CONVO_DUST_TALKS
  Snapwick sad: We aren't bad. We just bite the tape into strips, for a lawyer.
  Sanguel: It tastes of birthdays that are over.
  Hero surprised: What does a lawyer want with sticky tape?
  Snapwick: Ask him, at his law office. But cover up that scratch first, he's very strict about scratches.

# What they say once they have nothing to hide.

talk CONVO_STINKLE_HELLO
  Stinkle happy: I find company for single socks. So far I've had nine coffees and one scarf.

talk CONVO_STINKLE_BEATEN
  Stinkle happy: Flattened by somebody I hardly know! That's how all the best pairs begin.

talk CONVO_SNAPWICK_HELLO
  Snapwick: I used to hang out washing. You should see the view from up there, if you can bear to let go of it.
talk CONVO_SNAPWICK_BEATEN
  Snapwick sad: I let go. I never let go.

talk CONVO_SANGUEL_HELLO
  Sanguel: I only drink tomato. The cloak hides the stains.
talk CONVO_SANGUEL_BEATEN
  Sanguel sad: I shall go and lie down. I do it with my arms crossed, it impresses people.
