side 204 BigTop: A Good Turn
  line: Wind up Gladys, who is lying by the duck pond in the park.
  investigate
  hint at BigTop
  pays 100 coins, Pet Top
  closing CONVO_TOP_SPINS

talk CONVO_ODDBARKER_HELLO
  Oddbarker happy: All my pets are wind-up. They're house-trained for about thirty seconds.

talk CONVO_TOP_ASK
  immediate
  Oddbarker sad: My biggest pet has lain down in the park and won't get up.
  Hero: That's a spinning top.
  Oddbarker cross: Her name is Gladys. Go and give her a good turn.
  gives BigTop

talk CONVO_TOP_SPINS
  Oddbarker happy: Look at her go! She's chasing her tail again.
  Oddbarker: She's had puppies, you know. Do take one.
