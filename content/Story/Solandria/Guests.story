# Favours for the guests of the good shelf, most of whom have never moved.

side 400 TeaForSix: Tea for Six
  es: Té para seis
  from saucerel
  line: Pick up the waffles that rolled off Saucerel's tea table: {0} to go.
    es: Recoge los gofres que se han ido rodando de la mesa de Saucerel. Faltan: {0}.
  gather 4 Waffle
  hint at WaffleByGlobe
  pays 250 coins, repaint
  closing CONVO_TEA_SERVED

talk CONVO_TEA_ASK
  Saucerel: We are expecting guests, and the waffles have rolled off the table. In four directions, the silly things.
    es: Esperamos visita, y los gofres se han ido rodando de la mesa. Cada uno por su lado, los muy bobos.
  Hero: Who's coming to tea?
    es: ¿Quién viene a tomar el té?
  Saucerel happy: The other five. From the cupboard! They've never been out.
    es: Las otras cinco. ¡Del armario! No han salido nunca.
  gives TeaForSix

talk CONVO_TEA_SERVED
  Saucerel sad: They aren't coming. They say that the cupboard is lovely at this time of year.
    es: No vienen. Dicen que en esta época el armario está precioso.
  Hero: Then I'll sit here, if I may.
    es: Pues me siento yo, si no le importa.
  Saucerel surprised: Oh! ...I'm afraid I've never been used. Would you start with something cold?
    es: ¡Oh! ...Me temo que no me han usado nunca. ¿Podría empezar por algo frío?

side 401 ShakeIt: Do Not Shake
  es: No agitar
  from zephrin
  line: Shake the big snow globe, by night, when nobody is looking.
    es: Agita la gran bola de nieve, de noche, cuando no mire nadie.
  investigate
  hint at SnowGlobe
  pays 150 coins
  auto

talk CONVO_ZEPHRIN_HELLO
  Zephrin: I'm the only one up here who may touch things. The big trophy is chocolate, but you didn't hear that from me.
    es: Soy la única de aquí que puede tocar. El trofeo grande es de chocolate, pero yo no te he dicho nada.
talk CONVO_ZEPHRIN_BEATEN
  Zephrin happy: That tickled! So that's what it's like.
    es: ¡Qué cosquillas! Conque es esto lo que se siente.

talk CONVO_GLOBE_ASK
  Zephrin: That globe has had the same snow ever since it was bought. I've dusted it for years, and I've never dared.
    es: Esa bola lleva la misma nieve desde que la compraron. Años quitándole el polvo, y nunca me he atrevido.
  Hero: Dared what?
    es: ¿A qué?
  Zephrin happy: To shake it! Do it by night. I'll stand over there and look innocent.
    es: ¡A agitarla! Hazlo de noche. Yo me pongo allí y finjo que no sé nada.
  gives ShakeIt

talk CONVO_GLOBE_DAY
  Hero: "Do not shake." And everybody is looking at my hands.
    es: «No agitar». Y todo el mundo me está mirando las manos.

talk CONVO_GLOBE_NIGHT
  Hero happy: One, two... It's snowing! Somebody in there is putting his hat on.
    es: A la una, a las dos... ¡Está nevando! Ahí dentro alguien se pone el gorro.
  Tamlo surprised: Oink! I saw that.
    es: ¡Oinc! Lo he visto.
  completes ShakeIt

side 402 HushMoney: My Lips Are Sealed
  es: Una tumba
  from zephrin
  line: Put 50 coins into Tamlo, the piggy bank, so that he keeps quiet.
    es: Échale 50 monedas a Tamlo, la hucha, para que no diga nada.
  tell
  hint tamlo
  pays 3 tokens, Sugar Rush
  auto
  closing CONVO_HUSH_KEPT

talk CONVO_TAMLO_HELLO
  Tamlo happy: I'm the richest one up here! I only need somebody with a hammer, and then again I don't.
    es: ¡Soy el más rico de aquí! Solo me falta alguien con un martillo, y pensándolo bien, no me falta.
talk CONVO_TAMLO_BEATEN
  Tamlo sad: I'd like to pay you for that. I can hear the money, you know.
    es: Me gustaría pagarte por esto. El dinero lo oigo, que conste.

talk CONVO_HUSH_ASK
  Zephrin surprised: It snowed on the lace! And Tamlo saw it all, he can't close his eyes.
    es: ¡Ha nevado encima del encaje! Y Tamlo lo ha visto todo, que no puede cerrar los ojos.
  Zephrin: Put something in him. A full pig doesn't talk.
    es: Échale algo. Un cerdo lleno no habla.
  gives HushMoney

talk CONVO_HUSH_OFFER
  Tamlo: I saw a hand, and I saw a globe. What I saw next depends on my slot.
    es: Vi una mano y vi una bola. Lo que vi después depende de mi ranura.
  bribe 50 coins completes HushMoney: Feed the pig | Put 50 coins into Tamlo? They won't come out again.
    es: Dar de comer al cerdo | ¿Le echas 50 monedas a Tamlo? No volverán a salir.

talk CONVO_HUSH_KEPT
  Tamlo happy: Clink! I remember nothing. I also can't remember what I'm saving up for.
    es: ¡Clinc! No me acuerdo de nada. Tampoco me acuerdo de para qué estoy ahorrando.
  Zephrin happy: Pearlane has seen the snow, and had it declared a tradition.
    es: Pearlane ha visto la nieve y la ha declarado tradición.

side 403 FairlySecond: Second Place
  es: El segundo puesto
  from colossa
  line: Beat Colossa with a figure of level 9 or more in your team.
    es: Vence a Colossa con una figura de nivel 9 o más en tu equipo.
  beat colossa
  party 1 level 9
  refusal CONVO_SECOND_REFUSAL
  hint colossa
  pays 300 coins, gold Jestrina level 9
  closing CONVO_SECOND_EARNED

talk CONVO_COLOSSA_HELLO
  Colossa happy: I'd like to thank my mother, my trainer, and whoever glued this arm up.
    es: Quiero dar las gracias a mi madre, a mi entrenador y a quien me pegó así el brazo.
talk CONVO_COLOSSA_BEATEN
  Colossa happy: Second again! I'd like to thank my mother.
    es: ¡Otra vez segunda! Quiero dar las gracias a mi madre.

talk CONVO_SECOND_ASK
  Colossa sad: I'm a trophy for second place. But I came out of the shop like this, I never lost to anybody.
    es: Soy un trofeo de segundo puesto. Pero salí así de la tienda, nunca he perdido con nadie.
  Hero: Would you like to?
    es: ¿Y te gustaría?
  Colossa: Fairly and squarely! Bring somebody of level 9, so that I needn't help.
    es: ¡En buena lid! Tráete a alguien de nivel 9, para que no tenga que ayudarte.
  gives FairlySecond

talk CONVO_SECOND_REFUSAL
  Colossa cross: I'd win against those, and then what would I be? Bring a figure of level 9.
    es: A esas les ganaría, y entonces, ¿qué sería yo? Trae una figura de nivel 9.

talk CONVO_SECOND_EARNED
  Colossa surprised: I lost! I really lost! It's all true, what it says on my feet!
    es: ¡He perdido! ¡He perdido de verdad! ¡Es cierto lo que pone en mi peana!

side 406 FetchThePost: You Rang?
  es: ¿Ha llamado?
  from belfrane
  line: Fetch the good shelf's post from the mailbox.
    es: Recoge en el buzón el correo del estante bueno.
  receive
  hint at Mailbox
  pays 120 coins, 1 token, blind Kneado level 8 or Wobbelle level 8 or Tiktob level 8

talk CONVO_BELFRANE_HELLO
  Belfrane: Ding. You rang? ...No. That was me.
    es: Tilín. ¿Ha llamado? ...No. He sido yo.
talk CONVO_BELFRANE_BEATEN
  Belfrane: Dong. I do apologise, that was a lower one.
    es: Tolón. Le pido disculpas, esa ha sido más grave.

talk CONVO_POST_ASK
  Belfrane: The post has come. I can't fetch it: with every step I ring, and then I have to come back and ask what I want.
    es: Ha llegado el correo. No puedo ir a buscarlo: a cada paso sueno, y entonces tengo que volver a preguntar qué deseo.
  Belfrane happy: Would you be so kind? The parcel is nobody's, so do keep it.
    es: ¿Sería tan amable? El paquete no es de nadie, así que quédeselo.
  gives FetchThePost

side 410 OneToOpen: Something to Tear
  es: Algo que romper
  from prismond
  line: Buy a figure of level 7 or more, and bring it to Prismond in its box.
    es: Compra una figura de nivel 7 o más y llévasela a Prismond en su caja.
  buy 1 level 7
  for prismond
  hint shop 21
  pays 1000 coins, 3 tokens
  auto

talk CONVO_PRISMOND_HELLO
  Prismond: I own four hundred boxes. I've always thought of them as the collection.
    es: Poseo cuatrocientas cajas. Siempre he creído que la colección eran las cajas.
talk CONVO_PRISMOND_BEATEN
  Prismond surprised: It fell over, and I laughed. Is that usual?
    es: Se ha caído, y me he reído. ¿Es lo normal?

talk CONVO_TEAR_ASK
  Prismond: I've opened all four hundred. There were people in there!
    es: He abierto las cuatrocientas. ¡Había gente dentro!
  Hero: And now?
    es: ¿Y ahora?
  Prismond sad: Now my hands keep tearing the curtains. Bring me one more box, I beg you, and don't open it on the way.
    es: Ahora se me van las manos a las cortinas. Tráeme una caja más, te lo ruego, y no la abras por el camino.
  gives OneToOpen

side 411 Manoeuvres: Manoeuvres
  es: Maniobras
  from evertane
  line: Beat townsfolk of Solandria, so that the general's army sees how it's done: {0} to go.
    es: Vence a vecinos de Solandria para que el ejército del general vea cómo se hace. Faltan: {0}.
  beat 3 tagged Townsfolk
  hint talk CONVO_ARMY_HINT
  pays 350 coins, 2 tokens
  closing CONVO_ARMY_MARCHES

talk CONVO_ARMY_ASK
  Evertane: I have opened my army. Twelve men, all lying down.
    es: He abierto mi ejército. Doce hombres, todos tumbados.
  Hero: What did they say?
    es: ¿Y qué dijeron?
  Evertane: They asked what an army does. Would you show them? Beat three townsfolk, politely.
    es: Preguntaron qué hace un ejército. ¿Les haría usted una demostración? Venza a tres vecinos, con educación.
  gives Manoeuvres

talk CONVO_ARMY_HINT
  Hero: Whoever has a little face on the map is out for a stroll, and a fight.
    es: Quien lleva una carita en el mapa ha salido a dar un paseo y a pelear.

talk CONVO_ARMY_MARCHES
  Evertane surprised: They've watched it all, and voted. They want to be a choir.
    es: Lo han visto todo y han votado. Quieren ser un coro.

side 412 GuestOfHonour: The Guest of Honour
  es: Persona ilustre
  from pearlane
  line: Do a favour each for Saucerel, Zephrin and Belfrane.
    es: Hazles un favor a Saucerel, Zephrin y Belfrane.
  finish TeaForSix, HushMoney, FetchThePost
  hint talk CONVO_HONOUR_HINT
  pays 250 coins, 1 gold egg
  closing CONVO_HONOUR_GIVEN

talk CONVO_HONOUR_ASK
  Pearlane: There is one chair on this shelf for a guest of honour. Nobody has ever sat on it.
    es: En este estante hay una silla para las personas ilustres. No se ha sentado nadie jamás.
  Pearlane: Be of service to Saucerel, Zephrin and Belfrane. If you already have been, do sit.
    es: Preste un servicio a Saucerel, a Zephrin y a Belfrane. Si ya lo ha hecho, siéntese.
  gives GuestOfHonour

talk CONVO_HONOUR_HINT
  Hero: The saucer, the feather duster and the bell. On the map, whoever wants something has a bubble.
    es: El platillo, el plumero y la campana. En el mapa, quien quiere algo lleva un globo.

talk CONVO_HONOUR_GIVEN
  Hero happy: It's very soft!
    es: ¡Qué blandita es!
  Pearlane: Is it? ...Would you move over a little?
    es: ¿Sí? ...¿Me haría un sitio?

talk CONVO_PEARLANE_LATER
  Pearlane: I touched a doorknob yesterday. It was round! I had always assumed that it was only painted that way.
    es: Ayer toqué un pomo. ¡Era redondo! Yo siempre había creído que solo estaba pintado así.
