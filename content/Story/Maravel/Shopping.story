# Errands that lead into the shops. Those that take the goods away pay more than the cheapest of them cost.

side 220 MintInBox: Still in the Box
  es: Sin abrir
  from hoardwin
  line: Buy a figure of level 5 or more, and bring it to Hoardwin unopened.
    es: Compra una figura de nivel 5 o más y llévasela a Hoardwin sin abrir.
  buy 1 level 5
  for hoardwin
  hint shop 0
  pays 700 coins, figure Gnarbo level 5
  auto

talk CONVO_MINT_ASK
  Hoardwin: They say that the boxes of level 5 are folded against the grain. I have to know.
    es: Dicen que las cajas de nivel 5 están dobladas a contrapelo. Necesito saberlo.
  Hero: Can't you go to the toy shop?
    es: ¿Y por qué no vas tú a la juguetería?
  Hoardwin sad: Not since I unpacked it. Bring me one, and don't you dare open it.
    es: No puedo, desde que la desembalé entera. Tráeme una, y ni se te ocurra abrirla.
  gives MintInBox

side 221 Visitors: Visiting Hours
  es: Horario de visitas
  from popsley
  line: Buy two figures of the Cute class. The pet shop has some.
    es: Compra dos figuras de la clase Adorable. En la tienda de mascotas hay varias.
  buy 2 unboxed class Cute
  hint shop 1
  pays 500 coins, 2 tokens
  closing CONVO_VISITORS_CAME

talk CONVO_VISITORS_ASK
  Popsley sad: Captain Crumb is lonely in his box. He needs visitors.
    es: El Capitán Miga se siente solo en su caja. Necesita visitas.
  Popsley: Two cute ones. He says so, not me. I only like fierce ones.
    es: Dos que sean adorables. Lo dice él, no yo. A mí solo me gustan las feroces.
  gives Visitors

talk CONVO_VISITORS_CAME
  Popsley happy: Look at their little ears! Says Captain Crumb.
    es: ¡Mira qué orejitas! Dice el Capitán Miga.
  Popsley: You keep them, and bring them on Sundays. Here's my whole piggy bank, except the pig.
    es: Quédatelas y tráelas los domingos. Toma mi hucha entera, menos el cerdito.

side 223 Tickets: Everything Must Go
  es: Liquidación total
  from blinkett
  line: In Blinkett's flash sale, reach the shop with six tickets.
    es: En las rebajas de Blinkett, llega a la tienda con seis vales.
  gather 6 FlashSaleTicketPickup
  hint blinkett
  pays 250 coins, 3 tokens
  closing CONVO_TICKETS_DONE

talk CONVO_TICKETS_ASK
  Blinkett happy: You there, with the legs! Ever been to a flash sale?
    es: ¡Eh, tú, el de las piernas! ¿Has estado alguna vez en unas rebajas relámpago?
  Hero: Is it hard?
    es: ¿Es difícil?
  Blinkett: Nobody has ever got back in time, so I don't know if the till works. Bring in six tickets; until you do, it's free.
    es: Nadie ha vuelto nunca a tiempo, así que no sé si la caja funciona. Trae seis vales; hasta entonces, es gratis.
  gives Tickets

talk CONVO_TICKETS_DONE
  Blinkett happy: A customer! And the till went "ting"!
    es: ¡Un cliente! ¡Y la caja ha hecho «clin»!
  Blinkett: From now on there's an entry fee. I've developed a taste for it.
    es: A partir de ahora cobro entrada. Le he cogido el gusto.
