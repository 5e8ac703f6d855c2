# A story that asks for what the first city's doesn't. The scenes beside it say who stands where.
story 1000 Indoors: Behind a doorway
  tell
  pays Guard Teddy
  next Tofu
talk JOURNEY_INDOORS
  Them: You found me.
  completes Indoors

story 1001 Tofu: Tofu
  use 2 tofu
  next Charging

story 1002 Charging: Batteries and accessories
  use 2 batteries
  use 1 accessories
  pays 10 coins
  next Cellar

story 1003 Cellar: Behind a doorway and a door
  beat rokka
  party accessory Guard Teddy
  next Abroad

talk JOURNEY_TRIP
  Them: Hold on tight.
  then scene City_Duskeron PathNode_Velocaro

talk JOURNEY_HOME
  Them: How was the taxi?
  completes AskHim

# A person outside the story asks for a mission of this name.
story 1005 AskHim: Back by taxi
  tell
  pays 10 coins
  last
