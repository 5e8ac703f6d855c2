# Shops ask for these by name. None comes before this story is over.
news 10 HalfPrice: Half price
  text: Never heard
  upon AskHim
  shop Pembrys Discount 50

news 11 WashedUp: Free figure
  text: Never heard
  upon AskHim
  shop Tidewaddle FreeFigure Yulnik level 3

news 12 ChipsOpen: Grand opening
  text: Never heard
  upon AskHim
  shop Circuva GrandOpening

news 13 Shipment: New shipment
  text: Never heard
  upon AskHim
  shop Playmonger NewShipment

news 14 WeighIn: A quarter off
  text: Never heard
  upon AskHim
  shop Playmonger Discount 25
