side 201 Pie: Meals on Heels
  es: Comida a domicilio
  from soyvelli
  line: Take the bean pie to Surfrex, the lifeguard at Basin Beach.
    es: Lleva la empanada a Surfrex, el socorrista de la playa.
  deliver PieDelivered
  hint surfrex
  pays 100 coins, 1 green egg
  auto

talk CONVO_PIE_ASK
  Soyvelli: This pie is for Surfrex at the beach. Keep it level, and don't let it see you're afraid.
    es: Esta empanada es para Surfrex, el de la playa. Llévala recta, y que no te note el miedo.
  Hero surprised: It's heavier than I am.
    es: Pesa más que yo.
  Soyvelli happy: It's the light version.
    es: Es la versión ligera.
  gives Pie

talk CONVO_PIE_DELIVERED
  immediate
  Hero: One bean pie. Where shall I drop it?
    es: Una empanada de alubias. ¿Dónde la dejo caer?
  Surfrex happy: On that corner of my towel. It kept blowing away.
    es: En esa esquina de la toalla. Se me volaba todo el rato.
  Surfrex: Tell him I'll need three more.
    es: Dile que me harán falta otras tres.
  report PieDelivered
