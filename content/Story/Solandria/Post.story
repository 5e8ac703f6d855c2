mail 400 Opened: You opened it
  text: Forty years it stood there, and you opened it.\n\nI am extremely cross, and I expect that you are sorry.\n\nWhat was inside? I only ask for my files.
  signed: Grevane
  after TheScandal
  days 1

mail 401 FiveSaucers: From the cupboard
  text: Dear stranger,\n\nWe hear that our sister was used. There was a warm drink in her, and she didn't spill.\n\nWe are five. We have begun to lean towards the door.
  signed: The other five
  after TeaForSix
  days 1

mail 402 GalaThanks: With our compliments
  text: The committee of the Gala thanks you for winning, and kindly asks you to stop telling people that the trophy is fun.\n\nThere is a queue.
  signed: Pearlane
  after GalaNight
  days 1

news 400 Sunshine: The weather
  text: Sunshine from the left until noon, then from the right. Whoever is made of wax should stand behind somebody who isn't.
  after PleaseDontTouch
  days 1
  clock 40
  lasts 25
  repeats 3

news 401 Fingerprint: A fingerprint
  text: A fingerprint has been found on the glass case. It is being framed.
  after TheFashion
  days 1
  clock 100
  lasts 25
