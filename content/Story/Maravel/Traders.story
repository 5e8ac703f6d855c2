# Those who trade from the pavement.

talk CONVO_BLINKETT_HELLO
  Blinkett happy: Roll up, roll up! Everything must go, and so must you, at a run!
  Hero: Couldn't the shop just stay open?
  Blinkett cross: And have people think it over?

talk CONVO_KEYHOLT_HELLO
  Keyholt: I rent out lock-ups, under the bed. Whatever people leave behind, I sell.
  Keyholt happy: So don't put anything down.

side 232 Comb: Combed Out
  line: Post the comb through the slot of the police station, the big blue helmet.
  deliver
  hint at PoliceStationEntrance
  pays 3 tokens

talk CONVO_COMB_ASK
  Keyholt: Somebody has cleared out my cheapest lock-up. Ninety rolls of tape, gone overnight.
  Keyholt: All they left is a comb. I'd sell it, but it's full of grey bristles.
  Hero surprised: I know that hedgehog!
  Keyholt: I don't deal in evidence. Post it at the police station, will you?
  gives Comb

talk CONVO_STATION_SLOT
  Hero: "Lost property and confessions. Please don't mix them."

talk CONVO_PITABELLO_HELLO
  Pitabello happy: I paint anything that keeps still. The canal took three coats.
  Pitabello: Bring me a figure and a few tokens. And do keep fidgeting.
