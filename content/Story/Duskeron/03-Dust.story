story 100 SmilePlease: Smile, Please
  es: Sonría, por favor
  from puffmonger
  line: Switch off the little cameras on the dust meadows of Dunmarrow: {0} to go.
    es: Apaga las camaritas de las praderas de polvo de Dunmarrow. Faltan: {0}.
  gather 4 SecurityCamera
  hint at CameraByMeadow
  pays 250 coins, figure Yulnik level 9
  closing CONVO_CAMERAS_OFF
  next NextTuesday

talk CONVO_PUFFMONGER_CAMERAS
  Puffmonger sad: Somebody has put up cameras, and my dust bunnies are shy. They've stopped rolling.
    es: Alguien ha puesto cámaras, y mis pelusas son muy tímidas. Han dejado de rodar.

talk CONVO_CAMERAS_OFF
  Puffmonger happy: Look, they're rolling again! Who puts up four cameras to look at dust?
    es: ¡Mira, ya vuelven a rodar! ¿Quién pone cuatro cámaras para mirar el polvo?
  Hero: They weren't looking at the dust. They all pointed at whoever was playing in it.
    es: No miraban el polvo. Apuntaban todas a quien jugaba en él.
  Hero: There's a label on the film: "Tuesday. They had fun again."
    es: La película lleva una etiqueta: «Martes. Se han vuelto a divertir».
  Hero cross: What sort of villain films people having fun?
    es: ¿Qué clase de villano graba a la gente divirtiéndose?
  Puffmonger: One who'd like to be asked along, I'd say. But I only know about dust.
    es: Uno al que le gustaría que lo invitaran, diría yo. Pero yo solo entiendo de polvo.
  Puffmonger: There's a humming in Crumb Road, too. It has been going on since next week.
    es: Y en la calle de las migas se oye un zumbido. Lleva ahí desde la semana que viene.

story 102 NextTuesday: A Visitor from Next Tuesday
  es: Una visita del martes que viene
  from puffmonger
  line: Find out what is humming in Crumb Road, in Dunmarrow.
    es: Averigua qué es lo que zumba en la calle de las migas, en Dunmarrow.
  investigate
  hint at TuesdaySpot
  pays 150 coins, Ice Bulb
  next ColdLight

talk CONVO_TUESDAY_VISITOR
  Tickmaro happy: There you are! Just as I remember you.
    es: ¡Aquí estás! Tal como te recordaba.
  Hero surprised: We've never met.
    es: Si no nos conocemos.
  Tickmaro: Not yet. On Tuesday we get on famously, and I owe you a sandwich.
    es: Todavía no. El martes nos llevamos de maravilla y te debo un bocadillo.
  Tickmaro: You asked me to bring you this, and a riddle: it's cold to the touch, and warm to look at. You guess it on Sunday.
    es: Me pediste que te trajera esto y una adivinanza: es frío al tacto y cálido a la vista. Lo aciertas el domingo.
  Hero: It's a light bulb.
    es: Es una bombilla.
  Tickmaro sad: There goes Sunday. I'd better leave, before you find out what's for lunch.
    es: Adiós domingo. Me voy, antes de que averigües qué hay de comer.
  completes NextTuesday

story 93 ColdLight: The Ice Bulb
  es: La bombilla de hielo
  from puffmonger
  line: Screw the Ice Bulb into the great dead torch, at the north end of Dunmarrow.
    es: Enrosca la bombilla de hielo en la gran linterna apagada, al norte de Dunmarrow.
  deliver
  hint at DeadTorch
  pays 300 coins, 2 tokens, Bedside Manner
  closing CONVO_TORCH_LIT
  next EndOfTheTape

talk CONVO_TORCH_DEAD
  Hero: A torch as big as a house, and not a spark in it.
    es: Una linterna tan grande como una casa, y ni una chispa.
  Hero sad: There's a note: "Gone to look for a new bulb. Back when I can see the way."
    es: Hay una nota: «He ido a buscar otra bombilla. Vuelvo cuando vea el camino».

talk CONVO_TORCH_CLICKS
  Hero: It's cold, it squeaks, and...
    es: Está helada, chirría y...
  Hero happy: Click! It fits! I must remember to ask for it on Tuesday.
    es: ¡Clic! ¡Encaja! El martes tengo que acordarme de pedirla.
  completes ColdLight

talk CONVO_TORCH_SHINES
  Hero happy: It's so bright that I can see what I had for breakfast. There's some on my sleeve.
    es: Da tanta luz que veo lo que he desayunado. Lo llevo en la manga.

talk CONVO_TORCH_LIT
  Puffmonger surprised: Light! My bunnies have never seen their own shadows. They're introducing themselves.
    es: ¡Luz! Mis pelusas nunca habían visto su sombra. Se están presentando.
  Hero happy: And there's the tape! It runs right across the meadow, to that huge roll.
    es: ¡Y ahí está el celo! Cruza toda la pradera, hasta aquel rollo enorme.
  Puffmonger: That's Gelatrix's. People do visit her, but they never seem to come away.
    es: Es la casa de Gelatrix. Visitas tiene, pero no hay quien se despegue de allí.

story 103 EndOfTheTape: The End of the Tape
  es: Donde acaba el celo
  from puffmonger
  line: Beat Gelatrix, who makes the tape, and she'll tell you who buys it.
    es: Vence a Gelatrix, que fabrica el celo, y te dirá quién se lo compra.
  beat gelatrix
  hint gelatrix
  pays 500 coins, 3 tokens, Inspector Lens
  closing CONVO_GELATRIX_TELLS
  last

talk CONVO_GELATRIX_WAITS
  Gelatrix happy: Do come closer. It's a little tacky in here, but so am I.
    es: Acércate, acércate. Está todo un poco pegajoso, pero yo también.
talk CONVO_GELATRIX_CLINGS
  Gelatrix happy: A visitor! Do sit down. You won't be getting up again.
    es: ¡Una visita! Siéntate, siéntate. Ya no te levantas.
  Hero: I only want to know who buys your tape.
    es: Solo quiero saber quién te compra el celo.
  Gelatrix: I never give a customer away. I'm much too attached to them.
    es: Yo no suelto a un cliente así como así. Les cojo mucho apego.

talk CONVO_GELATRIX_TELLS
  Gelatrix sad: You've come unstuck. Everybody does, in the end.
    es: Te has despegado. Al final se despega todo el mundo.
  Gelatrix: He takes forty rolls a month, and he pays in rosettes. All of them first prizes.
    es: Se lleva cuarenta rollos al mes y paga en escarapelas. Todas de primer premio.
  Hero surprised: So he's a champion!
    es: ¡Entonces es un campeón!
  Gelatrix: They've never been pinned on anybody. Look: not one little hole.
    es: Nadie se las ha prendido nunca. Mira: ni un agujerito.
  Hero happy: A champion who's afraid of pins. The net is closing!
    es: Un campeón que les tiene miedo a los alfileres. ¡El cerco se estrecha!

talk CONVO_GELATRIX_HELLO
  Gelatrix happy: I've kept a little of everybody who ever called. Mostly fluff.
    es: De toda visita me quedo con algo. Pelusa, sobre todo.
talk CONVO_GELATRIX_BEATEN
  Gelatrix: Go on, then. I'll just hold on to this sleeve until you're back.
    es: Anda, vete. Yo me quedo con esta manga hasta que vuelvas.

# The way on: up to the shelf for whoever hasn't been there, else home.

story 119 UpToTheLight: Up to the Light
  es: Hacia la luz
  from wynder
  line: Ride up to the windowsill with Wynder, the yo-yo. He dangles by the big slipper.
    es: Sube al alféizar con Wynder, el yoyó. Cuelga junto a la zapatilla grande.
  reach
  hint wynder
  pays 100 coins
  next PleaseDontTouch

talk CONVO_DUSKERON_UPWARD
  Duskara: So that was his tape. But the boxes that he seals come from up there, dear, from the good shelf by the window.
    es: Así que ese era su celo. Pero las cajas que precinta vienen de allá arriba, cielo, del estante bueno de la ventana.
  Hero: How does one get up there from under a bed?
    es: ¿Y cómo se sube hasta allí desde debajo de una cama?
  Duskara happy: Wynder has just come down, by the slipper. If you're quick, you'll catch him before he goes up again.
    es: Wynder acaba de bajar, junto a la zapatilla. Si te das prisa, lo pillas antes de que vuelva a subir.
  gives UpToTheLight

talk CONVO_WYNDER_UP
  immediate
  Wynder happy: Going up!
    es: ¡Subo!
  Wynder sad: ...Going down.
    es: ...Bajo.
  Hero: Could you take me up to the window?
    es: ¿Me subes a la ventana?
  Wynder happy: Hold on to my string, and let go at the top. I never manage it.
    es: Agárrate a mi cuerda y suéltate arriba del todo. A mí no me sale nunca.
  then scene City_Solandria PathNode_SolanExit

talk CONVO_WYNDER_DOWN_HERE
  Wynder sad: People say that I always come back. It isn't loyalty, it's string.
    es: Dicen que siempre vuelvo. No es lealtad: es la cuerda.
  Wynder happy: The taxi knows the way by now. I'll go up and look, and tell you if it's still there!
    es: El taxi ya se sabe el camino. ¡Yo subo a mirar y te digo si sigue ahí!

talk CONVO_DUSKERON_HOMEWARD
  Duskara: You've been up on the shelf and down under the bed, dear, and you still haven't got him.
    es: Has estado en lo alto del estante y debajo de la cama, cielo, y sigues sin dar con él.
  Duskara happy: When I can't find a thing, I go back to where I had it last.
    es: Yo, cuando no encuentro algo, vuelvo a donde lo tuve por última vez.
  Hero surprised: Figwick!
    es: ¡Figwick!
  gives HomeAgain
