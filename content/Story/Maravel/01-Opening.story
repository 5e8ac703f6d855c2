# The middle of act 1: the hero starts again, and looks into a case. Three things point at Mr. Tobbin, and nobody notices: the
# sneeze, the "hedgehog" under the mask, and the score of Popsley's battle, which Popsley tells to the hero alone.

story 43 WhoseTape: Whose Tape Is This?
  line: Show the sticky tape from the park to Mr. Tobbin. He's by the big drum.
  tell
  hint mrtobbin
  pays 90 coins
  next FirstFight

talk CONVO_TOBBIN_TAPE
  immediate
  Hero: I found this in the park. Is it yours?
  MrTobbin surprised: Mine? Ah... ah... ah-tiddly-CHOO! Pardon me, it's the cardboard dust.
  Hero cross: Then it's Grevane's. That's what he seals the boxes with!
  MrTobbin: He's rather shy: nowadays he only sees tournament winners. And for the pet shop's cup you need six figures.
  MrTobbin happy: Start small. Popsley is the smallest we have.
  completes WhoseTape

story 44 FirstFight: Start Small
  line: Click Popsley, behind the toy shop, and beat him. He wears a propeller cap.
  beat popsley
  hint popsley
  pays figure Tiktob level 2
  closing CONVO_POPSLEY_BEATEN
  next ReportIt

talk CONVO_POPSLEY_KERB
  Popsley cross: The masked man was in the park, and he dropped something. I nearly had him, but then it was snack time.
  Popsley: If it sticks to you, show it to Mr. Tobbin. He knows everything about boxes.

talk CONVO_POPSLEY_HELLO
  Popsley cross: I'm six and three quarters, and I fear nobody.
  Hero: Nobody?
  Popsley sad: Geese. Now choose "Battle", before I think about geese.

talk CONVO_POPSLEY_BEATEN
  Popsley sad: I'd have won with Captain Crumb. But the masked man put him back in his box.
  Popsley: That mask beat me three to one, and nobody saw it. You're the only one I've told.
  Hero cross: This is a case for the police.
  Popsley happy: You go. I'm not allowed to cross the road.

talk CONVO_POPSLEY_LATER
  Popsley: I can't find the end of the tape. So I read Captain Crumb his bedtime story through the little window.
  Popsley sad: He's being very brave. He hasn't blinked once.
  Popsley happy: To cheer myself up I ride the purple swirl by the bridge. Hop in, and you're at the tower. The one up there brings you back!

talk CONVO_TOBBIN_HELLO
  immediate
  MrTobbin: Your turn at the cup will come. Carry on with your missions, and I'll keep it polished.
  MrTobbin happy: Forty years I've been handing out the prizes here. I've never dropped one.
  Hero: What's it like to win one?
  MrTobbin sad: People look as if it's nice.
