side 211 Routine: Creature of Habit
  line: Do the daily mission from the notice board.
  city Any
  dailies 1
  hint talk CONVO_ROUTINE_HINT
  pays 3 tokens

talk CONVO_ROUTINE_ASK
  immediate
  Oddbarker: Every creature needs winding once a day. When were you last wound?
  Hero: I don't have a key.
  Oddbarker sad: You poor thing. Do a daily mission, then, it's the next best thing.
  gives Routine

talk CONVO_ROUTINE_HINT
  Hero: The daily mission hangs on the notice board. There's a new one every midnight.
