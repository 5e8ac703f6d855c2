side 202 Lifeguard: Safety First
  auto
  pictured: Win at the beach, with a level 8!
  beat surfrex
  party 1 level 8
  refusal CONVO_LIFEGUARD_REFUSAL
  hint surfrex
  pays 250 coins, gold Squeakor level 7
  closing CONVO_LIFEGUARD_BEATEN

talk CONVO_SURFREX_HELLO
  Surfrex happy: Nine summers as lifeguard, and I've never once been wet.

talk CONVO_LIFEGUARD_ASK
  Surfrex: Fancy a battle? Beach rules: you bring a figure of level 8.
  Hero: Why 8?
  Surfrex sad: The water is at level 7. I don't want to have to go in.
  gives Lifeguard

talk CONVO_LIFEGUARD_REFUSAL
  Surfrex cross: Out of the water! I need to see a figure of level 8 in that party.
  Hero: We're standing on sand.

talk CONVO_LIFEGUARD_BEATEN
  Surfrex surprised: What a wipe-out! I'm sweating! Nine summers dry, and now this.
  Surfrex happy: Take my deputy. He does all the swimming anyway.
