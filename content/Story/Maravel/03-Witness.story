story 47 TheWitness: The Witness
  line: Beat Granny Naggins, north of the big spinning top, and she'll tell you what she saw.
  beat naggins
  hint naggins
  pays 180 coins, Thick Vinyl
  closing CONVO_NAGGINS_TELLS
  next SneezeTest

talk CONVO_NAGGINS_CHIPS
  Naggins happy: The chip shop? It opens once somebody has beaten me, dear.
  Naggins: The police will send you along for that. I don't pry, their notebook was simply open.

talk CONVO_NAGGINS_HELLO
  Naggins: I never pry, dear. It's just that my curtain needs a lot of adjusting.
  Naggins happy: You had toast this morning. The second slice was a mistake.

talk CONVO_NAGGINS_DARE
  Naggins: Oh, I'm just a frail old lady. I hardly know which end of a figure goes up.
  Naggins cross: Now stand there and get flattened.

talk CONVO_NAGGINS_TELLS
  Naggins happy: Well fought! Yes, I saw your masked man go by.
  Naggins: He keeps a small grey hedgehog under his mask. Right below the nose.
  Hero surprised: The fiend.
  Naggins: And he sneezed. It went\n"ah-tiddly-CHOO".
  Hero happy: I'm sure I've heard that somewhere. I'll make the whole town sneeze!

story 48 SneezeTest: Bless You
  line: Walk up to people in the streets of Figwick and ask them to sneeze: {0} to go.
  ask 4: Sneeze!
  answers CONVO_SNEEZE_SMALL, CONVO_SNEEZE_LARGE, CONVO_SNEEZE_SHY, CONVO_SNEEZE_PROUD, CONVO_SNEEZE_BACKWARDS, CONVO_SNEEZE_PACK, CONVO_SNEEZE_POLITE, CONVO_SNEEZE_HICCUP
  hint talk CONVO_SNEEZE_HINT
  pays figure Wispella level 3
  closing CONVO_SNEEZE_RESULT
  next LookItUp

talk CONVO_SNEEZE_HINT
  Hero: Nearly anybody in the street will do. I walk up, and choose "Sneeze!".
  Hero happy: No need to bother Mr. Tobbin, of course.

talk CONVO_SNEEZE_SMALL
  Them: Tsip.
  Hero: Was that it?
  Them: I'm saving the rest for winter.

talk CONVO_SNEEZE_LARGE
  Them: WAAAH-HOOMPF!
  Hero surprised: Not guilty. Has anybody seen my eyebrows?

talk CONVO_SNEEZE_SHY
  Them: Ah... ah... no, I can't with you watching.
  Hero: I'll put you down as "ah".

talk CONVO_SNEEZE_PROUD
  Them: Hep-tish! It was my grandfather's.
  Hero: You've kept it in lovely condition.

talk CONVO_SNEEZE_BACKWARDS
  Them: CHOO-ah!
  Hero: That was the wrong way round.
  Them: Yes. It went back in.

talk CONVO_SNEEZE_PACK
  Them: Tish. Tish. Tish. Tish.
  Hero: One would have done.
  Them: They only come in packs of four.

talk CONVO_SNEEZE_POLITE
  Them: Achoo, please.
  Hero: You said that. You didn't sneeze it.
  Them: I was very well brought up.

talk CONVO_SNEEZE_HICCUP
  Them: I'm out of sneezes. Will a hiccup do? ...Hic.
  Hero: I'll put it on the back of the list.

talk CONVO_SNEEZE_RESULT
  Hero sad: Four sneezes, and not one tiddly.
  Constabel: That's police work for you. Somebody sneezed out this ghost, by the way, so it's yours.
  Constabel cross: There's a whole crowd in your pockets by now, and I know none of them. Go to your tower and look one up.

story 52 LookItUp: Known to the Police
  line: In your tower, open the library, and read the page on one of your figures.
  read 1
  hint at Tower
  pays 100 coins
  closing CONVO_LOOKED_UP
  next LabResults

talk CONVO_LOOKED_UP
  Hero happy: No criminal record. And in the toybox I can choose who comes along.
  Constabel sad: I wish I could. I always get me.
  Constabel happy: But the laboratory has written! Fetch the letter from the mailbox, I can't bear the suspense.
