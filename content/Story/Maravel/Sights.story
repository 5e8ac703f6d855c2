# What the things in the streets have to say.

talk CONVO_POLICETAPE
  Hero: "Street closed while the police look for a reason."
  Hero sad: It comes up to my knee. But it is very official.

talk CONVO_DRAWER_PASSWORD
  Hero: The drawer slides open a crack. Somebody whispers: "Password?"
  Hero surprised: ...Please?
  Hero sad: "That was last week's." And there's a poster on the drawer: "Secret tournament tonight!"

talk CONVO_SPYGLASS_DAY
  Hero: "See the whole of Figwick from here."
  Hero surprised: There are six of it, and they're all going round.
  Hero happy: I'd like to live in the purple one.

talk CONVO_SPYGLASS_NIGHT
  Hero: "See the whole of Figwick from here."
  Hero sad: Six kinds of dark.

talk CONVO_WHALE_DAY
  Hero: "Ferry to the soap dish. Prisoners only."
  Hero surprised: The whale is looking at me as if it were a matter of time.

talk CONVO_WHALE_NIGHT
  Hero: The whale is asleep. Each time it breathes out, it squeaks.

talk CONVO_LIGHTHOUSE
  Hero: "Lighthouse. For normal to stormy hair."
  Hero happy: Not one ship lost, and they all come in with a lovely shine.

talk CONVO_SPINNER
  Hero: "Whoever lives uptown may leave the house when it stops on their colour."
  Hero sad: It's still going round. That explains the empty streets.

talk CONVO_SNAKE
  Hero: "Do not step on the snake. It is a long way back to the start."
  Hero happy: It says it's retired. These days it only sends people back a little.

talk CONVO_MAYORS_DESK
  Hero: "The mayor is being wound up. Please ring."
  Hero surprised: Ring a bell? Inside an alarm clock? I'd have the whole town out of bed.

talk CONVO_MAYORS_DESK_NIGHT
  Hero: "The council has voted for five more minutes."
