namespace Figwick.Battle;

// Who falls is replaced, as long as there is anybody left.
public sealed partial class BattleController
{
    /// <summary>In a battle between two players, the side whose last figure fell first. Both machines agree on it.</summary>
    BattleSide? _firstToFall;

    /// <summary>
    /// Replaces a figure that has fallen, or ends the battle if nobody is left. To be called once all that has hurt the figure has played;
    /// the swap then ends the battle's waiting.
    /// </summary>
    public void CheckCharacterDeath()
    {
        if (SidesInTurn.FirstOrDefault(IsFallen) is { } side) HandleDeath(side);
    }

    static bool IsFallen(BattleSide side) => side.character.character is { isDead: true };

    /// <summary>
    /// None while both sides can go on. When neither can, the player has lost; but of two players it is the one whose last figure fell
    /// first.
    /// </summary>
    BattleSide? Loser
    {
        get
        {
            if (isPlayerPartyDead && isEnemyPartyDead) return _firstToFall ?? playerSide;
            if (isPlayerPartyDead) return playerSide;
            return isEnemyPartyDead ? enemySide : null;
        }
    }

    void HandleOnDeathCharacter(Character character)
    {
        BattleSide side = SideOf(character);
        if (isNetworkBattle && side.isPartyDead && _firstToFall is not { isPartyDead: true }) _firstToFall = side;
        // If the battle waits, what has felled the figure still plays, and has it replaced at its end.
        if (!waiting && side.character.character == character) HandleDeath(side);
    }

    void HandleDeath(BattleSide side)
    {
        if (isDecided || IsSwapping(side)) return;
        if (FindNext(side, character => !character.isDead) is { } next)
        {
            DropBatteries(side);
            side.portraits.SelectCharacter(next);
        }
        else StartRoutine(Decide(Loser!));
    }

    /// <summary>The next figure has been chosen, and doesn't stand in front yet.</summary>
    static bool IsSwapping(BattleSide side) => side.portraits.selectedCharacter != side.character.character;

    /// <summary>For the end of an ability. Until then whoever is knocked out stays in front, and fights on.</summary>
    static void ReplaceKnockedOut(BattleSide side)
    {
        Character? next = FindNext(side, character => character is { isDead: false, isKnockedOut: false });
        if (next is null)
        {
            // Nobody is awake: the one who would wake up first does so now.
            next = side.party.Where(character => character != side.character.character && character.HasStatusEffect<KnockedOut>())
                .MinBy(character => character.GetStatusEffect<KnockedOut>()!.endOrder) ?? side.character.character!;
            next.RemoveStatusEffect<KnockedOut>();
            next.isKnockedOut = false;
        }
        side.portraits.SelectCharacter(next, forceEventCall: true);
    }

    /// <summary>Looks behind the one in front first, then round again from the beginning of the party.</summary>
    static Character? FindNext(BattleSide side, Predicate<Character> fits)
    {
        Character front = side.character.character!;
        return side.party.RoundFrom(side.party.IndexOf(front) + 1).FirstOrDefault(character => character != front && fits(character));
    }

    void DropBatteries(BattleSide side)
    {
        int count = GameManager.instance.gameSettings.batteryDropOnPlayerDeath;
        Vector3 place = guiCamera.ScreenToWorld(side.camera.camera.WorldToScreen(side.character.top.Position));
        BattleObjectManager.instance.SpawnBatteryRow(place, count, side.isPlayer);
    }
}
