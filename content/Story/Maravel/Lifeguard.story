side 202 Lifeguard: Safety First
  es: La seguridad ante todo
  from surfrex
  line: Beat Surfrex at the beach, with two Cute figures in your party.
    es: Vence a Surfrex en la playa con dos figuras Adorables en tu grupo.
  beat surfrex
  party 2 class Cute
  refusal CONVO_LIFEGUARD_REFUSAL
  hint surfrex
  pays 150 coins, gold Squeakor level 3
  closing CONVO_LIFEGUARD_BEATEN

talk CONVO_SURFREX_HELLO
  Surfrex happy: Nine summers as lifeguard, and I've never once been wet.
    es: Nueve veranos de socorrista y no me he mojado ni una vez.

talk CONVO_LIFEGUARD_ASK
  Surfrex: Fancy a battle? Beach rules: you bring two Cute figures.
    es: ¿Echamos un combate? Normas de la playa: tienes que traer dos figuras Adorables.
  Hero: Why Cute?
    es: ¿Por qué Adorables?
  Surfrex sad: If they fall in, somebody else will want to rescue them.
    es: Porque si se caen al agua, ya querrá rescatarlas otro.
  gives Lifeguard

talk CONVO_LIFEGUARD_REFUSAL
  Surfrex cross: Out of the water! I need to see two Cute figures in that party.
    es: ¡Fuera del agua! Quiero ver dos figuras Adorables en ese grupo.
  Hero: We're standing on sand.
    es: Pero si estamos en la arena.

talk CONVO_LIFEGUARD_BEATEN
  Surfrex surprised: What a wipe-out! I very nearly broke into a sweat.
    es: ¡Menudo revolcón! Por poco me pongo a sudar.
  Surfrex happy: Take my deputy. He does all the swimming anyway.
    es: Llévate a mi ayudante. Total, el que nada es él.
