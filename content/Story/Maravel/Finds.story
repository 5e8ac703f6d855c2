# What the glints of Prefabs/City/Maravel/MaravelFinds lead to.

talk CONVO_FINDS_NOTE
  Hero surprised: A note, in very small writing: "Lost, one round marble. Doesn't come when called."
    es: Una nota con letra diminuta: «Se busca canica redonda. No viene cuando la llamas».
  Hero: "Last seen heading downhill, looking pleased with itself."
    es: «Vista por última vez cuesta abajo, muy satisfecha de sí misma».
  Hero happy: Downhill is south. I'll look for something that glints.
    es: Cuesta abajo es al sur. Buscaré algo que brille.
  gives Marble

side 900 Marble: Lost Marble
  es: La canica perdida
  line: Find the marble that glints on the southernmost road.
    es: Encuentra la canica que brilla en la calle más al sur.
  investigate
  hint at MarbleGlint
  pays 60 coins, 1 token

mail 900 Winner: You may have won
  es: Puede que haya ganado
  text: Dear Lucky Winner,\n\nYou have been chosen out of one. To receive your ENORMOUS PRIZE, leave 30 coins at the glint near the police station.\n\nThis is not a trick. We have checked.
    es: Querida persona agraciada:\n\nHa sido elegida entre una. Para recibir su PREMIO ENORME, deje 30 monedas en el destello junto a la comisaría.\n\nNo es un timo. Lo hemos comprobado.
  signed: A Real Prince
    es: Un Príncipe de Verdad
  after Marble
  gives Prize

side 901 Prize: The Enormous Prize
  es: El premio enorme
  line: Leave 30 coins at the glint near the police station.
    es: Deja 30 monedas en el destello junto a la comisaría.
  investigate
  hint at ScamGlint
  pays 30 coins, 1 green egg
  closing CONVO_FINDS_PRIZE

talk CONVO_FINDS_PRIZE
  Constabel cross: You paid? I wrote that letter myself, to test public vigilance.
    es: ¿Ha pagado? Esa carta la escribí yo, para poner a prueba a la ciudadanía.
  Hero sad: So there's no prize.
    es: O sea, que no hay premio.
  Constabel: Promising a prize and not giving one is an offence. Take this egg before I have to arrest me.
    es: Prometer un premio y no darlo es delito. Tome este huevo antes de que tenga que detenerme.

mail 901 Runaway: Have you seen him?
  es: ¿Lo han visto?
  text: Dear neighbours,\n\nMy Dustbert went out after a crumb and hasn't come back. He won't have gone far: he turns round at every wall.\n\nPlease leave him on my doormat, just west of where he glints.
    es: A todo el vecindario:\n\nMi Dustbert salió detrás de una miga y no ha vuelto. No andará lejos: se da la vuelta en cada pared.\n\nDéjenlo en mi felpudo, justo al oeste de donde brilla.
  signed: The house with the crumbs
    es: La casa de las migas
  after Prize
  gives Homesick

side 902 Homesick: The Runaway
  es: El fugitivo
  line: Find Dustbert by the park. His home glints further west.
    es: Busca a Dustbert junto al parque. Su casa brilla más al oeste.
  investigate
  hint at RunawayGlint
  pays 40 coins, blind Zizzet level 3 or Ocellan level 3 or Gumlo level 3
