# The middle of act 1: the hero starts again, and looks into a case. Three things point at Mr. Tobbin, and nobody notices: the
# sneeze, the "hedgehog" under the mask, and the score of Popsley's battle, which Popsley tells to the hero alone.

story 43 WhoseTape: Whose Tape Is This?
  es: ¿De quién es este celo?
  from mrtobbin
  line: Show the sticky tape from the park to Mr. Tobbin. He's by the big drum.
    es: Enséñale al señor Tobbin el celo del parque. Está junto al gran tambor.
  tell
  hint mrtobbin
  pays 40 coins
  next FirstFight

talk CONVO_TOBBIN_TAPE
  immediate
  Hero: I found this in the park. Is it yours?
    es: He encontrado esto en el parque. ¿Es suyo?
  MrTobbin surprised: Mine? Ah... ah... ah-tiddly-CHOO! Pardon me, it's the cardboard dust.
    es: ¿Mío? A... a... ¡achís-catapún! Perdón, es el polvo del cartón.
  Hero cross: Then it's Grevane's. That's what he seals the boxes with!
    es: Entonces es de Grevane. ¡Con esto precinta las cajas!
  MrTobbin: He only lets tournament winners near him. And for the pet shop's cup you need six figures.
    es: Solo deja que se le acerque quien gana torneos. Y para la copa de la tienda de mascotas necesitas seis figuras.
  MrTobbin happy: Start small. Popsley is the smallest we have.
    es: Empieza por algo pequeño. Popsley es lo más pequeño que tenemos.
  completes WhoseTape

story 44 FirstFight: Start Small
  es: Empezar por lo pequeño
  from mrtobbin
  line: Click Popsley, the boy with the propeller cap, and beat him.
    es: Haz clic en Popsley, el niño de la gorra con hélice, y véncelo.
  beat popsley
  hint popsley
  pays 50 coins, figure Tiktob level 2
  closing CONVO_POPSLEY_BEATEN
  next ReportIt

talk CONVO_POPSLEY_KERB
  Popsley cross: The masked man dropped some tape in the park. I'd catch him myself, but it's nearly snack time.
    es: Al enmascarado se le ha caído celo en el parque. Yo lo atraparía, pero casi es la hora de merendar.
  Popsley: Show it to Mr. Tobbin. He knows everything about boxes.
    es: Enséñaselo al señor Tobbin. De cajas lo sabe todo.

talk CONVO_POPSLEY_HELLO
  Popsley cross: I'm six and three quarters, and I fear nobody.
    es: Tengo seis años y tres cuartos, y no le temo a nadie.
  Hero: Nobody?
    es: ¿A nadie?
  Popsley sad: Geese. Now choose "Battle", before I think about geese.
    es: A los gansos. Y ahora elige «Luchar», antes de que me ponga a pensar en gansos.

talk CONVO_POPSLEY_BEATEN
  Popsley sad: I'd have won with Captain Crumb. But the masked man put him back in his box.
    es: Con el Capitán Miga habría ganado. Pero el enmascarado lo volvió a meter en su caja.
  Popsley: It was three to one, and nobody saw it. You're the only one I've told.
    es: Perdí tres a uno, y no lo vio nadie. Solo te lo he contado a ti.
  Hero cross: This is a case for the police.
    es: Esto es un caso para la policía.
  Popsley happy: You go. I'm not allowed to cross the road.
    es: Ve tú. A mí no me dejan cruzar la calle.

talk CONVO_POPSLEY_LATER
  Popsley: I read Captain Crumb his bedtime story through the little window.
    es: Al Capitán Miga le leo el cuento por la ventanita de la caja.
  Popsley sad: He's being very brave. He hasn't blinked once.
    es: Se está portando como un valiente. Ni ha pestañeado.
  Popsley happy: To cheer myself up I ride the purple swirl by the bridge. Click it and you're at the tower, and another brings you back!
    es: Para animarme me subo a la espiral morada del puente. ¡Un clic y estás en la torre, y otra te trae de vuelta!

talk CONVO_TOBBIN_HELLO
  immediate
  MrTobbin happy: Forty years I've been handing out the prizes here. I've never dropped one.
    es: Cuarenta años llevo entregando los premios. Jamás se me ha caído uno.
  Hero: What's it like to win one?
    es: ¿Y qué se siente al ganarlos?
  MrTobbin sad: People look as if it's nice.
    es: Por la cara que ponen, debe de ser bonito.
