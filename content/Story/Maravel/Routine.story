side 211 Routine: Creature of Habit
  es: Animal de costumbres
  from oddbarker
  line: Do the daily mission, at the bottom of your list.
    es: Haz la misión diaria, al final de tu lista.
  dailies 1
  hint talk CONVO_ROUTINE_HINT
  pays 80 coins, 2 tokens

talk CONVO_ROUTINE_ASK
  immediate
  Oddbarker: Every creature needs winding once a day. When were you last wound?
    es: A todo bicho hay que darle cuerda una vez al día. ¿A ti cuándo te la dieron?
  Hero: I don't have a key.
    es: Yo no llevo llave.
  Oddbarker sad: You poor thing. Do a daily mission, then, it's the next best thing.
    es: Pobre criatura. Pues haz una misión diaria, que es lo más parecido.
  gives Routine

talk CONVO_ROUTINE_HINT
  Hero: The daily mission is at the bottom of my list. There's a new one every midnight.
    es: La misión diaria está al final de mi lista. Cada medianoche llega una nueva.
