# Errands that lead into the shops. Those that take the goods away pay more than the cheapest of them cost.

side 220 MintInBox: Still in the Box
  line: Buy a figure of level 5 or more, and bring it unopened to Hoardwin, west of the chip shop.
  buy 1 level 5
  for hoardwin
  hint shop Pembrys
  pays 700 coins, figure Gnarbo level 5
  auto

talk CONVO_MINT_ASK
  Hoardwin: They say that the boxes of level 5 are folded against the grain. I have to know.
  Hero: Can't you go to the toy shop?
  Hoardwin sad: Not since I unpacked it. Bring me one, and don't you dare open it.
  gives MintInBox

side 221 Visitors: Visiting Hours
  pictured
  buy 2 unboxed class Cute
  hint shop Playmonger
  pays 600 coins
  closing CONVO_VISITORS_CAME
  auto

talk CONVO_VISITORS_ASK
  Popsley sad: Captain Crumb says that he doesn't get enough visitors.
  Popsley: Two cute ones. He says so, not me. I only like fierce ones.
  gives Visitors

talk CONVO_VISITORS_CAME
  Popsley happy: Look at their little ears! Says Captain Crumb.
  Popsley: You keep them, and bring them on Sundays. Here's my whole piggy bank, except the pig.

side 223 Tickets: Everything Must Go
  line: In Blinkett's flash sale, south of the canal, reach the shop with six tickets.
  gather 6 FlashSaleTicketPickup
  hint blinkett
  pays 6 tokens
  closing CONVO_TICKETS_DONE

talk CONVO_TICKETS_ASK
  Blinkett happy: You there, with the legs! Ever been to a flash sale?
  Hero: Is it hard?
  Blinkett: Nobody has ever got back in time, so I don't know if the till works. Bring in six tickets; until you do, it's free.
  gives Tickets

talk CONVO_TICKETS_DONE
  Blinkett happy: A customer! And the till went "ting"!
  Blinkett: From now on there's an entry fee. I've developed a taste for it.
