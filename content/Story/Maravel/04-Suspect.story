story 49 LabResults: The Results
  es: Los resultados
  from constabel
  line: Fetch the laboratory's letter from the mailbox.
    es: Recoge la carta del laboratorio en el buzón.
  receive
  hint at Mailbox
  pays 60 coins, 2 tokens
  closing CONVO_LAB_RESULTS
  next TheSuspect

talk CONVO_LAB_RESULTS
  Hero: "Dear police, it is sticky tape. We suspect somebody who likes boxes."
    es: «Querida policía: es celo. Sospechamos de alguien a quien le gusten las cajas».
  Constabel surprised: Hoardwin! He owns four hundred and twelve, and he wears one.
    es: ¡Hoardwin! Tiene cuatrocientas doce, y una la lleva puesta.
  Constabel: He's hired Dealwick as a bodyguard. Beat them both, and I'll be right behind you with the form.
    es: Ha contratado a Dealwick de guardaespaldas. Venza a los dos, que yo voy detrás con el impreso.

story 50 TheSuspect: The Obvious Suspect
  es: El sospechoso evidente
  from constabel
  line: Beat Hoardwin and his bodyguard, Dealwick.
    es: Vence a Hoardwin y a su guardaespaldas, Dealwick.
  beat dealwick
  beat hoardwin
  hint hoardwin
  pays 150 coins, figure Kneado level 4
  closing CONVO_HOARDWIN_CLEARED
  next SignUp

talk CONVO_HOARDWIN_HELLO
  Hoardwin happy: This one held a toaster. You can still smell the instructions.
    es: En esta venía una tostadora. Todavía huele a instrucciones.
  Hero: Do you ever put anything in them?
    es: ¿Y nunca les metes nada?
  Hoardwin cross: Don't be disgusting.
    es: Qué ordinariez.

talk CONVO_DEALWICK_GUARD
  Dealwick: Nobody gets to Hoardwin except through me. Or by walking round me.
    es: Nadie llega a Hoardwin sin pasar por encima de mí. O por un lado.
  Dealwick cross: He's paying me in lids, so let's make this quick.
    es: Me paga en tapas de caja, así que acabemos pronto.

talk CONVO_HOARDWIN_ACCUSED
  Hero cross: Hoardwin, I've come about the boxes.
    es: Hoardwin, vengo por lo de las cajas.
  Hoardwin surprised: You can't have them! They're all I've got to keep nothing in!
    es: ¡No te las llevarás! ¡Son lo único que tengo para no guardar nada!

talk CONVO_HOARDWIN_CLEARED
  Hero cross: Confess! You've been sealing figures into boxes.
    es: ¡Confiesa! Has estado precintando figuras en sus cajas.
  Hoardwin surprised: Into them? And ruin a perfectly empty box?
    es: ¿Dentro? ¿Y estropear una caja perfectamente vacía?
  Hoardwin sad: I only buy figures for the packaging. Take this one, it was in the way.
    es: Yo las figuras las compro por el envase. Llévate esta, que estorbaba.
  Constabel sad: Innocent. And I'd filled in his name so neatly.
    es: Inocente. Con lo bonito que me había quedado su nombre en el impreso.
  Hero: Then I'll have to win that cup, and let Grevane come to me.
    es: Pues tendré que ganar esa copa, y que sea Grevane quien venga a mí.

story 51 SignUp: Six of the Best
  es: Media docena
  from mrtobbin
  line: Ask Mr. Tobbin to put you down for the pet shop's cup.
    es: Pide al señor Tobbin que te apunte a la copa de la tienda de mascotas.
  tell
  hint mrtobbin
  pays 200 coins, Guard Teddy
  closing CONVO_TOBBIN_POLISHING
  next FirstCup

talk CONVO_TOBBIN_SIGNUP
  immediate
  Hero happy: I have my six. Put me down for the cup!
    es: Ya tengo mis seis. ¡Apúnteme a la copa!
  MrTobbin happy: Splendid! And all a little scratched already, I see.
    es: ¡Espléndido! Y ya todas con algún rasguño, por lo que veo.
  Hero: I'm doing it for Popsley. Grevane beat him too.
    es: Lo hago por Popsley. A él también le ganó Grevane.
  MrTobbin sad: Three to one, poor lad. And he played so nicely.
    es: Tres a uno, pobre crío. Con lo bien que jugó.
  Hero cross: We're looking for a man with a hedgehog under his nose.
    es: Buscamos a un hombre con un erizo debajo de la nariz.
  MrTobbin surprised: I shall keep my eyes open.\nAh-tiddly-CHOO!
    es: Tendré los ojos bien abiertos.\n¡Achís-catapún!
  Hero happy: Bless you. What would we do without you?
    es: Salud. ¿Qué haríamos sin usted?
  achievement PV2_TALKOFTHETOWN
  completes SignUp

talk CONVO_TOBBIN_POLISHING
  Hero happy: So when does the cup begin?
    es: ¿Y cuándo empieza la copa?
  MrTobbin: Whenever you knock on the drum. I've just finished polishing the cup, and nobody has asked to see it yet.
    es: En cuanto llames al tambor. Acabo de sacarle brillo a la copa, y aún no me ha pedido nadie que se la enseñe.
  Hero surprised: And if my six aren't ready?
    es: ¿Y si mis seis aún no están listas?
  MrTobbin happy: Help whoever has a "!" on the map. Read your letters, do the daily mission, and chase whatever glints.
    es: Ayuda a quien tenga un «!» en el mapa. Lee tus cartas, haz la misión diaria y persigue todo lo que brille.

talk CONVO_TOBBIN_LATER
  immediate
  MrTobbin happy: The cup is held on the drum, as often as you like. And half the town could use a hand.
    es: La copa se juega en el tambor, tantas veces como quieras. Y media ciudad necesita que le echen una mano.
  MrTobbin sad: Off you go and play. I'll hold your coat.
    es: Anda, ve a jugar. Yo te guardo el abrigo.
  gives FirstCup

talk CONVO_CONSTABEL_LATER
  Constabel: I've questioned every hedgehog in town. They all curled up.
    es: He interrogado a todos los erizos de la ciudad. Se han cerrado en banda.
