# Talks that the code loads by name, in any city.

talk CONVO_TOURNYREQ_SIXFIGS
  Hero: It says in the rules: "Parties of six figures only."
  Hero surprised: And below it: "I had a box with six holes. Yours, T. Tobbin."

talk PQ-CONVO_TOURNYREQ_SIXFIGS
  Hero: There's a note on the door: "Parties of six figures only."
  Hero sad: And below it: "Thumbs with faces on them don't count."

talk CONVO_VELOCARO_DENIAL
  Them: I only drive to places where you've already been.
  Hero surprised: Why?
  Them: One of us has to know the way.

# One of these four, when goods are handed over.
talk CONVO_ANY_DAILYFIGGIVEN_01
  Them: Just what I wanted! I'll act surprised when I open it.

talk CONVO_ANY_DAILYFIGGIVEN_02
  Them: It's for a friend. The friend lives at my house and is my size.

talk CONVO_ANY_DAILYFIGGIVEN_03
  Them: At last, my collection is complete. Until tomorrow.

talk CONVO_ANY_DAILYFIGGIVEN_04
  Them: Ah, the smell of new plastic. Give us a moment alone.

talk CONVO_MAILBOX_EMPTY in Conversations
  Hero: Nothing but a crumb. And it's addressed to somebody else.

talk CONVO_MAILBOX_GOTMAIL in Conversations
  Hero happy: There's something in here! It's stamped "Fragile", and then stamped on.

talk CONVO_CLOUD_ASLEEP
  Hero: A cloud has lain down on the road.
  Hero sad: It's snoring. I can feel the drizzle.
