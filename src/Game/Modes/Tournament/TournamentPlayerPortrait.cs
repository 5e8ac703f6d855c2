namespace Figwick.Modes;

/// <summary>The hero on the ladder, in whatever shape the story has given them.</summary>
public sealed class TournamentPlayerPortrait : Component
{
    public Animator animator;
    public PersonPortrait person;
    /// <summary>Below the verdict.</summary>
    public Label advice;
    /// <summary>A lost cup says one of them, so each holds for every cup and every party.</summary>
    public List<string> adviceKeys = [];

    public void Climb() => Act("happy", "Climb");

    /// <summary>Ends when the sign stands between hero and opponent.</summary>
    public Wait Challenge() => Act("cross", "Next_VS");

    public Wait Lose()
    {
        advice.Text = $"{Texts.Get("TOURNY_AGAIN")}\n{Texts.Get(adviceKeys[Random.ForLooks.Range(0, adviceKeys.Count)])}";
        return Act("sad", "Lose");
    }

    protected override void OnCreated() => person.Show(GameManager.instance.npcDatabase.GetNPCDefByType(CityCharacter.DovrelType));

    Wait Act(string face, string state)
    {
        person.face = face;
        return Wait.ForState(animator, state);
    }
}
