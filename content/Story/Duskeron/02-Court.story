# The law office under the bed. The court itself is the Odd Sock Open, in ../Tournaments.story.

story 97 UnfitForPlay: Unfit for Play
  line: Read the notice on the brown suitcase, Duskeron's law office, north of the Sock Hall.
  investigate
  hint at LawOffice
  pays 600 coins
  next OddSockCourt

talk CONVO_LAWOFFICE_NOTICE
  Hero: "Notice. Whoever has a scratch is hereby declared unfit for play."
  Hero cross: But that's everybody!
  Hero: I'll just knock.

talk CONVO_LAWOFFICE_RUMBLE
  Hero surprised: I only knocked!

talk CONVO_LAWOFFICE_OPEN
  Veltrane: Veltrane and Partners. I am also the partners.
  Hero cross: You can't forbid a whole town to play!
  Veltrane happy: My client would like it sealed, wrapped, and as good as new. He's a gentleman who prefers not to be opened.
  Duskara cross: Objection! Down here, whoever wins the Odd Sock Open is right. It's knitted into the trophy.
  Veltrane: So it is. Then the court will sit at once, and I shall sit on it.
  completes UnfitForPlay

story 99 OddSockCourt: The Odd Sock Open
  line: Take six figures to Duskeron's law office, and win the Odd Sock Open.
  tournament Data/Tournaments/OddSockOpen
  hint at LawOffice
  pays 800 coins, Last Request
  next SmilePlease

talk CONVO_DUSKARA_COURT
  immediate
  Duskara: The court wants six figures, of level 10 or so.
  Duskara happy: If yours need practice, just ask about. Anybody here will gladly give them a scratch.

side 231 OddSock: The Other One
  line: Win the Odd Sock Open, in court or in the Sock Hall, and let Duskara look at its trophy.
  tournament Data/Tournaments/OddSockOpen
  hint at SockHallEntrance
  pays 7 tokens
  closing CONVO_ODDSOCK_WON

talk CONVO_ODDSOCK_ASK
  immediate
  Duskara: Everybody wants to be right, dear. I only want a look at the trophy.
  Duskara sad: It's a darned sock. I've been looking at it for years, and I think it's my other one.
  Hero: Why don't you just take it down and see?
  Duskara cross: Only somebody who has just won may touch it. I made that rule myself, and I was very firm.
  gives OddSock

talk CONVO_ODDSOCK_WON
  Duskara surprised: The same stripes! The same heel! And three sizes too big.
  Hero sad: I'm sorry.
  Duskara happy: Don't be. It has grown, that's all: keep it warm for me.

talk CONVO_LAWOFFICE_LOST
  Veltrane cross: The court finds for the scratched. I shall appeal to a court that I like better.
  Veltrane: Partners! Pack up the building.

talk CONVO_LAWOFFICE_GONE
  Duskara happy: Gone, office and all! He has even left us the doormat.
  Duskara surprised: And the dust is lifting over Dunmarrow. I'd forgotten that we have a view.

talk CONVO_VELTRANE_HELLO
  Veltrane: I may not speak about my client. I may only say that he asked whether you had a scarf.

talk CONVO_DUSKARA_HELLO
  Duskara happy: We hold the Open in the Sock Hall now, as often as you like. Mind your head on the mattress.
