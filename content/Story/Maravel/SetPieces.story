# What is said while something large happens. The talks that belong to missions are in the other files.

talk CONVO_VERSUS_RUMBLE
  Hero surprised: The ground is shaking!
    es: ¡Está temblando el suelo!
  Hero: I did have a big breakfast, but not that big.
    es: He desayunado fuerte, pero no tanto.

talk CONVO_VERSUS_BROADCAST
  Clerkatron huge: Attention, toys of the table! This is the Versus Hall. We have waited under this road since last birthday.
    es: ¡Atención, juguetes de la mesa! Aquí la Sala de Duelos. Llevamos bajo esta calle desde el último cumpleaños.
  Clerkatron huge: Soon anybody can battle anybody, anywhere. Kindly form a queue.
    es: Pronto cualquiera podrá luchar contra cualquiera, esté donde esté. Hagan cola, por favor.

talk CONVO_VERSUS_SILENCE
  Hero happy: A building that builds itself! Why doesn't every building do that?
    es: ¡Un edificio que se construye solo! ¿Por qué no lo hacen todos?
