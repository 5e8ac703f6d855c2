story 108 FirstCustomer: The First Customer
  es: La primera clientela
  from curvello
  line: Buy a figure in one of the shops of Solandria, and keep it.
    es: Compra una figura en una de las tiendas de Solandria y quédatela.
  buy 1 unboxed level 5
  hint shop 21
  pays 4 tokens, Second Helping
  closing CONVO_SHOP_SOLD
  next GlassGuards

talk CONVO_SHOP_SOLD
  Saucerel surprised: So one gives money, and then the thing is gone? And what does one dust after that?
    es: ¿De modo que se da dinero y la cosa desaparece? ¿Y después qué se limpia?
  Hero: You get something new in.
    es: Se trae algo nuevo.
  Saucerel: Something new! I must tell the other five. We are a set of six.
    es: ¡Algo nuevo! Tengo que contárselo a las otras cinco. Somos un juego de seis.
  Saucerel: If you want to know who sends the boxes, look at their backs. But Pearlane has had the case guarded.
    es: Si quiere saber quién manda las cajas, mire el dorso. Pero Pearlane ha puesto guardia en la vitrina.

story 109 GlassGuards: The Guards of the Glass Case
  es: La guardia de la vitrina
  from saucerel
  line: Beat General Evertane and Pounceva, who guard the glass case.
    es: Vence al general Evertane y a Pounceva, que vigilan la vitrina.
  beat evertane
  beat pounceva
  hint evertane
  pays 250 coins, figure Glazel level 9
  closing CONVO_LABELS_READ
  next MuchHigher

talk CONVO_EVERTANE_GUARDS
  Evertane: Nobody gets into this case. Nobody gets out, either, but that hasn't come up.
    es: En esta vitrina no entra nadie. Salir tampoco sale nadie, pero aún no se ha dado el caso.
talk CONVO_EVERTANE_HALT
  Evertane cross: Halt! My army has stood here for sixty years without a single defeat.
    es: ¡Alto! Mi ejército lleva aquí sesenta años sin una sola derrota.
  Hero: Has it ever fought?
    es: ¿Ha luchado alguna vez?
  Evertane: It has never left its box. That's the whole secret.
    es: Nunca ha salido de la caja. Ahí está el secreto.

talk CONVO_POUNCEVA_GUARDS
  Pounceva: I'm guarding the warm spot on top of the lamp. The glass case is a hobby.
    es: Vigilo el sitio calentito que hay encima de la lámpara. Lo de la vitrina es una afición.
talk CONVO_POUNCEVA_EDGE
  Pounceva: I'm moving this cup a little to the left.
    es: Estoy moviendo esta taza un poquito a la izquierda.
  Hero surprised: It'll fall off the shelf!
    es: ¡Se va a caer del estante!
  Pounceva happy: That's one theory.
    es: Eso dice una teoría.

talk CONVO_LABELS_READ
  Evertane surprised: My first defeat! May I keep it?
    es: ¡Mi primera derrota! ¿Me la puedo quedar?
  Hero: Here are the labels. They all say: "Let down gently from the Orbitane."
    es: Aquí están las etiquetas. Todas dicen: «Bájese con cuidado desde el Orbitane».
  Pounceva: From up there? Things that come down are my field. I never thought of looking at the beginning.
    es: ¿Desde allá arriba? Las cosas que caen son lo mío. Nunca se me había ocurrido mirar el principio.

talk CONVO_EVERTANE_HELLO
  Evertane: I plan my campaigns on the tablecloth. We've taken the butter twice.
    es: Planeo mis campañas sobre el mantel. Ya hemos tomado la mantequilla dos veces.
talk CONVO_EVERTANE_BEATEN
  Evertane happy: Another one! I'm starting a collection.
    es: ¡Otra más! Voy a empezar una colección.

talk CONVO_POUNCEVA_HELLO
  Pounceva: I've never broken anything. The floor does that.
    es: Yo nunca he roto nada. Eso lo hace el suelo.
talk CONVO_POUNCEVA_BEATEN
  Pounceva: I meant to do that.
    es: Lo he hecho aposta.

talk CONVO_SAUCEREL_HELLO
  Saucerel: We are a set of six. The other five are in the cupboard, and send their regards.
    es: Somos un juego de seis. Las otras cinco están en el armario y le mandan recuerdos.
talk CONVO_SAUCEREL_BEATEN
  Saucerel surprised: A chip! Now they'll be able to tell us apart.
    es: ¡Un desconchón! Ahora ya podrán distinguirnos.
