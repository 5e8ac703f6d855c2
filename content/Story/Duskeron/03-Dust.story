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
