story 108 FirstCustomer: The First Customer
  line: Buy a figure in one of the shops of Solandria, and keep it.
  buy 1 unboxed level 5
  hint shop Porcelaine
  pays 4 tokens, Second Helping
  closing CONVO_SHOP_SOLD
  next GlassGuards

talk CONVO_SHOP_SOLD
  Saucerel surprised: So one gives money, and then the thing is gone? And what does one dust after that?
  Hero: You get something new in.
  Saucerel: Something new! I must tell the other five. We are a set of six.
  Saucerel: If you want to know who sends the boxes, look at their backs. You only have to get past a general and a cat.

story 109 GlassGuards: The Guards of the Glass Case
  line: Beat General Evertane and Pounceva, who guard Solandria's glass case.
  beat evertane
  beat pounceva
  hint evertane
  pays figure Glazel level 9
  closing CONVO_LABELS_READ
  next MuchHigher

talk CONVO_EVERTANE_GUARDS
  Evertane: Nobody gets into this case. Nobody gets out, either, but that hasn't come up.
talk CONVO_EVERTANE_HALT
  Evertane cross: Halt! My army has stood here for sixty years without a single defeat.
  Hero: Has it ever fought?
  Evertane: It has never left its box. That's the whole secret.

talk CONVO_POUNCEVA_GUARDS
  Pounceva: I'm guarding the warm spot on top of the lamp. The glass case is a hobby.
talk CONVO_POUNCEVA_EDGE
  Pounceva: I'm moving this cup a little to the left.
  Hero surprised: It'll fall off the shelf!
  Pounceva happy: That's one theory.

talk CONVO_LABELS_READ
  Evertane surprised: My first defeat! May I keep it?
  Hero: Here are the labels. They all say: "Let down gently from the Orbitane."
  Pounceva: From up there? Things that come down are my field. I never thought of looking at the beginning.

talk CONVO_EVERTANE_HELLO
  Evertane: I plan my campaigns on the tablecloth. We've taken the butter twice.
talk CONVO_EVERTANE_BEATEN
  Evertane happy: Another one! I'm starting a collection.

talk CONVO_POUNCEVA_HELLO
  Pounceva: I've never broken anything. The floor does that.
talk CONVO_POUNCEVA_BEATEN
  Pounceva: I meant to do that.

talk CONVO_SAUCEREL_HELLO
  Saucerel: We are a set of six. The other five are in the cupboard, and send their regards.
talk CONVO_SAUCEREL_BEATEN
  Saucerel surprised: A chip! Now they'll be able to tell us apart.
