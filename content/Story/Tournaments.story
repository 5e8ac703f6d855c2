# What is said on the ladders of Data/Tournaments: before, between and after. All of it is heard at every try, also after the story's end, so
# it is short, and true each time.

# The Pet Shop Cup

talk CONVO_PETSHOP_OPENING
  MrTobbin happy: Welcome to the Pet Shop Cup! The hamster has been taken out of it.
  MrTobbin: Three of your six fight at a time, and their scratches stay until the end. Let the tired ones sit a round out.
talk CONVO_PETSHOP_BARKWELL
  Barkwell happy: My figures can sit, stay and play dead.
  Hero: All figures can do that.
  Barkwell cross: Mine do it on purpose.
talk CONVO_PETSHOP_WON
  Barkwell sad: Who's a good champion? You are. Yes, you are.
  MrTobbin happy: The cup is yours, and a figure too. It's still in its box.
  Hero happy: I'm going to open it right now!
  MrTobbin: Yes. They always do.

# The Bottom Drawer Derby

talk CONVO_DRAWER_OPENING
  MrTobbin: This tournament isn't taking place, and I am not running it. Here is your programme.
  MrTobbin happy: There's tofu between the rounds. Stop the box with a click, and don't ask how long it has been in the drawer.
talk CONVO_DRAWER_MOBROSSO
  Mobrosso: Every key in this drawer works for me. One day I'll find out what they open.
  Mobrosso cross: In here we play by my rules. I've only thought of one so far.
talk CONVO_DRAWER_WON
  Mobrosso sad: Take the thimble. If anybody asks, it fell off the back of a sewing box.
  Hero: Has a man in a mask been here?
  Mobrosso: He bought all our sticky tape. And he wiped his feet, which made everybody nervous.

# The Marble Cup

talk CONVO_MARBLE_OPENING
  Popsley happy: Welcome to the Marble Cup! I made the rules, and the cup, and the sandwiches.
  Popsley: You need to be home by supper. Everything else is allowed.
talk CONVO_MARBLE_WON
  Popsley sad: You've won my favourite marble. I'd like to visit it sometimes.
  Hero happy: We'll be at home on Sundays.

# The Odd Sock Open

talk CONVO_SOCK_OPENING
  Duskara happy: Welcome to the Odd Sock Open! Singles only.
  Duskara sad: We put up a notice for the others every year.
talk CONVO_SOCK_GLUMSBY
  Glumsby happy: I come here for my holidays. The vacuum cleaner can't reach.
talk CONVO_SOCK_VELTRANE
  Veltrane cross: Objection! That figure has been chewed, and is unfit for play.
  Hero: It has just won two battles.
  Veltrane: The jury will disregard the two battles.
talk CONVO_SOCK_WON
  Veltrane sad: I have a scratch. Whom do I sue?
  Duskara happy: Nobody, dear. Down here we show it round and exaggerate.
  MrTobbin: Your trophy. Please hold it by the clean end.

# The Good Shelf Gala

talk CONVO_SHELF_OPENING
  Pearlane: Welcome to the Gala. Guests are asked to strike one another without touching anything.
  Pearlane happy: Last year's champion had the best box, and the others went home.
talk CONVO_SHELF_GLITZMO
  Glitzmo: Up here, class is everything. Send in the one that beats mine, if you can afford to.
talk CONVO_SHELF_PRISMOND
  Prismond: I unpacked these for the occasion. I had no idea that they have backs.
  Prismond surprised: Good heavens. The arms move.
talk CONVO_SHELF_WON
  Pearlane surprised: There is a fingerprint on the trophy.
  Hero happy: Look, it snows when you shake it!
  Pearlane: Sixty years we have had it. ...Do that again.

# The Basin Bowl

talk CONVO_BEACH_OPENING
  MrTobbin happy: The Basin Bowl! We must be finished by bath time.
  MrTobbin: It becomes a swimming gala.
talk CONVO_BEACH_MARINEL
  Marinel happy: At sea the rules change with the wind. Spin the wheel, and hold on to your hat!
talk CONVO_BEACH_TIDEMAR
  Tidemar cross: I am the ruler of the deep!
  Hero: How deep is it?
  Tidemar: With the plug in, nearly up to the knee.
talk CONVO_BEACH_WON
  Tidemar sad: The pearl is yours. It's a mint, but the clam doesn't know.
  MrTobbin: Sand in every joint. It never comes out, you know.
  Hero happy: They had a lovely time!
  MrTobbin: Yes. It did look like it.

# The Uptown Masters

talk CONVO_UPTOWN_OPENING
  Hobbleton happy: I declare the Uptown Masters open! And that window, while I'm at it.
  MrTobbin: Uptown, the rules are printed inside the lid. The lid has been missing since spring.
talk CONVO_UPTOWN_PRESSLYN
  Presslyn happy: I've already printed that I won. Please don't make me run a correction.
talk CONVO_UPTOWN_ZULANI
  Zulani: There is one universe in which I win this. I've written a speech, in case it's ours.
talk CONVO_UPTOWN_MALGRATH
  Malgrath cross: I own every hotel on this street. Your doom is at hand, with breakfast!
  Hero: Is that your mother in the front row?
  Malgrath sad: Don't wave. She waves back.
talk CONVO_UPTOWN_WON
  Malgrath sad: I shall have my revenge. I just have to miss a turn first.
  MrTobbin happy: The golden die! It has a six on every side, so nobody will play with it.
  MrTobbin: I've always had a soft spot for it.

# The Naughty Corner Cup

talk CONVO_JAIL_OPENING
  Turnstilo: You're all here to think about what you've done. That took five minutes, so we hold a tournament.
  Turnstilo happy: The winner gets the key. I'd be glad to have it back by supper.
talk CONVO_JAIL_NAGGINS
  Hero surprised: Granny Naggins! What are you in for?
  Naggins cross: The quiet.
talk CONVO_JAIL_BRIXA
  Brixa: They got me for lying on the stairs. It was a grown-up, and he learnt a new word.
talk CONVO_JAIL_CONSTABEL
  Constabel cross: Anything you play may be taken down and played against you.
  Hero: Are prisoners allowed to hit the police?
  Constabel: Only in the final. There's a form.
talk CONVO_JAIL_WON
  Constabel sad: Assault, battery and a very good swap. You're free to go.
  Turnstilo: First say sorry, as though you meant it.
  Hero happy: Sorry!
  Turnstilo: I've heard worse.

# The Mint Condition. Mr. Tobbin is never in the room with Grevane.

talk CONVO_FINAL_OPENING
  Hero: Where's Mr. Tobbin? He'd never miss a final.
  Clerkatron: He sends his apologies. He handed them to me himself, just now, while changing.
talk CONVO_FINAL_HOARDWIN
  Hoardwin cross: I was promised a ship full of boxes. Nobody said that there'd be things in them.
talk CONVO_FINAL_VELTRANE
  Veltrane: My client denies everything, and asks whether you've been eating properly.
talk CONVO_FINAL_CLERKATRON
  Clerkatron: Your challenge is important to us. You are number one in the queue.
  Clerkatron cross: I am here to see that it doesn't move.
talk CONVO_FINAL_GREVANE
  Grevane cross: Look at them. Scuffed, chewed, loved half to pieces.
  Hero cross: That's what they're for!
  Grevane: In a box nothing can happen to them. Nothing at all, year after year. One gets used to it.
  Grevane: My two heroes are cardboard, and always get up again. Only I can lose.
  Grevane cross: Mint. For ever!
talk CONVO_FINAL_WON
  Grevane surprised: A scratch. Right across the front, where it shows.
  Hero: That's from your best move. You were laughing.
  Grevane cross: It was a sneeze, and I did not enjoy it at all.\nAh-tiddly-CHOO!
  Grevane sad: ...Is it usual to have another go?
