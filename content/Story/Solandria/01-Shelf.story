# Act 2 on the good shelf. It can come before Duskeron or after it, so nobody here knows of that. The trail is the masked man's boxes, which
# lead to Mr. Tobbin's own cupboard, and the hero to the wrong conclusion.

story 105 PleaseDontTouch: Please Don't Touch
  line: Ask Pearlane about the masked man's boxes. She wears a tiara, and guards the glass case.
  tell
  hint pearlane
  pays 350 coins
  next TheScandal

talk CONVO_PEARLANE_WELCOME
  immediate
  Pearlane: Welcome to the Good Shelf. Visitors are asked not to touch the floor.
  Hero surprised: How am I supposed to walk?
  Pearlane: With regret.
  [Dovrel] Hero happy: I have a walk for that. It's mostly chin.
  [Pelmot] Hero sad: SORRY, FLOOR!
  [Tarnex] Hero: The shark never touches floors. He's very well brought up.
  [Vessin] Hero cross: The ghost isn't touching it. Now it's showing off.
  [Kolvira] Hero cross: I never regret anything. I'll hop.
  Hero cross: A man in a mask seals toys into boxes. They come from here.
  Pearlane happy: They arrive here! Forty years of boxes, and not one has ever been opened.
  Hero: So what's in them?
  Pearlane surprised: In them?
  completes PleaseDontTouch

story 106 TheScandal: The Scandal
  line: Open one of the boxes by the glass case in Solandria.
  investigate
  hint at UnopenedBox
  pays figure Mirrick level 8
  closing CONVO_SCANDAL_SPREADS
  next TheFashion

talk CONVO_PEARLANE_CASE
  Pearlane: There they stand. Do look at them, but not all at once.

talk CONVO_BOX_OPENED
  Hero: It says "Pull here". Has nobody ever pulled there?
  Hero happy: Rrrrip!
  Belfrane surprised: Ding! I do beg your pardon. That has never happened to me before.
  Hero happy: Look, there's a toy in it!
  Prismond surprised: In a toy box? Who would do such a thing?
  Pearlane sad: Take it away, before anybody sees that it's smiling.
  completes TheScandal

talk CONVO_SCANDAL_SPREADS
  Curvello surprised: You! You tore the lid! The whole shelf is whispering.
  Hero sad: I only wanted to see what was inside.
  Curvello: But is it a scandal, or is it a fashion? I dress these people, I need to know by four o'clock.

story 107 TheFashion: The Fashion
  line: Ask people in Solandria whether they have opened a box, too: {0} to go.
  ask 4: Opened it?
  answers CONVO_OPENED_CORNER, CONVO_OPENED_ALL, CONVO_OPENED_NESTED, CONVO_OPENED_FEET, CONVO_OPENED_RIBBON, CONVO_OPENED_BY_ITSELF, CONVO_OPENED_MANUAL, CONVO_OPENED_EMPTY
  hint talk CONVO_FASHION_HINT
  pays 900 coins
  closing CONVO_FASHION_IT_IS
  next FirstCustomer

talk CONVO_FASHION_HINT
  Hero: They all look so innocent. I'll walk up to people in the street, and choose "Opened it?".

talk CONVO_OPENED_CORNER
  Them: I? Never! ...One corner. It was dark, and I was alone with it.

talk CONVO_OPENED_ALL
  Them: All of them. I haven't been to bed since, and I regret nothing.

talk CONVO_OPENED_NESTED
  Them: There was another box in mine. I'm saving that one for my old age.

talk CONVO_OPENED_FEET
  Them: I began at the wrong end. So far we've only talked about his shoes.

talk CONVO_OPENED_RIBBON
  Them: I only undid the ribbon. We both breathe better now.

talk CONVO_OPENED_BY_ITSELF
  Them: It fell open. Four times. The fifth time I helped.

talk CONVO_OPENED_MANUAL
  Them: I read the instructions first. They say "Play". I had to sit down.

talk CONVO_OPENED_EMPTY
  Them: Mine was empty, so I got in. It's lovely in there.

talk CONVO_FASHION_IT_IS
  Curvello happy: It's a fashion! Torn lids for everybody, and ribbon down one side only!
  Curvello: But nobody up here has ever bought a thing. Take this money, and show the shops how it's done.

talk CONVO_CURVELLO_HELLO
  Curvello: I wore this coat inside out for a week, and now three people can't sleep.
talk CONVO_CURVELLO_BEATEN
  Curvello happy: Defeat! It's loose, it's comfortable, and it goes with everything.
