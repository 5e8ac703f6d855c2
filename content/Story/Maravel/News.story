news 1 Crumbs: The weather
  text: Crumbs expected by noon, some of them buttered. Later, a large foot from the west.
  after FirstFight
  days 1
  clock 60
  lasts 25
  repeats 3

news 2 StreetOpen: Street reopened
  text: Police have opened the closed street. "Nothing happened there," says Constabel, "and we have caught it."
  after StickyEvidence
  days 1
  clock 150
  lasts 20

news 3 Hedgehogs: Hedgehogs protest
  text: "None of us has ever lived under a nose," says their spokesman. He suggests that police look up the word "moustache".
  after SignUp
  days 1
  clock 150
  lasts 25

news 4 HallOpen: Freshly painted
  text: The Versus Hall, at the southern edge of Figwick, is open. Its paint is dry, but for one handprint.
  after Tremor
  days 1
  clock 100
  lasts 30
