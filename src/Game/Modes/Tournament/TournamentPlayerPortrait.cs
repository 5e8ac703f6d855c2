namespace Figwick.Modes;

/// <summary>The hero on the ladder, in whatever shape the story has given them.</summary>
public sealed class TournamentPlayerPortrait : Component
{
    public Animator animator;
    public PersonPortrait person;

    /// <summary>Ends when the sign stands between hero and opponent.</summary>
    public Wait Challenge() => Wait.ForState(animator, "Next_VS");

    /// <summary>Ends when the words below the verdict have been there for long enough to be read.</summary>
    public Wait Lose() => Wait.ForState(animator, "Lose");

    protected override void OnCreated() => person.Show(GameManager.instance.npcDatabase.GetNPCDefByType(CityCharacter.DovrelType));
}
