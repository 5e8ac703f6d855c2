side 200 Beans: Bean Count
  line: Find Soyvelli's cans of beans along his street. One hid in the dumpster. {0} to go.
  gather 3 CanOfBeans
  hint at BeanDumpster
  pays 120 coins, Second Helping
  closing CONVO_BEANS_FOUND

talk CONVO_SOYVELLI_HELLO
  Soyvelli happy: Today's special is bean. One between four, so bring friends.

talk CONVO_BEANS_ASK
  Soyvelli cross: Three cans of beans have rolled away. After all I've done for them!
  Hero: Perhaps the street slopes.
  Soyvelli sad: Don't take their side. Just tell them I'm not angry.
  gives Beans

talk CONVO_BEANS_FOUND
  Soyvelli happy: My darlings! All is forgiven.
  Soyvelli cross: Now, where's the can opener?
