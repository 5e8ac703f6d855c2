namespace Figwick.Modes;

/// <summary>The hero on the ladder, in whatever shape the story has given them.</summary>
public sealed class TournamentPlayerPortrait : Component
{
    public Animator animator;
    public PersonPortrait person;

    public void Climb() => Act("happy", "Climb");

    /// <summary>Ends when the sign stands between hero and opponent.</summary>
    public Wait Challenge() => Act("cross", "Next_VS");

    /// <summary>Ends when the words below the verdict have been there for long enough to be read.</summary>
    public Wait Lose() => Act("sad", "Lose");

    protected override void OnCreated() => person.Show(GameManager.instance.npcDatabase.GetNPCDefByType(CityCharacter.DovrelType));

    Wait Act(string face, string state)
    {
        person.face = face;
        return Wait.ForState(animator, state);
    }
}
