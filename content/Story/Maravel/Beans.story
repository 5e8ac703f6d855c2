side 200 Beans: Bean Count
  es: Recuento de alubias
  from soyvelli
  line: Find Soyvelli's cans of beans along his street: {0} to go. Try the dumpster.
    es: Busca las latas de Soyvelli por su calle. Faltan: {0}. Mira en el contenedor.
  gather 3 CanOfBeans
  hint at BeanDumpster
  pays 120 coins, Second Helping
  closing CONVO_BEANS_FOUND

talk CONVO_SOYVELLI_HELLO
  Soyvelli happy: Today's special is bean. One between four, so bring friends.
    es: El plato del día es alubia. Una para cuatro, así que trae amigos.

talk CONVO_BEANS_ASK
  Soyvelli cross: Three cans of beans have rolled away. After all I've done for them!
    es: Se me han ido rodando tres latas de alubias. ¡Con todo lo que he hecho por ellas!
  Hero: Perhaps the street slopes.
    es: A lo mejor la calle está en cuesta.
  Soyvelli sad: Don't take their side. Just tell them I'm not angry.
    es: No las defiendas. Tú diles que no estoy enfadado.
  gives Beans

talk CONVO_BEANS_FOUND
  Soyvelli happy: My darlings! All is forgiven.
    es: ¡Mis niñas! Está todo perdonado.
  Soyvelli cross: Now, where's the can opener?
    es: A ver, ¿dónde está el abrelatas?
