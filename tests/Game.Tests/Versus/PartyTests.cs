using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;
using Figwick.Versus;

namespace Figwick.Game.Tests.Versus;

public class PartyTests
{
    /// <summary>If a figure arrived changed, the two machines would fight different battles, or none.</summary>
    [Theory, InlineData(1), InlineData(5), InlineData(12), InlineData(20)]
    public void Whatever_a_player_can_have_reaches_the_other_as_it_is(int level)
    {
        using var game = new GameDriver(isNewPlayer: false);
        foreach (CharacterDefinition kind in GameManager.instance.characterDatabase.characters.Where(kind => kind.canUseInBattle))
        {
            var sent = new Character(CharacterRoller.RollCharacterData(kind, 1, kind.uid, level));
            byte[] party = SerializationUtility.SerializeToBytes(new List<PV2NetFigureData> { new(sent) });
            var received = new Character(0, Assert.Single(PV2NetFigureData.ReadParty(party)!));
            Assert.Equal(Numbers(sent), Numbers(received));
            Assert.Equal(sent.abilities, received.abilities);
        }
    }

    static (int, int, int, int, int) Numbers(Character figure) =>
        (figure.maxHitPoints, figure.attack, figure.speed, figure.luck, figure.dodge);
}
