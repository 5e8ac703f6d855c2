side 204 BigTop: A Good Turn
  es: Darle una vuelta
  from oddbarker
  line: Wind up the spinning top that lies by the duck pond in the park.
    es: Da cuerda a la peonza tumbada junto al estanque del parque.
  investigate
  hint at BigTop
  pays 100 coins, Pet Top
  closing CONVO_TOP_SPINS

talk CONVO_ODDBARKER_HELLO
  immediate
  Oddbarker happy: All my pets are wind-up. They're house-trained for about forty seconds.
    es: Todas mis mascotas son de cuerda. Se portan bien unos cuarenta segundos.

talk CONVO_TOP_ASK
  immediate
  Oddbarker sad: My biggest pet has lain down in the park and won't get up.
    es: Mi mascota más grande se ha tumbado en el parque y no se quiere levantar.
  Hero: That's a spinning top.
    es: Eso es una peonza.
  Oddbarker cross: Her name is Gladys. Go and give her a good turn.
    es: Se llama Gladys. Anda, sácala a dar una vuelta.
  gives BigTop

talk CONVO_TOP_SPINS
  Oddbarker happy: Look at her go! She's chasing her tail again.
    es: ¡Mírala cómo va! Ya vuelve a perseguirse la cola.
  Oddbarker: She's had puppies, you know. Do take one.
    es: Ha tenido cachorros, ¿sabes? Llévate uno.
