# Kolvira's secret. Whoever plays one of those who are asked has that mission done for him, so these three don't lead to each other.

side 61 VessinKnows: What the Ghost Knows
  es: Lo que sabe el fantasma
  from kolvira
  line: Ask Vessin, near the big drum, whether she knows Kolvira's secret.
    es: Pregúntale a Vessin, cerca del tambor grande, si sabe el secreto de Kolvira.
  tell
  hint vessin
  pays 120 coins, 1 tokens
  auto

talk CONVO_KOLVIRA_ABOUT_VESSIN
  immediate
  Kolvira: I have a secret. Go and ask Vessin whether she knows it.
    es: Tengo un secreto. Ve a preguntarle a Vessin si lo sabe.
  Hero: What is it?
    es: ¿Y cuál es?
  Kolvira cross: If I told you, somebody would know it.
    es: Si te lo digo, ya lo sabría alguien.
  gives VessinKnows

talk CONVO_VESSIN_KOLVIRA in both
  immediate
  Hero: Do you know Kolvira's secret?
    es: ¿Tú sabes el secreto de Kolvira?
  Vessin: She practises at night, against the ghost. It has walked straight through her forty times.
    es: Entrena de noche, contra el fantasma. La ha atravesado cuarenta veces.
  Hero surprised: So she has lost forty battles?
    es: Entonces, ¿ha perdido cuarenta combates?
  Vessin happy: None. It's one battle, and it isn't over.
    es: Ninguno. Es un solo combate, y aún no ha terminado.
  completes VessinKnows

side 63 TarnexKnows: What the Shark Knows
  es: Lo que sabe el tiburón
  from kolvira
  line: Ask Tarnex, on Basin Beach, what his shark knows about Kolvira.
    es: Pregúntale a Tarnex, en la playa, qué sabe su tiburón de Kolvira.
  tell
  hint tarnex
  pays 150 coins, 1 tokens
  auto

talk CONVO_KOLVIRA_ABOUT_TARNEX
  immediate
  Kolvira: Tarnex's shark smiled at me. I think he knows something.
    es: El tiburón de Tarnex me ha sonreído. Creo que sabe algo.
  Hero: He's a shark. He always looks like that.
    es: Es un tiburón. Siempre tiene esa cara.
  Kolvira cross: Then he has known it all along! Go and ask.
    es: ¡Entonces lo sabe desde el principio! Ve a preguntar.
  gives TarnexKnows

talk CONVO_TARNEX_KOLVIRA in both
  immediate
  Hero: Does the shark know anything about Kolvira?
    es: ¿El tiburón sabe algo de Kolvira?
  Tarnex: She sends him a card whenever we beat her. "Well played. This never happened."
    es: Le manda una postal cada vez que le ganamos. «Bien jugado. Esto no ha ocurrido.»
  Hero surprised: And what does he do with them?
    es: ¿Y qué hace con ellas?
  Tarnex happy: He sleeps on them. He has never had post before.
    es: Duerme encima. Es el primer correo que recibe en su vida.
  completes TarnexKnows

side 65 PelmotKnows: What Everybody Knows
  es: Lo que sabe todo el mundo
  from kolvira
  line: Ask Pelmot, by the toy shop, about Kolvira's secret. Quietly.
    es: Pregúntale a Pelmot, junto a la juguetería, por el secreto de Kolvira. En voz baja.
  tell
  hint pelmot
  pays 120 coins, 1 tokens
  auto

talk CONVO_KOLVIRA_ABOUT_PELMOT
  immediate
  Kolvira: Find out whether Pelmot knows my secret. But quietly!
    es: Averigua si Pelmot sabe mi secreto. ¡Pero en voz baja!
  Hero surprised: Quietly? Pelmot?
    es: ¿En voz baja? ¿Pelmot?
  Kolvira sad: Take a cushion.
    es: Llévate un cojín.
  gives PelmotKnows

talk CONVO_PELMOT_KOLVIRA in both
  immediate
  Hero: Psst. Do you know Kolvira's secret?
    es: Chist. ¿Tú sabes el secreto de Kolvira?
  Pelmot happy: SHE CLAPS WHEN WE WIN! BEHIND THE BOOKS, WHERE NOBODY CAN SEE HER!
    es: ¡APLAUDE CUANDO GANAMOS! ¡DETRÁS DE LOS LIBROS, DONDE NO LA VE NADIE!
  Hero sad: Now the whole street knows.
    es: Ahora lo sabe toda la calle.
  Pelmot happy: THE WHOLE STREET KNEW! WHO DO YOU THINK CLAPS BACK?
    es: ¡YA LO SABÍA TODA LA CALLE! ¿QUIÉN CREES QUE LE APLAUDE A ELLA?
  completes PelmotKnows
