# Favours among the potted plants of Brelmont, and up on the mobile.

side 404 GnomeBait: Nothing Is Biting
  es: No pican
  from omegrin
  line: Bring Omegrin bait: pick up the hot dogs in Brelmont. {0} to go.
    es: Llévale cebo a Omegrin: recoge los perritos calientes de Brelmont. Faltan: {0}.
  gather 3 HotDog
  hint at HotDogByPot
  pays 250 coins, Spring Heels
  closing CONVO_GNOME_BITE

talk CONVO_OMEGRIN_HELLO
  Omegrin happy: I'm furious. The smile is glazed on.
    es: Estoy furioso. La sonrisa es de fábrica.
talk CONVO_OMEGRIN_BEATEN
  Omegrin happy: This is the worst day of my life.
    es: Este es el peor día de mi vida.

talk CONVO_GNOME_ASK
  Omegrin happy: Thirty years of fishing in this flowerpot, and not one bite. I could scream.
    es: Treinta años pescando en esta maceta, y no pican. Estoy que grito.
  Hero: You look so cheerful!
    es: ¡Pues se te ve muy alegre!
  Omegrin happy: That's what the fish say. Bring me three hot dogs, the maggots only laugh at me.
    es: Lo mismo dicen los peces. Tráeme tres perritos calientes, que las lombrices se ríen de mí.
  gives GnomeBait

talk CONVO_GNOME_BITE
  Omegrin happy: A bite! A bite! ...I've caught the other end of my own line.
    es: ¡Han picado! ¡Han picado! ...He pescado la otra punta de mi sedal.
  Hero happy: Now you can smile!
    es: ¡Ahora sí que puedes sonreír!
  Omegrin happy: I am. This is the first time that I mean it.
    es: Ya sonrío. Es la primera vez que lo hago en serio.

side 405 BedtimeReading: Don't Look Yet
  es: No mires todavía
  from lepidor
  line: In your tower's library, read three pages about figures that you own, to tell Lepidor.
    es: En la biblioteca de tu torre, lee tres páginas de figuras tuyas para contárselas a Lepidor.
  read 3
  hint talk CONVO_COCOON_HINT
  pays 200 coins, 2 tokens
  closing CONVO_COCOON_STORY

talk CONVO_LEPIDOR_HELLO
  Lepidor: Don't look yet. I'm going to be beautiful.
    es: No mires todavía. Voy a ser una preciosidad.
talk CONVO_LEPIDOR_BEATEN
  Lepidor: I'll fight properly once I have arms.
    es: Ya lucharé bien cuando tenga brazos.

talk CONVO_COCOON_ASK
  Lepidor cross: Don't look! It's a very delicate moment.
    es: ¡No mires! Estoy en un momento muy delicado.
  Hero: How long have you been in there?
    es: ¿Cuánto llevas ahí dentro?
  Lepidor: Two springs. I can't drop off. Would you read three pages in your library, and tell me what's in them?
    es: Dos primaveras. No hay manera de dormirme. ¿Te lees tres páginas de tu biblioteca y me las cuentas?
  gives BedtimeReading

talk CONVO_COCOON_HINT
  Hero: The library is in my tower. Three pages, with my own figures in them.
    es: La biblioteca está en mi torre. Tres páginas, y que salgan figuras mías.

talk CONVO_COCOON_STORY
  Hero: "...and that is why it has a stripe."
    es: «...y por eso tiene una raya».
  Lepidor happy: How lovely. Now turn round, and come back tomor... zzz.
    es: Qué bonito. Ahora date la vuelta y vuelve maña... zzz.

talk CONVO_LEPIDOR_OUT
  Lepidor happy: You may look! What do you think?
    es: ¡Ya puedes mirar! ¿Qué te parece?
  Hero surprised: You've put on wings. Over your pyjamas.
    es: Te has puesto unas alas. Encima del pijama.
  Lepidor happy: They were in the wardrobe all along! Two springs, and nobody said so.
    es: ¡Estaban en el armario desde el principio! Dos primaveras, y nadie me dijo nada.

side 407 CentreOfAll: The Middle of Everything
  es: El centro de todo
  from quarkel
  line: Ask people in Solandria who is in the middle of the universe: {0} to go.
    es: Pregunta a la gente de Solandria quién está en el centro del universo. Faltan: {0}.
  ask 3: The middle?
    es: ¿El centro?
  answers CONVO_CENTRE_ME, CONVO_CENTRE_MOTHER, CONVO_CENTRE_PIE
  hint talk CONVO_CENTRE_HINT
  pays 300 coins, rare repaint
  closing CONVO_CENTRE_FOUND

talk CONVO_QUARKEL_HELLO
  Quarkel: Everything revolves around me. I've been standing here for years, and it always works out.
    es: Todo gira a mi alrededor. Llevo años aquí plantado, y siempre se cumple.
talk CONVO_QUARKEL_BEATEN
  Quarkel cross: You went round me the wrong way!
    es: ¡Me has rodeado en el sentido equivocado!

talk CONVO_CENTRE_ASK
  Quarkel: I've proved that I am the middle of the universe. Now I need three witnesses.
    es: He demostrado que soy el centro del universo. Ahora necesito tres testigos.
  Hero: What if they say somebody else?
    es: ¿Y si dicen que es otro?
  Quarkel happy: Then you've asked people at the edge.
    es: Entonces habrás preguntado en las afueras.
  gives CentreOfAll

talk CONVO_CENTRE_HINT
  Hero: Anybody in the streets of Solandria will know. I walk up, and choose "The middle?".
    es: En las calles de Solandria lo sabe cualquiera. Me acerco y elijo «¿El centro?».

talk CONVO_CENTRE_ME
  Them: I am. But I don't like to make a fuss about it.
    es: Soy yo. Pero no me gusta presumir.

talk CONVO_CENTRE_MOTHER
  Them: My mother. Ask anybody in the family, she'll tell you.
    es: Mi madre. Pregunta a quien quieras de la familia, que ya contesta ella.

talk CONVO_CENTRE_PIE
  Them: In the middle? The jam, I hope.
    es: ¿En el centro? La mermelada, espero.

talk CONVO_CENTRE_FOUND
  Quarkel surprised: Three witnesses, and not one for me?
    es: ¿Tres testigos, y ninguno a mi favor?
  Quarkel happy: Then it must be a very large middle. There's room for all of us.
    es: Entonces es que el centro es muy grande. Cabemos todos.

side 408 PerfectTen: Nine Point Nine
  es: Nueve coma nueve
  from pinnara
  line: Win two battles in Solandria, with two figures of level 9 or more in your team: {0} to go.
    es: Gana dos combates en Solandria con dos figuras de nivel 9 o más en tu equipo. Faltan: {0}.
  win 2
  party 2 level 9
  refusal CONVO_MARKS_REFUSAL
  hint talk CONVO_MARKS_HINT
  pays 300 coins, figure Kneado level 9
  closing CONVO_MARKS_GIVEN

talk CONVO_MARKS_ASK
  Pinnara: I've never given a ten. I've been saving it.
    es: Nunca he puesto un diez. Me lo estoy guardando.
  Hero: What would one have to do for it?
    es: ¿Y qué habría que hacer para ganárselo?
  Pinnara: Win two battles up here, with at least two figures of level 9 in the team. And point your toes.
    es: Ganar dos combates aquí arriba, con al menos dos figuras de nivel 9 en el equipo. Y estira los pies.
  gives PerfectTen

talk CONVO_MARKS_REFUSAL
  Hero: Two of my three must be of level 9, or Pinnara won't even look.
    es: Dos de mis tres tienen que ser de nivel 9, o Pinnara ni mirará.

talk CONVO_MARKS_HINT
  Hero: Anybody in Solandria who fights will do. Two of my three must be of level 9 or more.
    es: Me vale cualquiera de Solandria que luche. Dos de mis tres tienen que ser de nivel 9 o más.

talk CONVO_MARKS_GIVEN
  Pinnara: Nine point nine.
    es: Nueve coma nueve.
  Hero: What was wrong?
    es: ¿Qué ha fallado?
  Pinnara happy: Nothing. If I gave it away today, I'd have nothing to look forward to.
    es: Nada. Si lo pusiera hoy, me quedaría sin ilusiones.

side 409 WellAccessorised: Well Accessorised
  es: Con complementos
  from curvello
  line: Use an accessory three times in battle: {0} to go.
    es: Usa un accesorio tres veces en combate. Faltan: {0}.
  use 3 accessories
  hint talk CONVO_STYLE_HINT
  pays 300 coins, repaint
  closing CONVO_STYLE_SEEN

talk CONVO_STYLE_ASK
  Curvello: I've watched your figures fight. Brave, yes. But so underdressed!
    es: He visto luchar a tus figuras. Valientes, sí. ¡Pero van de cualquier manera!
  Curvello happy: Use an accessory, three times. This season, nobody leaves the box without one.
    es: Usa un accesorio, tres veces. Esta temporada, nadie sale de la caja sin uno.
  gives WellAccessorised

talk CONVO_STYLE_HINT
  Hero: I choose an accessory beside the console, before the fight. When its battery is full, I click it.
    es: El accesorio lo elijo antes de luchar, junto a la consola. Cuando se le llena la pila, hago clic en ella.

talk CONVO_STYLE_SEEN
  Curvello happy: Magnificent! Half the shelf fainted, and the other half asked where you got it.
    es: ¡Magnífico! Medio estante se ha desmayado, y el otro medio ha preguntado dónde lo compraste.

talk CONVO_VERDONEX_HELLO
  Verdonex happy: All my figures are home-grown. I planted a spare head in March.
    es: Todas mis figuras son de cosecha propia. En marzo planté una cabeza que sobraba.

side 226 Shining: In Full Bloom
  es: En plena floración
  from verdonex
  line: Feed Wubbet until a figure gains a shiny rank. Doubles count most.
    es: Da de comer a Wubbet hasta que una figura suba de rango. Las repetidas valen más.
  deliver EnhanceFig
  hint talk CONVO_SHINING_HINT
  pays 400 coins, 4 tokens
  closing CONVO_SHINING_DONE

talk CONVO_SHINING_ASK
  Verdonex: I've tried compost, I've tried singing. My figures just won't shine.
    es: He probado con abono y he probado a cantarles. Mis figuras no brillan.
  Verdonex happy: I hear you keep a Wubbet. Feed it until something gleams, and tell me what you did.
    es: Dicen que tienes un Wubbet. Dale de comer hasta que algo reluzca, y me cuentas cómo se hace.
  gives Shining

talk CONVO_SHINING_HINT
  Hero: The Wubbet lives in my tower. I open a figure of level 5 in the toybox, and choose to enhance it.
    es: El Wubbet vive en mi torre. Abro una figura de nivel 5 en el baúl y elijo mejorarla.

talk CONVO_SHINING_DONE
  Hero: You let it burp on them.
    es: Hay que dejar que les eructe encima.
  Verdonex sad: I think I'll keep on with the singing.
    es: Creo que seguiré con lo de cantar.
