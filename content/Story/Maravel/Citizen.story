side 210 Citizen: Model Citizen
  es: Ciudadanía ejemplar
  from constabel
  line: Do a favour each for Soyvelli, Oddbarker and Presslyn.
    es: Hazles un favor a Soyvelli, Oddbarker y Presslyn.
  finish Beans, BigTop, Poll
  hint talk CONVO_CITIZEN_HINT
  pays 100 coins, 1 gold egg
  closing CONVO_CITIZEN_MEDAL

talk CONVO_CITIZEN_ASK
  Constabel: I have one Model Citizen certificate left, and it goes off on Friday.
    es: Me queda un diploma de Ciudadanía Ejemplar, y caduca el viernes.
  Constabel happy: Be helpful to Soyvelli, Oddbarker and Presslyn. If you already have been, I'll let it pass.
    es: Ayude a Soyvelli, a Oddbarker y a Presslyn. Si ya lo ha hecho, haré la vista gorda.
  gives Citizen

talk CONVO_CITIZEN_HINT
  Hero: The cook, the pet shop man and the postwoman. On the map, whoever wants something has a bubble.
    es: El cocinero, el de las mascotas y la cartera. En el mapa, quien quiere algo lleva un globo.

talk CONVO_CITIZEN_MEDAL
  Constabel cross: You are charged with three counts of being helpful. How do you plead?
    es: Se le acusa de tres delitos de amabilidad. ¿Cómo se declara?
  Hero happy: Guilty.
    es: Culpable.
  Constabel happy: I sentence you to one egg.
    es: Le condeno a un huevo.
