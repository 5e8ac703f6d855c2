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

talk CONVO_WHALE_DAY
  Hero: "Ferry to the soap dish. Prisoners only."
    es: «Ferri a la jabonera. Solo para presos».
  Hero surprised: The whale is looking at me as if it were a matter of time.
    es: La ballena me mira como si fuera cuestión de tiempo.

talk CONVO_WHALE_NIGHT
  Hero: The whale is asleep. Each time it breathes out, it squeaks.
    es: La ballena duerme. Cada vez que suelta el aire, pita.

talk CONVO_LIGHTHOUSE
  Hero: "Lighthouse. For normal to stormy hair."
    es: «Faro. Para cabello normal o tormentoso».
  Hero happy: Not one ship lost, and they all come in with a lovely shine.
    es: Ni un barco perdido, y todos llegan con un brillo precioso.

talk CONVO_SPINNER
  Hero: "Whoever lives uptown may leave the house when it stops on their colour."
    es: «Los vecinos podrán salir de casa cuando se pare en su color».
  Hero sad: It hasn't stopped since Tuesday. That explains the streets.
    es: No para desde el martes. Eso explica lo de las calles.

talk CONVO_SNAKE
  Hero: "Do not step on the snake. It is a long way back to the start."
    es: «No pise la serpiente. La salida queda muy lejos».
  Hero happy: It says it's retired. These days it only sends people back a little.
    es: Dice que está jubilada. Ya solo hace retroceder un poquito.

talk CONVO_MAYORS_DESK
  Hero: "The mayor is being wound up. Please ring."
    es: «Al alcalde le están dando cuerda. Toque el timbre».
  Hero surprised: Ring a bell? Inside an alarm clock? I'd have the whole town out of bed.
    es: ¿Un timbre? ¿Dentro de un despertador? Sacaría de la cama a toda la ciudad.

talk CONVO_MAYORS_DESK_NIGHT
  Hero: "The council has voted for five more minutes."
    es: «El pleno ha aprobado cinco minutitos más».
