# Errands that lead through the tower's pages. Each pays what the next one needs.

side 224 Pawning: Making Room
  line: In your tower, open a figure in the toybox and pawn it.
  city Any
  deliver ScrapFig
  hint talk CONVO_PAWNING_HINT
  pays 150 coins, blind Pinnock level 3 or Filamina level 3 or Glazel level 2
  closing CONVO_PAWNING_DONE

talk CONVO_PAWNING_ASK
  Keyholt: More figures than you can carry, eh? Pawn one, from your tower.
  Hero sad: Will it go to a good home?
  Keyholt: It'll go to a dry one.
  gives Pawning

talk CONVO_PAWNING_HINT
  Hero: I open a figure in my tower's toybox, and pawn it. It helps not to look it in the eye.

talk CONVO_PAWNING_DONE
  Keyholt happy: It's settled in nicely. But now I'm one over, so take this.

side 225 Feeding: Feeding Time
  line: In your tower, enhance a figure of level 5: feed another one to Wubbet.
  city Any
  deliver FeedWubbet
  hint talk CONVO_SHINING_HINT
  pays 100 coins, figure Gnarbo, figure Gnarbo
  closing CONVO_FEEDING_DONE

talk CONVO_FEEDING_ASK
  immediate
  Oddbarker cross: There's a Wubbet living in your tower, and I can hear its stomach from here.
  Hero: What does it eat?
  Oddbarker happy: Spare figures. Then it burps on your favourite, which comes up lovely and shiny.
  gives Feeding

talk CONVO_FEEDING_DONE
  Oddbarker happy: I heard the burp. So did the windows.
  Oddbarker: It likes doubles best. Have these two; they never agreed on anything anyway.

mail 6 Reading: Nobody reads
  text: Dear reader,\n\nOur records show that you have looked at one page. This makes you Reader of the Year.\n\nRead five more, and we shall have to get a bigger rosette.
  signed: The Library
  after LookItUp
  days 1
  gives Bookworm

side 227 Bookworm: Reader of the Year
  line: In your tower's library, read pages about figures that you own: {0} to go.
  city Any
  read 5
  hint talk CONVO_READING_HINT
  pays 4 tokens

talk CONVO_READING_HINT
  Hero: The library is in my tower. It's the room with the fewest footprints.
