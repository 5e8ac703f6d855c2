side 206 Poll: Public Opinion
  es: La opinión pública
  from presslyn
  line: Ask people what they think of the ceiling: {0} to go.
    es: Pregunta a la gente qué opina del techo. Faltan: {0}.
  ask 3: Ceiling?
    es: ¿El techo?
  answers CONVO_POLL_FOR, CONVO_POLL_AGAINST, CONVO_POLL_UNSURE
  hint talk CONVO_POLL_HINT
  pays 90 coins, repaint
  auto

talk CONVO_POLL_ASK
  Presslyn: I'm running a poll: is the ceiling doing a good job? Ask three people.
    es: Estoy haciendo una encuesta: ¿lo está haciendo bien el techo? Pregunta a tres personas.
  Presslyn happy: No hurry. I printed the result yesterday.
    es: Sin prisa. El resultado lo publiqué ayer.
  gives Poll

talk CONVO_POLL_HINT
  Hero: Anybody in the street has an opinion. I walk up, and choose "Ceiling?".
    es: En la calle todo el mundo opina. Me acerco y elijo «¿El techo?».

talk CONVO_POLL_FOR
  Them: I've always looked up to it.
    es: Lo tengo en un concepto muy alto.

talk CONVO_POLL_AGAINST
  Them: It's out of touch. When did it last come down here?
    es: Vive alejado de la gente. ¿Cuándo fue la última vez que bajó?

talk CONVO_POLL_UNSURE
  Them: There's a ceiling? I thought that was just the weather.
    es: ¿Hay un techo? Yo creía que era el tiempo, que estaba así.
