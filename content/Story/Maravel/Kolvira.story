# Kolvira's secret. Whoever plays one of those who are asked has that mission done for him, so these three don't lead to each other.

side 61 VessinKnows: What the Ghost Knows
  line: Ask Vessin, near the big drum, whether she knows Kolvira's secret.
  tell 1 VessinIsOneself
  hint vessin
  pays 3 tokens
  auto

talk CONVO_KOLVIRA_ABOUT_VESSIN
  immediate
  Kolvira: I have a secret. Go and ask Vessin whether she knows it.
  Hero: What is it?
  Kolvira cross: If I told you, somebody would know it.
  gives VessinKnows

talk CONVO_VESSIN_KOLVIRA in both
  immediate
  Hero: Do you know Kolvira's secret?
  Vessin: She practises at night, against the ghost. It has walked straight through her seventeen times.
  Hero surprised: So she has lost seventeen battles?
  Vessin happy: None. It's one battle, and it isn't over.
  completes VessinKnows

side 63 TarnexKnows: What the Shark Knows
  line: Ask Tarnex, on Basin Beach, what his shark knows about Kolvira.
  tell 1 TarnexIsOneself
  hint tarnex
  pays 200 coins
  auto

talk CONVO_KOLVIRA_ABOUT_TARNEX
  immediate
  Kolvira: Tarnex's shark smiled at me. I think he knows something.
  Hero: He's a shark. He always looks like that.
  Kolvira cross: Then he has known it all along! Go and ask.
  gives TarnexKnows

talk CONVO_TARNEX_KOLVIRA in both
  immediate
  Hero: Does the shark know anything about Kolvira?
  Tarnex: She sends him a card whenever we beat her. "Well played. This never happened."
  Hero surprised: And what does he do with them?
  Tarnex happy: He sleeps on them. He has never had post before.
  completes TarnexKnows

side 65 PelmotKnows: What Everybody Knows
  line: Ask Pelmot, by the toy shop, about Kolvira's secret. Quietly.
  tell 1 PelmotIsOneself
  hint pelmot
  pays 3 tokens
  auto

talk CONVO_KOLVIRA_ABOUT_PELMOT
  immediate
  Kolvira: Find out whether Pelmot knows my secret. But quietly!
  Hero surprised: Quietly? Pelmot?
  Kolvira sad: Take a cushion.
  gives PelmotKnows

talk CONVO_PELMOT_KOLVIRA in both
  immediate
  Hero: Psst. Do you know Kolvira's secret?
  Pelmot happy: SHE CLAPS WHEN WE WIN! BEHIND THE BOOKS, WHERE NOBODY CAN SEE HER!
  Hero sad: Now the whole street knows.
  Pelmot happy: THE WHOLE STREET KNEW! WHO DO YOU THINK CLAPS BACK?
  completes PelmotKnows
