side 210 Citizen: Model Citizen
  line: Do a favour each for Soyvelli, Oddbarker and Presslyn: {0} to go.
  finish Beans, BigTop, Poll
  hint talk CONVO_CITIZEN_HINT
  pays 100 coins, 1 gold egg
  closing CONVO_CITIZEN_MEDAL

talk CONVO_CITIZEN_ASK
  Constabel: I have one Model Citizen certificate left, and it goes off on Friday.
  Constabel happy: Be helpful to Soyvelli, Oddbarker and Presslyn. If you already have been, I'll let it pass.
  gives Citizen

talk CONVO_CITIZEN_HINT
  Hero: The cook, the pet shop man and the postwoman. On the map, whoever wants something has a "!".

talk CONVO_CITIZEN_MEDAL
  Constabel cross: You are charged with three counts of being helpful. How do you plead?
  Hero happy: Guilty.
  Constabel happy: I sentence you to one egg.
