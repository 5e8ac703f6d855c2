side 205 Uptown: Foreign Correspondent
  line: Go uptown to Kinovale, and see what glints there.
  reach
  hint at UptownScoop
  pays 300 coins, Left Roller Skate
  closing CONVO_UPTOWN_SCOOP

talk CONVO_PRESSLYN_HELLO
  Presslyn happy: I deliver the post and I write the newspaper. You'd be amazed how much time that saves.

talk CONVO_UPTOWN_ASK
  Presslyn: Something is glinting up in Kinovale, and I have a front page to fill.
  Hero: Why don't you go?
  Presslyn sad: It's built on a board game. Last time I had to go back three squares and miss a turn.
  gives Uptown

talk CONVO_UPTOWN_SCOOP
  Hero: It was a roller skate. A left one.
  Presslyn happy: "SKATE LEFT"! That's the biggest story since the sock.
