story 47 TheWitness: The Witness
  es: La testigo
  from constabel
  line: Beat Granny Naggins, and she'll tell you what she saw.
    es: Vence a la abuela Naggins para que cuente lo que vio.
  beat naggins
  hint naggins
  pays 100 coins, Thick Vinyl
  closing CONVO_NAGGINS_TELLS
  next SneezeTest

talk CONVO_NAGGINS_HELLO
  Naggins: I never pry, dear. It's just that my curtain needs a lot of adjusting.
    es: Yo no fisgo, cielo. Es que mi visillo hay que colocarlo muy a menudo.
  Naggins happy: You had toast this morning. The second slice was a mistake.
    es: Hoy has desayunado tostadas. La segunda te sobraba.

talk CONVO_NAGGINS_DARE
  Naggins: Oh, I'm just a frail old lady. I hardly know which end of a figure goes up.
    es: Ay, si yo soy una pobre ancianita. Ni sé por qué lado se ponen de pie estas figuras.
  Naggins cross: Now stand there and get flattened.
    es: Y ahora ponte ahí, que te voy a aplastar.

talk CONVO_NAGGINS_TELLS
  Naggins happy: Well fought! Yes, I saw your masked man go by.
    es: ¡Bien peleado! Sí, vi pasar a tu enmascarado.
  Naggins: He keeps a small grey hedgehog under his mask. Right below the nose.
    es: Lleva un erizo pequeño y gris debajo de la máscara. Justo bajo la nariz.
  Hero surprised: The fiend.
    es: Qué canalla.
  Naggins: And he sneezed. It went "ah-tiddly-CHOO".
    es: Y estornudó. Hizo «achís-catapún».
  Hero happy: I'm sure I've heard that somewhere. I'll make the whole town sneeze!
    es: Eso lo he oído yo en alguna parte. ¡Haré estornudar a toda la ciudad!

story 48 SneezeTest: Bless You
  es: ¡Salud!
  from naggins
  line: Walk up to people and ask them to sneeze: {0} to go.
    es: Acércate a la gente y pídele que estornude. Faltan: {0}.
  ask 4: Sneeze!
    es: ¡Estornuda!
  answers CONVO_SNEEZE_SMALL, CONVO_SNEEZE_LARGE, CONVO_SNEEZE_SHY, CONVO_SNEEZE_PROUD
  hint talk CONVO_SNEEZE_HINT
  pays 80 coins, figure Wispella level 3
  closing CONVO_SNEEZE_RESULT
  next LookItUp

talk CONVO_SNEEZE_HINT
  Hero: Nearly anybody in the street will do. I walk up, and choose "Sneeze!".
    es: Me vale casi cualquiera de la calle. Me acerco y elijo «¡Estornuda!».
  Hero happy: No need to bother Mr. Tobbin, of course.
    es: Al señor Tobbin no hace falta molestarlo, claro.

talk CONVO_SNEEZE_SMALL
  Them: Tsip.
    es: Chis.
  Hero: Was that it?
    es: ¿Ya está?
  Them: I'm saving the rest for winter.
    es: El resto lo guardo para el invierno.

talk CONVO_SNEEZE_LARGE
  Them: WAAAH-HOOMPF!
    es: ¡AAAH-CHUUUMBA!
  Hero surprised: Not guilty. Has anybody seen my eyebrows?
    es: Inocente. ¿Alguien ha visto mis cejas?

talk CONVO_SNEEZE_SHY
  Them: Ah... ah... no, I can't with you watching.
    es: A... a... no, si me miras no me sale.
  Hero: I'll put you down as "ah".
    es: Te apunto como «a».

talk CONVO_SNEEZE_PROUD
  Them: Hep-tish! It was my grandfather's.
    es: ¡Ep-chís! Era de mi abuelo.
  Hero: You've kept it in lovely condition.
    es: Lo conservas de maravilla.

talk CONVO_SNEEZE_RESULT
  Hero sad: Four sneezes, and not one tiddly.
    es: Cuatro estornudos y ni un solo catapún.
  Constabel: That's police work for you. Somebody sneezed out this ghost, by the way, so it's yours.
    es: Así es el trabajo policial. Por cierto, alguien ha estornudado este fantasma; quédeselo.
  Constabel cross: That's a full party, and I know nothing about any of them. Go to your tower and look one up.
    es: Ya lleva un grupo completo, y no tengo fichado a ninguno. Vaya a su torre y consulte a uno.

story 52 LookItUp: Known to the Police
  es: Con antecedentes
  from constabel
  line: Go to your tower, and read the library's page on one of your figures.
    es: Ve a tu torre y lee en la biblioteca la página de una de tus figuras.
  read 1
  hint at Tower
  pays 100 coins
  closing CONVO_LOOKED_UP
  next LabResults

talk CONVO_LOOKED_UP
  Hero happy: No criminal record. And in the toybox I can choose who comes along.
    es: No tiene antecedentes. Y en el baúl puedo elegir quién me acompaña.
  Constabel sad: I wish I could. I always get me.
    es: Quién pudiera. A mí siempre me toco yo.
  Constabel happy: But the laboratory has written! Fetch the letter from the mailbox, I can't bear the suspense.
    es: ¡Pero ha escrito el laboratorio! Saque la carta del buzón, que yo no aguanto la intriga.
