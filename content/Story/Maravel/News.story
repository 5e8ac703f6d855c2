news 1 Crumbs: The weather
  es: El tiempo
  text: Crumbs expected by noon, some of them buttered. Later, a large foot from the west.
    es: Se esperan migas hacia el mediodía, algunas con mantequilla. Por la tarde, un gran pie de componente oeste.
  after FirstFight
  days 1
  clock 60
  lasts 25
  repeats 3

news 2 StreetOpen: Street reopened
  es: Calle reabierta
  text: Police have opened the closed street. "Nothing happened there," says Constabel, "and we have caught it."
    es: La policía ha abierto la calle cortada. «Allí no pasó nada», declara Constabel, «y ya lo hemos detenido».
  upon StickyEvidence
  lasts 20

news 3 Hedgehogs: Hedgehogs protest
  es: Los erizos protestan
  text: "None of us has ever lived under a nose," says their spokesman. He suggests that police look up the word "moustache".
    es: «Ninguno de nosotros ha vivido jamás bajo una nariz», afirma su portavoz. Sugiere a la policía que busque la palabra «bigote».
  after SignUp
  days 1
  clock 150
  lasts 25
