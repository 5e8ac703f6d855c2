story 45 ReportIt: A Case for the Police
  line: Tell Constabel what happened. Look for the tall blue helmet, south of the canal.
  tell
  hint constabel
  pays 140 coins
  next StickyEvidence

talk CONVO_CONSTABEL_HELLO
  Constabel: Move along, there's nothing to see here.
  Constabel happy: It took me years to get it that way.

talk CONVO_CONSTABEL_REPORT
  immediate
  Hero cross: I want to report a masked man. He puts toys back in their boxes.
  Constabel surprised: Tidying up? In broad lamplight?
  Constabel: I've had a street closed for days on account of him. It was the wrong street, but it's very well closed.
  Constabel: He drops bits of sticky tape. Bring me five, because the form has five boxes.
  completes ReportIt

story 46 StickyEvidence: Sticky Evidence
  line: Pick up the glinting tape west of the big spinning top: {0} to go.
  find 5 Sticky Tape
  hint at TapeRoll
  pays figure Wobbelle level 2
  closing CONVO_CONSTABEL_EVIDENCE
  next TheWitness

talk CONVO_CONSTABEL_WAITING
  Constabel: The tape is around the park, west of the big spinning top. Don't sit on it.
  Constabel sad: That's how we lost the last piece of evidence. I still have it on me.

talk CONVO_CONSTABEL_EVIDENCE
  Constabel happy: Five! I'll post them to the laboratory, and open that street again.
  Constabel: Have this figure from Lost Property. It keeps trembling at me.
  Hero: Were there no witnesses?
  Constabel sad: Granny Naggins sees everything. But she only talks to people who beat her, and I've tried eleven times.
