side 202 Lifeguard: Safety First
  es: La seguridad ante todo
  from surfrex
  line: Beat Surfrex at the beach, with a figure of level 8 or more.
    es: Vence a Surfrex en la playa con una figura de nivel 8 o más.
  beat surfrex
  party 1 level 8
  refusal CONVO_LIFEGUARD_REFUSAL
  hint surfrex
  pays 250 coins, gold Squeakor level 7
  closing CONVO_LIFEGUARD_BEATEN

talk CONVO_SURFREX_HELLO
  Surfrex happy: Nine summers as lifeguard, and I've never once been wet.
    es: Nueve veranos de socorrista y no me he mojado ni una vez.

talk CONVO_LIFEGUARD_ASK
  Surfrex: Fancy a battle? Beach rules: you bring a figure of level 8.
    es: ¿Echamos un combate? Normas de la playa: tienes que traer una figura de nivel 8.
  Hero: Why 8?
    es: ¿Por qué 8?
  Surfrex sad: The water is at level 7. I don't want to have to go in.
    es: El agua llega al nivel 7. No quiero tener que meterme.
  gives Lifeguard

talk CONVO_LIFEGUARD_REFUSAL
  Surfrex cross: Out of the water! I need to see a figure of level 8 in that party.
    es: ¡Fuera del agua! Quiero ver una figura de nivel 8 en ese grupo.
  Hero: We're standing on sand.
    es: Pero si estamos en la arena.

talk CONVO_LIFEGUARD_BEATEN
  Surfrex surprised: What a wipe-out! I very nearly broke into a sweat.
    es: ¡Menudo revolcón! Por poco me pongo a sudar.
  Surfrex happy: Take my deputy. He does all the swimming anyway.
    es: Llévate a mi ayudante. Total, el que nada es él.
