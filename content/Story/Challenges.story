# The club of the challenges, kept by its two doors.

talk CONVO_KVT_INTRO in Conversations
  Mellowgate happy: A visitor! Wipe your feet, dear. We're the doors.
  Hero surprised: What's behind you?
  Mellowgate: Three figures, and a wheel that changes the rules every time.
  Mellowgate happy: Win, and your rank bar fills. Win in a row, and it fills faster.
  Mellowgate: Mine are about level 10. Do bring somebody sturdy.
  Fiercegate cross: Mine are level 20. And I stay SHUT until your badge says 5.

# Nobody hears this talk: it only says who stands by while a reward is shown.
talk CONVO_KVT_EMPTY in Conversations
  Hero happy: Ta-da!
  Mellowgate happy: Well done, dear.

talk CONVO_KVT_CROWD_PLEASER in Conversations
  Mellowgate happy: A Crowd Pleaser! We're the whole crowd, and I'm pleased.
  Fiercegate cross: Fine. The chains are off. I pay more, and I hurt more.
  Hero happy: I'll knock first.

talk CONVO_KVT_STILL_BOXED in Conversations
  Mellowgate happy: Still in the Box! All those fights, and not a scratch on you.
  Fiercegate cross: I have scratches. I'm proud of every one.

talk CONVO_KVT_LIMITED_EDITION in Conversations
  Fiercegate surprised: Limited Edition. They only made a few like you.
  Hero surprised: Was that a compliment?
  Fiercegate cross: It was a creak. I need oiling.

talk CONVO_KVT_PRICELESS in Conversations
  Mellowgate happy: Priceless. There's no rank above it: we ran out of cardboard.
  Fiercegate sad: I'm not crying. It's damp. Doors swell.
  Mellowgate happy: We'll go on paying for every level, dear. We're always open.
