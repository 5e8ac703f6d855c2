mail 400 Opened: You opened it
  es: La has abierto
  text: Forty years it stood there, and you opened it.\n\nI am extremely cross, and I expect that you are sorry.\n\nWhat was inside? I only ask for my files.
    es: Llevaba ahí cuarenta años, y la has abierto.\n\nEstoy enfadadísimo, y supongo que lo lamentas.\n\n¿Qué había dentro? Lo pregunto solo por el archivo.
  signed: Grevane
    es: Grevane
  after TheScandal
  days 1

mail 401 FiveSaucers: From the cupboard
  es: Desde el armario
  text: Dear stranger,\n\nWe hear that our sister was used. There was a warm drink in her, and she didn't spill.\n\nWe are five. We have begun to lean towards the door.
    es: A quien corresponda:\n\nNos cuentan que han usado a nuestra hermana. Le pusieron una bebida caliente, y no derramó ni una gota.\n\nSomos cinco. Hemos empezado a inclinarnos hacia la puerta.
  signed: The other five
    es: Las otras cinco
  after TeaForSix
  days 1

mail 402 GalaThanks: With our compliments
  es: Con nuestros saludos
  text: The committee of the Gala thanks you for winning, and kindly asks you to stop telling people that the trophy is fun.\n\nThere is a queue.
    es: El comité de la Gala le agradece su victoria y le ruega que deje de contar por ahí que el trofeo es divertido.\n\nHay cola.
  signed: Pearlane
    es: Pearlane
  after GalaNight
  days 1

news 400 Sunshine: The weather
  es: El tiempo
  text: Sunshine from the left until noon, then from the right. Whoever is made of wax should stand behind somebody who isn't.
    es: Sol por la izquierda hasta el mediodía, y luego por la derecha. Quien sea de cera, que se ponga detrás de quien no lo sea.
  after PleaseDontTouch
  clock 40
  lasts 25
  repeats 3

news 401 Fingerprint: A fingerprint
  es: Una huella
  text: A fingerprint has been found on the glass case. It is being framed.
    es: Han encontrado una huella en la vitrina. La van a enmarcar.
  after TheFashion
  days 1
  clock 100
  lasts 25
