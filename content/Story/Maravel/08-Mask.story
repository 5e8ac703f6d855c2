# The end. All three clues come home: the sneeze, the moustache, and the score of a battle that only two people saw.

story 37 MintCondition: Mint. For Ever.
  es: A estrenar. Para siempre.
  from grevane
  line: Go through the hole in the wall, board Grevane's ship, and win the last tournament.
    es: Sal por el agujero de la pared, sube al barco de Grevane y gana el último torneo.
  tournament Data/Tournaments/FinalTournament
  hint clerkatron
  pays 1000 coins, 5 tokens
  closing CONVO_GAMEEND
  next Unmasked

talk CONVO_CLERKATRON_HELLO
  Clerkatron: Mr. Grevane sees visitors at the top of the ladder. Figures below level 20 may be handed in now, to save time.
    es: El señor Grevane recibe en lo alto de la escalera. Las figuras de nivel inferior a 20 pueden entregarse ya, para ahorrar tiempo.

talk CONVO_GAMEEND
  start Unmasked
  Grevane: That was the last cup. There isn't another one in the cupboard.
    es: Esa era la última copa. En el armario no queda ninguna.
  Hero: How do you know what's in Mr. Tobbin's cupboard? You sneeze like him, too.
    es: ¿Y cómo sabe lo que hay en el armario del señor Tobbin? Además, estornuda como él.
  Grevane surprised: Lots of people sneeze like that.
    es: Hay mucha gente que estornuda así.
  Hero: No. I asked.
    es: No. Pregunté.
  Hero: And Popsley lost three to one. Only Grevane saw that, but Mr. Tobbin knew it.
    es: Y Popsley perdió tres a uno. Eso solo lo vio Grevane, pero el señor Tobbin lo sabía.
  Grevane sad: He played so nicely.
    es: Con lo bien que jugó.
  Hero surprised: ...Mr. Tobbin?
    es: ¿...Señor Tobbin?
  Grevane: It does get very warm in here.
    es: La verdad es que aquí dentro hace mucho calor.
  completes Unmasked

# Given and done in that talk, for only a talk can take the mask off.
story 39 Unmasked: Behind the Mask
  es: Detrás de la máscara
  from grevane
  line: Hear out the masked man, by his ship.
    es: Escucha lo que dice el enmascarado, junto a su barco.
  tell
  hint clerkatron
  quiet
  animation RevealGrevane
  next AskHim

talk CONVO_VELTRANE_AFTERTOURNEY2 in Conversations
  Hero surprised: So it wasn't a hedgehog.
    es: Entonces no era un erizo.
  MrTobbin sad: Forty years I've handed out the prizes. Then everybody goes home to play, and I sweep up.
    es: Cuarenta años entregando los premios. Luego todos se van a casa a jugar, y yo barro.
  MrTobbin: Toys get worn, and people get big. And one day nobody comes any more.
    es: Los juguetes se gastan y la gente crece. Y un día ya no viene nadie.
  MrTobbin: So I thought: if nothing is ever opened, nothing is ever over.
    es: Y pensé: si nunca se abre nada, nunca se acaba nada.
  Hero: But then nothing ever begins.
    es: Pero entonces nunca empieza nada.
  MrTobbin sad: No. It was very quiet on the ship.
    es: No. En el barco había mucho silencio.
  Hero: Why didn't you just play with us?
    es: ¿Y por qué no jugó con nosotros y ya está?
  MrTobbin: Well... one waits to be asked.
    es: Bueno... uno espera a que se lo pidan.

story 129 AskHim: Ask Him
  es: Pídeselo
  from mrtobbin
  line: Mr. Tobbin is still standing by the ship. Ask him whether he'd like to play.
    es: El señor Tobbin sigue ahí, junto al barco. Pregúntale si quiere jugar.
  beat mrtobbin
  hint mrtobbin
  pays 1000 coins, 5 tokens
  closing CONVO_TOBBIN_PLAYED
  last

talk CONVO_TOBBIN_ASKED
  immediate
  Hero: Mr. Tobbin, would you like to play?
    es: Señor Tobbin, ¿quiere jugar?
  MrTobbin surprised: Me? But who would hold the coats?
    es: ¿Yo? ¿Y quién guarda los abrigos?
  Hero: We'll put them on the floor.
    es: Los dejamos en el suelo.
  MrTobbin surprised: On the floor... I do have a figure. He's still in his box, from when I was little.
    es: En el suelo... Yo tengo una figura. Sigue en su caja, de cuando era pequeño.
  Hero: He'll get a scratch.
    es: Se hará algún arañazo.
  MrTobbin happy: Yes. I'd like that very much.
    es: Sí. Me haría muchísima ilusión.
  then battle

talk CONVO_TOBBIN_PLAYED
  MrTobbin happy: I've lost! Did you see how I lost?
    es: ¡He perdido! ¿Has visto cómo he perdido?
  Hero happy: You were wonderful. And look, there's his first scratch!
    es: Ha estado genial. ¡Y mire, su primer arañazo!
  MrTobbin: So there is. I shall always know which day that was.
    es: Es verdad. Siempre sabré de qué día es.
  Popsley happy: Captain Crumb is out of his box! He wants to know if we can join in.
    es: ¡El Capitán Miga ha salido de su caja! Pregunta si podemos jugar también.
  Hero sad: They'll be switching off the light soon.
    es: Dentro de nada apagan la luz.
  MrTobbin: Five more minutes?
    es: ¿Cinco minutitos más?
  Hero happy: Five more minutes.
    es: Cinco minutitos más.

# Ever after.

talk CONVO_TOBBIN_AGAIN
  immediate
  MrTobbin happy: Is it my turn? I've been practising on the stairs.
    es: ¿Me toca? He estado practicando en la escalera.
  then battle
talk CONVO_TOBBIN_TOMORROW
  immediate
  MrTobbin happy: Same time tomorrow? I'll bring the floor.
    es: ¿Mañana a la misma hora? Yo pongo el suelo.

talk CONVO_POPSLEY_CROSSES
  Popsley happy: I'm allowed to cross the road now! Mr. Tobbin holds my hand.
    es: ¡Ya me dejan cruzar la calle! El señor Tobbin me da la mano.
  Popsley: Captain Crumb has eleven scratches. He shows them to everybody who sits still.
    es: El Capitán Miga tiene once arañazos. Se los enseña a todo el que se queda quieto.

talk CONVO_CONSTABEL_CLOSED
  Constabel happy: The case is closed. I've arrested the mask, and it's making no trouble.
    es: Caso cerrado. He detenido a la máscara, y no da ningún problema.

talk CONVO_NAGGINS_KNEW
  Naggins happy: I always knew that it was a moustache, dear. A hedgehog would have wiped its feet.
    es: Siempre supe que era un bigote, cielo. Un erizo se habría limpiado los pies.

talk CONVO_HOARDWIN_HAPPY
  Hoardwin happy: Everybody has opened everything! There are empty boxes all over town!
    es: ¡Todo el mundo lo ha abierto todo! ¡Hay cajas vacías por toda la ciudad!
  Hoardwin sad: Excuse me. It's the happiest day of my life.
    es: Perdona. Es el día más feliz de mi vida.

mail 7 Letter: In very large letters
  es: Con letras muy grandes
  text: DEAR TOYS,\n\nI LEFT YOU ALL IN A ROW, AND NOW YOU ARE NOT IN A ROW.\n\nWAS IT FUN?\n\nI AM SEVEN NOW, BUT I AM STILL COMING.
    es: QUERIDOS JUGUETES:\n\nOS DEJÉ A TODOS EN FILA Y AHORA YA NO ESTÁIS EN FILA.\n\n¿OS LO HABÉIS PASADO BIEN?\n\nYA TENGO SIETE AÑOS, PERO VOY A SEGUIR VINIENDO.
  signed: ME
    es: YO
  after AskHim
  days 1
