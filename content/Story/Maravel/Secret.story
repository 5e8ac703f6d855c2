side 203 Secret: Between You and Me
  line: Buy Dealwick's secret for 40 coins. He lurks west of the chip shop.
  tell
  hint dealwick
  pays 3 tokens, rare repaint
  auto
  closing CONVO_SECRET_TOLD

talk CONVO_SECRET_ASK
  Naggins cross: That Dealwick is selling a secret, and I don't know it. I've worn out two curtains already.
  Naggins happy: Go and buy it, dear. I'd go myself, but I'm not nosy.
  gives Secret

talk CONVO_DEALWICK_HELLO
  Dealwick: Psst. You haven't seen me.
  Dealwick sad: But if you had, what would you say about the hat?

talk CONVO_SECRET_OFFER
  Dealwick: One secret, hardly used. Only one previous owner.
  bribe 40 coins completes Secret: One secret | Buy it? Dealwick wants paying first. No refunds.

talk CONVO_SECRET_TOLD
  Dealwick: Here it is. Granny Naggins watches people from behind her curtain.
  Naggins surprised: Never! And people pay for this?
  Naggins happy: Keep that paint, dear, and we'll say no more about it.
  achievement PV2_CRUMBSOFWISDOM
