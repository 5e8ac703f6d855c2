# Those who trade from the pavement.

talk CONVO_BLINKETT_HELLO
  Blinkett happy: Roll up, roll up! Everything must go, and so must you, at a run!
    es: ¡Pasen y vean! ¡Todo tiene que volar, y tú también!
  Hero: Couldn't the shop just stay open?
    es: ¿Y no podría la tienda quedarse abierta?
  Blinkett cross: And have people think it over?
    es: ¿Para que la gente se lo piense?

talk CONVO_KEYHOLT_HELLO
  Keyholt: I rent out lock-ups, under the bed. Whatever people leave behind, I sell.
    es: Alquilo trasteros, debajo de la cama. Lo que la gente se deja, lo vendo.
  Keyholt happy: So don't put anything down.
    es: Así que no dejes nada en el suelo.

side 232 Comb: Combed Out
  es: Un pelo sospechoso
  from keyholt
  line: Post the comb through the slot of the police station, the big blue helmet.
    es: Echa el peine por la ranura de la comisaría, el gran casco azul.
  deliver
  hint at PoliceStationEntrance
  pays 120 coins, 1 tokens

talk CONVO_COMB_ASK
  Keyholt: Somebody has cleared out my cheapest lock-up. Ninety rolls of tape, gone overnight.
    es: Han vaciado mi trastero más barato. Noventa rollos de celo, en una noche.
  Keyholt: All they left is a comb. I'd sell it, but it has a moustache in it.
    es: Solo se han dejado un peine. Lo vendería, pero lleva un bigote dentro.
  Hero surprised: A grey one!
    es: ¡Gris!
  Keyholt: I don't deal in evidence. Post it at the police station, will you?
    es: Yo con pruebas no comercio. Échalo en la comisaría, ¿quieres?
  gives Comb

talk CONVO_STATION_SLOT
  Hero: "Lost property and confessions. Please don't mix them."
    es: «Objetos perdidos y confesiones. Por favor, no mezclar».

talk CONVO_PITABELLO_HELLO
  Pitabello happy: I paint anything that keeps still. The canal took three coats.
    es: Pinto todo lo que se queda quieto. El canal necesitó tres manos.
  Pitabello: Bring me a figure and a few tokens. And do keep fidgeting.
    es: Tráeme una figura y unas cuantas fichas. Y tú no dejes de moverte.
