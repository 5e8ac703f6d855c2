# What the things in the streets have to say.

talk CONVO_POLICETAPE
  Hero: "Street closed while the police look for a reason."
    es: «Calle cortada mientras la policía busca un motivo».
  Hero sad: It comes up to my knee. But it is very official.
    es: Me llega a la rodilla. Pero es muy oficial.

talk CONVO_DRAWER_PASSWORD
  Hero: The drawer slides open a crack. Somebody whispers: "Password?"
    es: El cajón se abre un dedo. Alguien susurra: «¿Contraseña?».
  Hero surprised: ...Please?
    es: ¿Por... favor?
  Hero sad: "That was last week's." They're having a tournament in there: I can hear the socks cheering.
    es: «Esa era la de la semana pasada». Ahí dentro hay un torneo: oigo animar a los calcetines.

talk CONVO_SPYGLASS_DAY
  Hero: "See the whole of Figwick from here."
    es: «Vea todo Figwick desde aquí».
  Hero surprised: There are six of it, and they're all going round.
    es: Hay seis, y todos dan vueltas.
  Hero happy: I'd like to live in the purple one.
    es: Me gustaría vivir en el morado.

talk CONVO_SPYGLASS_NIGHT
  Hero: "See the whole of Figwick from here."
    es: «Vea todo Figwick desde aquí».
  Hero sad: Six kinds of dark.
    es: Seis clases de oscuridad.
