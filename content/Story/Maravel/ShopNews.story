# "{0}" is the shop's name. The shops' definitions list these by their uids.

news 10 HalfPrice: Half price
  text: {0} has dropped its price list, and only one half has been found. All figures cost that half, until the other turns up.
  after ReportIt
  days 1
  clock 100
  lasts 90
  repeats 4
  shop Pembrys Discount 50
  timer

news 11 WashedUp: Free figure
  text: A figure has washed up at {0}, on the beach. It goes to whoever comes first and doesn't mind the soap.
  after Tide
  days 1
  clock 20
  lasts 75
  repeats 7
  shop Tidewaddle FreeFigure Yulnik level 3
  timer

news 12 ChipsOpen: Grand opening
  text: The mayor has opened {0}, by the bridge to uptown. He asked for his with vinegar.
  after TheWitness
  days 1
  clock 20
  lasts 25
  shop Circuva GrandOpening

news 13 Shipment: New shipment
  text: A crate has arrived at {0}. It is pink, and it is giggling.
  after TheSuspect
  days 1
  clock 150
  lasts 25
  shop Playmonger NewShipment

news 14 WeighIn: A quarter off
  text: {0} has put its figures on the scales. They are a quarter lighter than their prices, so those are on a diet.
  after TheSuspect
  days 2
  clock 20
  lasts 90
  repeats 5
  shop Playmonger Discount 25
  timer
