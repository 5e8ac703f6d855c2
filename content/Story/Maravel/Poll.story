side 206 Poll: Public Opinion
  line: Ask people in Figwick what they think of the ceiling: {0} to go.
  ask 3: Ceiling?
  answers CONVO_POLL_FOR, CONVO_POLL_AGAINST, CONVO_POLL_UNSURE, CONVO_POLL_CURTAINS, CONVO_POLL_LAMP, CONVO_POLL_CRACK
  hint talk CONVO_POLL_HINT
  pays 90 coins, repaint
  auto

talk CONVO_POLL_ASK
  Presslyn: I'm running a poll: is the ceiling doing a good job? Ask three people.
  Presslyn happy: No hurry. I printed the result yesterday.
  gives Poll

talk CONVO_POLL_HINT
  Hero: Anybody in the street has an opinion. I walk up, and choose "Ceiling?".

talk CONVO_POLL_FOR
  Them: I've always looked up to it.

talk CONVO_POLL_AGAINST
  Them: It's out of touch. When did it last come down here?

talk CONVO_POLL_UNSURE
  Them: There's a ceiling? I thought that was just the weather.

talk CONVO_POLL_CURTAINS
  Them: It has never once fallen on me. You can't say that of the curtains.

talk CONVO_POLL_LAMP
  Them: Ask the lamp. They're very attached.

talk CONVO_POLL_CRACK
  Them: Is this about the crack? I never said a word about the crack.
