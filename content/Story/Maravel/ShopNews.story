# "{0}" is the shop's name. The shops' definitions list these by their uids.

news 10 HalfPrice: Half price
  es: A mitad de precio
  text: {0} has dropped its price list, and only one half has been found. All figures cost that half, until the other turns up.
    es: A {0} se le ha roto la lista de precios y solo aparece una mitad. Las figuras cuestan esa mitad hasta que aparezca la otra.
  after ReportIt
  days 1
  clock 100
  lasts 90
  repeats 4
  shop 0 Discount 50
  timer

news 11 WashedUp: Free figure
  es: Figura gratis
  text: A figure has washed up at {0}, on the beach. It goes to whoever comes first and doesn't mind the soap.
    es: La marea ha dejado una figura en {0}, en la playa. Es para quien llegue primero y no le importe el jabón.
  after Tide
  days 1
  clock 20
  lasts 75
  repeats 7
  shop 2 FreeFigure Yulnik level 3
  timer

news 12 ChipsOpen: Grand opening
  es: Gran inauguración
  text: The mayor has opened {0}, by the bridge to uptown. He asked for his with vinegar.
    es: El alcalde ha inaugurado {0}, junto al puente de Kinovale. Ha preguntado si los hay con sabor a jamón.
  upon TheWitness
  lasts 60
  shop 3 GrandOpening

news 13 Shipment: New shipment
  es: Nuevo cargamento
  text: A crate has arrived at {0}. It is pink, and it is giggling.
    es: Ha llegado un cajón a {0}. Es rosa y se está riendo.
  upon TheSuspect
  lasts 60
  shop 1 NewShipment
