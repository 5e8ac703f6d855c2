mail 301 Scarf: You have been under the bed
  text: I hear that you won, against my own lawyer.\n\nI also hear that you went about down there without a scarf. Dust gets everywhere: I have been sneezing since Monday.\n\nStop playing. And wash your knees.
  signed: Grevane
  after OddSockCourt
  days 1

mail 302 Invoice: Our fee
  text: For losing to you: 1 hour.\nFor being very upset about it: 3 hours.\nFor packing up a building in the rain: there was no rain, but it felt like it.\n\nWe enclose nothing, and expect it back.
  signed: Veltrane and Partners
  after OddSockCourt
  days 2

mail 303 Tuesday: It's Tuesday!
  text: Today you asked me to take a light bulb and a sandwich to you, last week.\n\nI have just eaten the sandwich. So I'll have to say that I owe you one.\n\nDo act surprised.
  signed: Tickmaro
  after NextTuesday
  days 3

news 300 Slippers: The weather
  text: Towards evening, two slippers from above, a few minutes apart. By morning they will have gone out again.
  after NobodyIsLost
  days 1
  clock 40
  lasts 25
  repeats 3

news 301 SockSeen: Sock seen alone
  text: A single sock has been seen dancing by itself under a street lamp. Neighbours report that it was not lonely, and that it led.
  after SingleSocks
  days 1
  clock 100
  lasts 25

news 302 KeyLost: Key lost
  text: Lost Property has lost its key. Whoever finds it is asked to hand it in at Lost Property.
  with LostKey
  lasts 25

news 303 KeyFound: Key found
  text: The key to Lost Property has been found. It is safely locked away, at Lost Property.
  after LostKey
  follows KeyLost
  days 1
  clock 100
  lasts 25
