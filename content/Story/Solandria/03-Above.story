talk CONVO_TRAMPOLINE_READY
  Jadrion surprised: A trampoline. Jadrion had ordered a staircase.
    es: Una cama elástica. Jadrion había pedido una escalera.
  Pinnara: Seven point five. Good height, but it landed in its own shadow.
    es: Siete y medio. Buena altura, pero ha caído en su propia sombra.
  Hero happy: It'll do nicely! One, two...
    es: ¡Me viene de perlas! A la una, a las dos...
