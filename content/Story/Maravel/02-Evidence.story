story 45 ReportIt: A Case for the Police
  es: Un caso para la policía
  from popsley
  line: Tell Constabel what happened. Look for the tall blue helmet.
    es: Cuéntaselo todo a Constabel. Busca el casco alto y azul.
  tell
  hint constabel
  pays 60 coins
  next StickyEvidence

talk CONVO_CONSTABEL_HELLO
  Constabel: Move along, there's nothing to see here.
    es: Circule, que aquí no hay nada que ver.
  Constabel happy: It took me years to get it that way.
    es: Mis años me ha costado.

talk CONVO_CONSTABEL_REPORT
  immediate
  Hero cross: I want to report a masked man. He puts toys back in their boxes.
    es: Vengo a denunciar a un enmascarado. Mete los juguetes en sus cajas.
  Constabel surprised: Tidying up? In broad lamplight?
    es: ¿Recogiendo? ¿A plena luz de la lámpara?
  Constabel: I've had a street closed for days on account of him. It was the wrong street, but it's very well closed.
    es: Llevo días con una calle cortada por su culpa. Me equivoqué de calle, pero está muy bien cortada.
  Constabel: He drops bits of sticky tape. Bring me five, because the form has five boxes.
    es: Va perdiendo trozos de celo. Tráigame cinco, que el impreso tiene cinco casillas.
  completes ReportIt

story 46 StickyEvidence: Sticky Evidence
  es: Pruebas pegajosas
  from constabel
  line: Pick up the glinting tape around the park: {0} to go.
    es: Recoge el celo que brilla junto al parque. Faltan: {0}.
  find 5 Sticky Tape
  hint at TapeRoll
  pays 80 coins, figure Wobbelle level 2
  closing CONVO_CONSTABEL_EVIDENCE
  next TheWitness

talk CONVO_CONSTABEL_WAITING
  Constabel: The tape is around the park, wherever it glints. Don't sit on it.
    es: El celo está por el parque, allí donde brille. No se siente encima.
  Constabel sad: That's how we lost the last piece of evidence. I still have it on me.
    es: Así perdimos la última prueba. Todavía la llevo puesta.

talk CONVO_CONSTABEL_EVIDENCE
  Constabel happy: Five! I'll post them to the laboratory, and open that street again.
    es: ¡Cinco! Los mando al laboratorio y vuelvo a abrir esa calle.
  Constabel: Have this figure from Lost Property. It keeps trembling at me.
    es: Quédese esta figura de Objetos Perdidos. No para de temblarme.
  Hero: Were there no witnesses?
    es: ¿No hubo testigos?
  Constabel sad: Granny Naggins sees everything. But she only talks to people who beat her, and I've tried eleven times.
    es: La abuela Naggins lo ve todo. Pero solo habla con quien le gana, y yo llevo once intentos.
