# Act 3, in town. Whoever asks nicely gets further than whoever commands: nobody has tried it on Mr. Tobbin yet.

story 120 HomeAgain: Home Again
  es: De vuelta a casa
  from popsley
  line: Both trails lead back to Figwick. Go home.
    es: Los dos rastros llevan de vuelta a Figwick. Vuelve a casa.
  reach 1 BackInFigwick
  hint popsley
  pays 200 coins
  closing CONVO_HOME_AGAIN
  next Starfish

talk CONVO_HOME_AGAIN
  Popsley happy: You're back! I've sat on the kerb every day. I'm still not allowed to cross.
    es: ¡Has vuelto! Me he sentado en el bordillo todos los días. Todavía no me dejan cruzar.
  Hero: The boxes came out of Mr. Tobbin's own cupboard. The masked man lives here, among us!
    es: Las cajas salían del armario del señor Tobbin. ¡El enmascarado vive aquí, entre nosotros!
  Popsley surprised: I won't tell anybody! Only Mr. Tobbin.
    es: ¡No se lo diré a nadie! Solo al señor Tobbin.
  Popsley: And the big clam on the beach wants to see you. It says that it's urgent, and then it shuts.
    es: Y la almeja gigante de la playa quiere verte. Dice que es urgente y luego se cierra.

talk CONVO_TOBBIN_RETURNED
  immediate
  MrTobbin happy: Home again! Does every one of those scratches have a story?
    es: ¡Ya en casa! ¿Cada uno de esos arañazos tiene su historia?
  Hero happy: Every one.
    es: Todos y cada uno.
  MrTobbin sad: How very nice that must be.
    es: Qué bonito tiene que ser eso.

story 16 Starfish: Five Starfish
  es: Cinco estrellas de mar
  from tidemar
  line: Find out what the big clam on Basin Beach wants.
    es: Averigua qué quiere la almeja gigante de la playa.
  tell
  hint at Clam
  animation StarFishPathAnimation
  next BasinBowl

talk CONVO_CLAM_TIDEMARREVEAL
  Tidemar cross: My hall lies at the bottom of the basin! It only rises when five starfish shine, and they refuse.
    es: ¡Mi sala está en el fondo del lavabo! Solo sube cuando brillan cinco estrellas de mar, y se niegan.
  Hero: What did you say to them?
    es: ¿Qué les has dicho?
  Tidemar: "Shine, or else."
    es: «O brilláis, o ya veréis».
  Hero: Have you tried asking?
    es: ¿Y has probado a pedírselo?
  Tidemar surprised: Asking? Does that work?
    es: ¿Pedírselo? ¿Eso funciona?
  Hero happy: Dear starfish, would you like to shine for us?
    es: Queridas estrellas, ¿os apetece brillar un ratito?
  completes Starfish

story 18 BasinBowl: In at the Deep End
  es: De cabeza al agua
  from tidemar
  line: Win the Basin Bowl, in the hall that has risen on the beach.
    es: Gana el Trofeo del Lavabo, en la sala que ha salido a flote en la playa.
  tournament Data/Tournaments/BasinBowl
  hint at BeachHallEntrance
  pays 650 coins, 3 tokens
  closing CONVO_VESK_AFTER3RDTOURNY
  next SixToStart

talk CONVO_VESK_AFTER3RDTOURNY
  Grevane: In the second round you sent in the little one. I'd never have dared.
    es: En la segunda ronda sacaste a la pequeña. Yo no me habría atrevido.
  Hero surprised: You were watching? From where?
    es: ¿Nos estaba mirando? ¿Desde dónde?
  Grevane surprised: From the back. Behind the prizes.
    es: Desde el fondo. Detrás de los premios.
  Hero: But that's where Mr. Tobbin stands. He would have told me.
    es: Pero si ahí se pone el señor Tobbin. Me lo habría dicho.
  Grevane: No doubt. A most reliable man.
    es: Sin duda. Un hombre muy de fiar.
  Grevane cross: But you go about opening boxes, and there are laws against that. I've written to the police!
    es: Pero vas por ahí abriendo cajas, y hay leyes contra eso. ¡He escrito a la policía!

story 19 SixToStart: Six to Start
  es: Con un seis se sale
  from dovrel
  line: The gate to Kinovale opens only for a six. See how the throwing is going.
    es: La verja de Kinovale solo se abre con un seis. Mira cómo van las tiradas.
  tell
  hint at UptownGate
  animation OpenUptownGateAnimation
  next UptownMasters

talk CONVO_GATE_SIX
  immediate
  [Pelmot Tarnex Vessin Kolvira] Dovrel: It only opens for a six. I've been throwing since Tuesday, and my arm has never looked better.
    es: Solo se abre con un seis. Llevo tirando desde el martes, y nunca he tenido el brazo tan bonito.
  [Dovrel] Kolvira: It only opens for a six. I haven't failed to throw one: several sixes have been postponed.
    es: Solo se abre con un seis. No es que no me salga: hay varios seises aplazados.
  Hero: You've thrown a one. What's on the underside?
    es: Ha salido un uno. ¿Y qué hay en la cara de abajo?
  [Pelmot Tarnex Vessin Kolvira] Dovrel surprised: A six! But does that count?
    es: ¡Un seis! Pero... ¿eso vale?
  [Dovrel] Kolvira surprised: A six! But does that count?
    es: ¡Un seis! Pero... ¿eso vale?
  Hero happy: It's a gate. It hasn't read the rules.
    es: Es una verja. No se ha leído el reglamento.
  completes SixToStart

talk CONVO_DOVREL_UPTOWNGATECODE2 in Conversations
  [Pelmot Tarnex Vessin Kolvira] Dovrel happy: After you. I'd like to be seen arriving a little later.
    es: Pasa, pasa. A mí me gusta que me vean llegar un poco más tarde.
  [Dovrel] Kolvira happy: I'm counting that as my six.
    es: Ese seis me lo apunto yo.

story 20 UptownMasters: All the Way Up
  es: Hasta arriba del todo
  from hobbleton
  line: Win the Uptown Masters, in the crown in the middle of Kinovale.
    es: Gana el Máster del Barrio Alto, en la corona que hay en Kinovale.
  tournament Data/Tournaments/UptownMasters
  hint at UptownHallEntrance
  pays 750 coins, 3 tokens
  closing CONVO_UNBOXING_ARREST
  next ThinkItOver

talk CONVO_UNBOXING_ARREST
  Constabel cross: In the name of the law! You are accused of reckless unboxing, on forty-one counts.
    es: ¡En nombre de la ley! Se le acusa de desembalaje temerario, con cuarenta y un cargos.
  Hero surprised: But that's what boxes are for!
    es: ¡Pero si las cajas son para eso!
  Constabel: I have here an anonymous letter. The writer has sneezed on it, so it's evidence.
    es: Tengo aquí una carta anónima. Quien la escribió estornudó encima, así que es una prueba.
  Hero: What did the sneeze sound like?
    es: ¿Y cómo sonaba el estornudo?
  Constabel: In writing they're all alike.
    es: Por escrito son todos iguales.
  Constabel sad: It's the Naughty Corner for you. Mind your head as you get into the whale.
    es: Al rincón de pensar. Cuidado con la cabeza al entrar en la ballena.

talk CONVO_GATE_SHUT
  Hero: "To enter Kinovale, please throw a six."
    es: «Para entrar en Kinovale, saque un seis».
  Hero sad: I've got six figures. The gate says that isn't what it meant.
    es: Yo tengo seis figuras. La verja dice que no se refería a eso.
