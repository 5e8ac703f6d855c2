# Errands that lead through the tower's pages. Each pays what the next one needs.

side 224 Pawning: Making Room
  es: Hacer sitio
  from keyholt
  line: In your tower, open a figure in the toybox and pawn it.
    es: En tu torre, abre una figura del baúl y empéñala.
  deliver ScrapFig
  hint at Tower
  pays 150 coins, blind Pinnock level 3 or Filamina level 3 or Glazel level 2
  closing CONVO_PAWNING_DONE

talk CONVO_PAWNING_ASK
  Keyholt: More figures than you can carry, eh? Pawn one, from your tower.
    es: Más figuras de las que puedes llevar, ¿eh? Empeña una, desde tu torre.
  Hero sad: Will it go to a good home?
    es: ¿Irá a un buen hogar?
  Keyholt: It'll go to a dry one.
    es: Irá a uno seco.
  gives Pawning

talk CONVO_PAWNING_DONE
  Keyholt happy: It's settled in nicely. But now I'm one over, so take this.
    es: Ya se ha instalado. Pero ahora me sobra una, así que llévate esta.

side 225 Feeding: Feeding Time
  es: La hora de comer
  from oddbarker
  line: In your tower, enhance a figure of level 5: feed another one to Wubbet.
    es: En tu torre, mejora una figura de nivel 5: dale otra de comer a Wubbet.
  deliver FeedWubbet
  hint at Tower
  pays 100 coins, figure Gnarbo, figure Gnarbo
  closing CONVO_FEEDING_DONE

talk CONVO_FEEDING_ASK
  immediate
  Oddbarker cross: There's a Wubbet living in your tower, and I can hear its stomach from here.
    es: En tu torre vive un Wubbet, y le oigo las tripas desde aquí.
  Hero: What does it eat?
    es: ¿Y qué come?
  Oddbarker happy: Spare figures. Then it burps on your favourite, which comes up lovely and shiny.
    es: Figuras que sobran. Luego eructa sobre tu favorita, y la deja reluciente.
  gives Feeding

talk CONVO_FEEDING_DONE
  Oddbarker happy: I heard the burp. So did the windows.
    es: He oído el eructo. Las ventanas también.
  Oddbarker: It likes doubles best. Have these two; they never agreed on anything anyway.
    es: Lo que más le gusta son las repetidas. Toma estas dos; total, nunca se ponían de acuerdo.

mail 6 Reading: Nobody reads
  es: Nadie lee
  text: Dear reader,\n\nOur records show that you have looked at one page. This makes you Reader of the Year.\n\nRead five more, and we shall have to get a bigger rosette.
    es: A quien corresponda:\n\nConsta en nuestros archivos que ha mirado usted una página. Eso le vale el premio a la Lectura del Año.\n\nLea cinco más y tendremos que encargar una escarapela más grande.
  signed: The Library
    es: La Biblioteca
  after LookItUp
  days 1
  gives Bookworm

side 227 Bookworm: Reader of the Year
  es: Ratón de biblioteca
  line: In your tower's library, read the pages of five figures that you own.
    es: En la biblioteca de tu torre, lee las páginas de cinco figuras tuyas.
  read 5
  hint at Tower
  pays 150 coins, 2 tokens
