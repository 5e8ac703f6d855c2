# Those who have settled down under the bed, and what they still miss.

side 300 UnderThePillow: Under the Pillow
  es: Debajo de la almohada
  from molarette
  line: Put Molarette's note under the pillow in Pillow Row, by night.
    es: Deja de noche la nota de Molarette debajo de la almohada, en la calle de las almohadas.
  investigate
  hint at LostPillow
  pays 80 coins
  auto

talk CONVO_MOLARETTE_HELLO
  Molarette happy: I used to work in an apple. Well, up to here in an apple.
    es: Yo trabajaba en una manzana. Bueno, metida en una manzana hasta aquí.
talk CONVO_MOLARETTE_BEATEN
  Molarette: I've been shaken out of my place before. It tickles.
    es: A mí ya me sacaron una vez de mi sitio. Hace cosquillas.

talk CONVO_PILLOW_ASK
  Molarette cross: I lay under that pillow, as good as gold. Then somebody turned over, and here I am.
    es: Yo estaba debajo de esa almohada, muy formalita. Entonces alguien se dio la vuelta, y aquí me tienes.
  Hero: So nobody ever paid for you?
    es: ¿O sea, que nadie pagó por ti?
  Molarette: Not a coin! Take this note to the pillow, by night. It says: "You have forgotten somebody."
    es: ¡Ni una moneda! Llévale esta nota a la almohada, de noche. Dice: «Se ha olvidado usted de alguien».
  gives UnderThePillow

talk CONVO_PILLOW_DAY
  Hero: A pillow, and nobody on it. By day there's no point in leaving a note.
    es: Una almohada, y nadie encima. De día no sirve de nada dejar una nota.

talk CONVO_PILLOW_NIGHT
  Hero: In goes the note. It's warm in there.
    es: Ya está la nota dentro. Ahí se está calentito.
  Hero happy: Now everybody has to go to sleep. That's how it works.
    es: Ahora tiene que dormirse todo el mundo. Es así como funciona.
  completes UnderThePillow

side 301 ThePillowPays: Left Side, Right Side
  es: Lado izquierdo, lado derecho
  from molarette
  line: Look under the pillow in Pillow Row.
    es: Mira debajo de la almohada, en la calle de las almohadas.
  investigate
  hint at LostPillow
  pays 300 coins, Puppy Eyes
  closing CONVO_PILLOW_PAID

talk CONVO_PILLOW_MORNING
  Molarette surprised: It's morning! Has anybody been? I can't look. You look.
    es: ¡Ya es de día! ¿Ha venido alguien? Yo no puedo mirar. Mira tú.
  gives ThePillowPays

talk CONVO_PILLOW_ANSWER
  Hero happy: There's money here! And a note: "So sorry. I looked on the left."
    es: ¡Aquí hay dinero! Y una nota: «Mil disculpas. Miré en el lado izquierdo».
  completes ThePillowPays

talk CONVO_PILLOW_PAID
  Molarette happy: She came! Keep the coins, I only wanted to be worth some.
    es: ¡Ha venido! Quédate las monedas, yo solo quería valer alguna.

side 303 ProperScratch: A Proper Scratch
  es: Un arañazo como es debido
  from scrapley
  line: Beat Scrapley with a figure of the Beast class in your team.
    es: Vence a Scrapley con una figura de la clase Bestia en tu equipo.
  beat scrapley
  party 1 class Beast
  refusal CONVO_SCRATCH_REFUSAL
  hint scrapley
  pays 250 coins, Playground Rules
  closing CONVO_SCRATCH_GIVEN

talk CONVO_SCRAPLEY_HELLO
  Scrapley happy: Every scratch has a story. Some of them have three, depending on who's listening.
    es: Cada arañazo tiene su historia. Algunos tienen tres, según quién escuche.
talk CONVO_SCRAPLEY_BEATEN
  Scrapley happy: That'll leave a mark! Where's my diary?
    es: ¡Eso dejará marca! ¿Dónde está mi diario?

talk CONVO_SCRATCH_ASK
  Scrapley: See this one? A lion did that.
    es: ¿Ves este? Me lo hizo un león.
  Hero surprised: A real lion?
    es: ¿Un león de verdad?
  Scrapley: Well, a kitten. ...It was a zip.
    es: Bueno, un gatito. ...Fue una cremallera.
  Scrapley sad: I want one that I needn't round up. Fight me, and bring a beast.
    es: Quiero uno que no haya que adornar. Lucha conmigo, y tráete una bestia.
  gives ProperScratch

talk CONVO_SCRATCH_REFUSAL
  Scrapley cross: I can't go about saying that one of those did it! Bring a beast.
    es: ¡No puedo ir diciendo que me lo hizo una de esas! Tráete una bestia.

talk CONVO_SCRATCH_GIVEN
  Scrapley happy: From here right down to here! By Friday it'll reach my boots.
    es: ¡De aquí hasta aquí! Para el viernes me llegará a las botas.

side 307 LostKey: Lost: One Key
  es: Se busca llave
  from bramnick
  line: Rummage in the boxes of lost things in Mitten Street: {0} to go.
    es: Rebusca en las cajas de objetos perdidos de la calle de las manoplas. Faltan: {0}.
  gather 3 DumpsterDive
  hint at LostCrateWest
  pays 300 coins, blind Pinnock level 8 or Filamina level 8 or Glazel level 8
  closing CONVO_KEY_FOUND

talk CONVO_BRAMNICK_HELLO
  Bramnick: Have you lost anything? Would you like to?
    es: ¿Ha perdido algo? ¿Le gustaría?
talk CONVO_BRAMNICK_BEATEN
  Bramnick: One battle, lost. I'll keep it here until somebody asks.
    es: Un combate perdido. Lo guardo aquí hasta que alguien pregunte por él.

talk CONVO_KEY_ASK
  Bramnick: I have lost the key to Lost Property. I went to my own counter at once, to report it.
    es: He perdido la llave de Objetos Perdidos. Fui enseguida a denunciarlo a mi propia ventanilla.
  Hero: And?
    es: ¿Y?
  Bramnick cross: There was nobody there.
    es: No había nadie.
  Bramnick: It must be in one of the three boxes outside. I'd look myself, but I might come while I'm away.
    es: Tiene que estar en una de las tres cajas de fuera. Miraría yo, pero podría llegar yo mientras no estoy.
  gives LostKey

talk CONVO_KEY_FOUND
  Hero happy: Four umbrellas, a wig, and your key!
    es: ¡Cuatro paraguas, una peluca y su llave!
  Bramnick: Can I prove that it's mine?
    es: ¿Puedo demostrar que es mía?
  Bramnick sad: I'd better keep it for a year and a day, in case I don't turn up.
    es: Será mejor guardarla un año y un día, por si no aparezco.

side 308 GhostPost: Air Mail
  es: Correo aéreo
  from spectrel
  line: Post Spectrel's letter to the ghost, at the mailbox.
    es: Envía la carta de Spectrel al fantasma desde el buzón.
  send 20 coins: A letter to a ghost | Post it for 20 coins? It weighs nothing, but the post office doesn't believe in that.
    es: Una carta a un fantasma | ¿La envías por 20 monedas? No pesa nada, pero en Correos no creen en esas cosas.
  hint at Mailbox
  pays 1 token
  auto

talk CONVO_SPECTREL_HELLO
  Spectrel: The sheet isn't a costume. I was being washed when it happened.
    es: La sábana no es un disfraz. Me estaban lavando cuando pasó.
talk CONVO_SPECTREL_BEATEN
  Spectrel sad: Oooh. No, that's a real one.
    es: Uuuh. No, este es de verdad.

talk CONVO_GHOST_ASK
  Spectrel sad: I used to be haunted. It's so quiet in here since it left.
    es: Antes tenía fantasma. Desde que se marchó, esto está de lo más callado.
  [Dovrel Pelmot Tarnex Kolvira] Hero surprised: Vessin has a ghost that isn't hers!
    es: ¡Vessin tiene un fantasma que no es suyo!
  [Vessin] Hero surprised: I have a ghost that isn't mine!
    es: ¡Yo tengo un fantasma que no es mío!
  Spectrel surprised: White? Floats? Never listens?
    es: ¿Blanco? ¿Flota? ¿No hace ni caso?
  Hero happy: That's the one!
    es: ¡Ese mismo!
  Spectrel happy: I must write to it at once! Would you post this?
    es: ¡Tengo que escribirle ahora mismo! ¿Me echas esto al correo?
  gives GhostPost

mail 300 GhostReply: A cold envelope
  es: Un sobre frío
  text: (The page is empty. When you hold it, the light flickers a little.)
    es: (La hoja está en blanco. Al cogerla, la luz parpadea un poco).
  signed: (a chilly spot)
    es: (una corriente de aire)
  after GhostPost
  days 1
  gives GhostReads

side 309 GhostReads: Between the Lines
  es: Entre líneas
  from spectrel
  line: Take the empty letter to Spectrel, in Duskeron.
    es: Llévale la carta en blanco a Spectrel, en Duskeron.
  tell
  hint spectrel
  pays 250 coins, figure Mirrick level 8

talk CONVO_GHOST_READS
  immediate
  Hero sad: It has answered. But I'm afraid the page is empty.
    es: Ha contestado. Pero me temo que la hoja está en blanco.
  Spectrel happy: Empty? It's full on both sides! It has friends, and all the toast that it can float through.
    es: ¿En blanco? ¡Si está llena por las dos caras! Tiene amigos, y todas las tostadas que es capaz de atravesar.
  Hero: Don't you want it back?
    es: ¿No quieres que vuelva?
  Spectrel: You can't own a ghost. You leave a window open, and you don't mind the draught.
    es: Un fantasma no es de nadie. Se deja una ventana abierta y no se queja uno de la corriente.
  completes GhostReads

side 310 FullyCharged: A Bright Idea
  es: Una idea luminosa
  from cranius
  line: Take an accessory into battle, and collect batteries there: {0} to go.
    es: Lleva un accesorio al combate y recoge pilas. Faltan: {0}.
  use 6 batteries
  hint talk CONVO_CHARGE_HINT
  pays 300 coins, 1 gold egg
  closing CONVO_CHARGE_FULL

talk CONVO_CRANIUS_HELLO
  Cranius: Behold, I glow in the dark! ...Could you go first? It's dark.
    es: ¡Contempla cómo brillo en la oscuridad! ...¿Pasas tú delante? Es que está oscuro.
talk CONVO_CRANIUS_BEATEN
  Cranius sad: I was told that I'd frighten people. I was told so many things.
    es: Me dijeron que daría miedo. Me han dicho tantas cosas.

talk CONVO_CHARGE_ASK
  Cranius: Behold my terrible glow! ...Is it still on?
    es: ¡Contempla mi terrible resplandor! ...¿Sigue encendido?
  Hero: Only just.
    es: Por los pelos.
  Cranius sad: They've switched off the lamp that I charge at. I need six batteries, or I shall have to be dark in the dark.
    es: Han apagado la lámpara donde me cargo. Necesito seis pilas, o tendré que estar a oscuras en la oscuridad.
  gives FullyCharged

talk CONVO_CHARGE_HINT
  Hero: Batteries drop in battles, but only if I bring an accessory. I choose it before the fight, beside the console.
    es: En los combates caen pilas, pero solo si llevo un accesorio. Lo elijo antes de luchar, junto a la consola.

talk CONVO_CHARGE_FULL
  Cranius happy: I blaze! Now I shall dare to look under the bed!
    es: ¡Resplandezco! ¡Ahora me atreveré a mirar debajo de la cama!
  Cranius surprised: ...Wait.
    es: ...Un momento.

side 312 QuietHours: Quiet Hours
  es: Horas de silencio
  from pacifa
  line: Pay Thundro 60 coins to stop drumming at night.
    es: Paga 60 monedas a Thundro para que no toque el tambor de noche.
  tell
  hint thundro
  pays 4 tokens, Short Fuse
  auto
  closing CONVO_QUIET_PAID

talk CONVO_PACIFA_HELLO
  Pacifa: Shhh. The slippers are asleep. Left one snores.
    es: Chist. Las zapatillas duermen. La izquierda ronca.
talk CONVO_PACIFA_BEATEN
  Pacifa: Somebody is overtired. It's me.
    es: Aquí hay alguien que se cae de sueño. Soy yo.

talk CONVO_THUNDRO_HELLO
  Thundro happy: Boom! That was the short version.
    es: ¡Pum! Esa era la versión corta.
talk CONVO_THUNDRO_BEATEN
  Thundro sad: Boom. In a minor key.
    es: Pum. En tono menor.

talk CONVO_QUIET_ASK
  Pacifa: Shhh. The slippers can't sleep, because of Thundro's drum.
    es: Chist. Las zapatillas no pegan ojo por culpa del tambor de Thundro.
  Hero: Have you asked him to stop?
    es: ¿Le has pedido que pare?
  Pacifa sad: I whispered, and he thought it was his audience. Give him 60 coins, and perhaps he'll take a night off.
    es: Se lo susurré, y creyó que era su público. Dale 60 monedas, a ver si se toma una noche libre.
  gives QuietHours

talk CONVO_QUIET_OFFER
  Thundro happy: A request? I know one tune, and it goes "boom".
    es: ¿Una petición? Me sé una canción, y hace «pum».
  bribe 60 coins completes QuietHours: A night off | Pay Thundro 60 coins to put down his sticks?
    es: Una noche libre | ¿Le pagas 60 monedas a Thundro para que suelte los palillos?

talk CONVO_QUIET_PAID
  Thundro surprised: Sixty coins? For my drumming? Then I'm a professional!
    es: ¿Sesenta monedas? ¿Por mi tambor? ¡Entonces soy un profesional!
  Thundro happy: I must go and practise!
    es: ¡Tengo que ir a ensayar!
  Pacifa: Never mind, dear. The slippers have just told me that they can't sleep without it.
    es: No pasa nada, cielo. Las zapatillas me acaban de decir que sin él ya no saben dormir.

side 314 BigAnimals: How the Big Ones Do It
  es: Cómo lo hacen los grandes
  from puffmonger
  line: Win two battles in Duskeron with an animal in your team: {0} to go.
    es: Gana dos combates en Duskeron con un animal en tu equipo. Faltan: {0}.
  win 2
  party 1 tagged Animal
  refusal CONVO_ANIMALS_REFUSAL
  hint talk CONVO_ANIMALS_HINT
  pays 250 coins, blind Scarabel level 9 or Conelia level 9 or Gnarbo level 9
  closing CONVO_ANIMALS_SEEN

talk CONVO_PUFFMONGER_HELLO
  Puffmonger happy: I shear them twice a year. You get a lovely jumper, but you sneeze in it.
    es: Los esquilo dos veces al año. Sale un jersey precioso, pero dentro se estornuda.
talk CONVO_PUFFMONGER_BEATEN
  Puffmonger: You've blown us all into the next field. Never mind, it's the same field.
    es: Nos has soplado a todos hasta el prado de al lado. Da igual, es el mismo prado.

talk CONVO_ANIMALS_ASK
  Puffmonger: My dust bunnies would like to be wild animals, but they've never seen one.
    es: Mis pelusas quieren ser animales salvajes, pero no han visto ninguno.
  Puffmonger happy: Win two battles down here, with an animal in your team. We'll watch from behind that crumb.
    es: Gana aquí dos combates con un animal en tu equipo. Miraremos desde detrás de esa miga.
  gives BigAnimals

talk CONVO_ANIMALS_REFUSAL
  Hero: The dust bunnies are watching, and I haven't got an animal in my party.
    es: Las pelusas están mirando, y no llevo ningún animal en el grupo.

talk CONVO_ANIMALS_HINT
  Hero: The back of each box says what a figure is. Anybody who fights will do, as long as one of mine is an animal.
    es: En el dorso de cada caja pone qué es la figura. Me vale cualquiera que luche, si una de las mías es un animal.

talk CONVO_ANIMALS_SEEN
  Puffmonger happy: They're so excited! One of them has roared. I think it was the draught, but don't tell it.
    es: ¡Están emocionadas! Una ha rugido. Creo que ha sido la corriente, pero no se lo digas.
