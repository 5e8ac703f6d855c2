mail 301 Scarf: You have been under the bed
  es: Has estado debajo de la cama
  text: I hear that you won, against my own lawyer.\n\nI also hear that you went about down there without a scarf. Dust gets everywhere: I have been sneezing since Monday.\n\nStop playing. And wash your knees.
    es: Me dicen que has ganado, y contra mi propio abogado.\n\nTambién me dicen que andas por ahí abajo sin bufanda. El polvo se mete en todas partes: llevo estornudando desde el lunes.\n\nDeja de jugar. Y lávate las rodillas.
  signed: Grevane
    es: Grevane
  after OddSockCourt
  days 1

mail 302 Invoice: Our fee
  es: Nuestros honorarios
  text: For losing to you: 1 hour.\nFor being very upset about it: 3 hours.\nFor packing up a building in the rain: there was no rain, but it felt like it.\n\nWe enclose nothing, and expect it back.
    es: Por perder contra usted: 1 hora.\nPor llevarnos un disgusto: 3 horas.\nPor recoger un edificio bajo la lluvia: no llovía, pero esa era la sensación.\n\nNo adjuntamos nada y esperamos su devolución.
  signed: Veltrane and Partners
    es: Veltrane y Asociados
  after OddSockCourt
  days 2

news 300 Slippers: The weather
  es: El tiempo
  text: Towards evening, two slippers from above, a few minutes apart. By morning they will have gone out again.
    es: Al anochecer, dos zapatillas procedentes de arriba, con unos minutos de diferencia. Por la mañana volverán a salir.
  after NobodyIsLost
  clock 40
  lasts 25
  repeats 3

news 301 SockSeen: Sock seen alone
  es: Un calcetín, solo
  text: A single sock has been seen dancing by itself in Torch Street. Neighbours report that it was not lonely, and that it led.
    es: Han visto un calcetín suelto bailando solo en la calle de las linternas. Según el vecindario, no estaba triste y llevaba el paso.
  after SingleSocks
  days 1
  clock 100
  lasts 25
