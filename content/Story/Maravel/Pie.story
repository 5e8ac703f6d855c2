side 201 Pie: Meals on Heels
  line: Take the bean pie to Surfrex, the lifeguard at Basin Beach.
  deliver PieDelivered
  hint surfrex
  pays 100 coins, 1 green egg
  auto

talk CONVO_PIE_ASK
  Soyvelli: This pie is for Surfrex at the beach. Keep it level, and don't let it see you're afraid.
  Hero surprised: It's heavier than I am.
  Soyvelli happy: It's the light version.
  gives Pie

talk CONVO_PIE_DELIVERED
  immediate
  Hero: One bean pie. Where shall I drop it?
  Surfrex happy: On that corner of my towel. It kept blowing away.
  Surfrex: Tell him I'll need three more.
  report PieDelivered
