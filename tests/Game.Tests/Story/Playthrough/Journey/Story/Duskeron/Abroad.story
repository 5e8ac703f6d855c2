story 1004 Abroad: A victory in this city and no other
  win
  next AskHim
