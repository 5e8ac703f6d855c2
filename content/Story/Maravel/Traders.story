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

talk CONVO_PITABELLO_HELLO
  Pitabello happy: I paint anything that keeps still. The canal took three coats.
    es: Pinto todo lo que se queda quieto. El canal necesitó tres manos.
  Pitabello: Bring me a figure and a few tokens. And do keep fidgeting.
    es: Tráeme una figura y unas cuantas fichas. Y tú no dejes de moverte.
