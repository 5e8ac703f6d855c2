side 203 Secret: Between You and Me
  es: Entre tú y yo
  from naggins
  line: Buy Dealwick's secret for 40 coins.
    es: Cómprale a Dealwick su secreto por 40 monedas.
  tell
  hint dealwick
  pays 3 tokens, rare repaint
  auto
  closing CONVO_SECRET_TOLD

talk CONVO_SECRET_ASK
  Naggins cross: That Dealwick is selling a secret, and I don't know it. I haven't slept since Tuesday.
    es: Ese Dealwick vende un secreto, y yo no me lo sé. No duermo desde el martes.
  Naggins happy: Go and buy it, dear. I'd go myself, but I'm not nosy.
    es: Ve a comprarlo, cielo. Iría yo, pero no soy cotilla.
  gives Secret

talk CONVO_DEALWICK_HELLO
  Dealwick: Psst. You haven't seen me.
    es: Chist. Tú a mí no me has visto.
  Dealwick sad: But if you had, what would you say about the hat?
    es: Pero si me hubieras visto, ¿qué dirías del sombrero?

talk CONVO_SECRET_OFFER
  Dealwick: One secret, hardly used. Only one previous owner.
    es: Un secreto, seminuevo. Un solo propietario.
  bribe 40 coins completes Secret: One secret | Buy it? Dealwick wants paying first. No refunds.
    es: Un secreto | ¿Lo compras? Dealwick cobra antes, y no hay devoluciones.

talk CONVO_SECRET_TOLD
  Dealwick: Here it is. Granny Naggins watches people from behind her curtain.
    es: Ahí va. La abuela Naggins espía a la gente desde detrás del visillo.
  Naggins surprised: Never! And people pay for this?
    es: ¡No me digas! ¿Y la gente paga por eso?
  Naggins happy: Keep that paint, dear, and we'll say no more about it.
    es: Quédate esa pintura, cielo, y no se hable más.
  achievement PV2_CRUMBSOFWISDOM
