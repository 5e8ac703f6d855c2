namespace Figwick.Battle;

/// <summary>Explains an ability with the numbers of the figure that has it. Whoever shows the box puts it in its place.</summary>
public sealed class AbilityInfoBox : Component
{
    public Label nameText;
    public Label effectText;
    public Label descriptionText;
    /// <summary>Small boxes do without.</summary>
    public Label? shinyText;
    public float descriptionYWithoutShiny = 37;
    public float descriptionYWithShiny = 31;

    public AbilityData? abilityData { get; private set; }
    public Character? character { get; private set; }

    public void Init(AbilityData? abilityData, Character? character)
    {
        if (abilityData == this.abilityData && character == this.character) return;
        this.abilityData = abilityData;
        this.character = character;
        Refresh();
    }

    protected override void OnEnabled() => Refresh();

    void Refresh()
    {
        if (abilityData is not { } ability || character is null) return;
        // What follows in brackets is a note among authors.
        nameText.Text = Look(ability.abilityNameKey) ?? ability.abilityName.Split('(')[0];
        effectText.Text = VYGParseHelper.GetAbilityEffectText(ability, character, character.GetAbilityPosition(ability));
        descriptionText.Text = Look(ability.abilityDescriptionKey) ?? ability.abilityDescription;

        bool showsShine = shinyText && character.IsAbilityShiny(ability);
        shinyText?.Text = showsShine ? VYGParseHelper.GetShinyEffectDescription(ability, character) : "";
        SceneObject description = descriptionText.Object;
        description.LocalPosition = description.LocalPosition with { Y = showsShine ? descriptionYWithShiny : descriptionYWithoutShiny };
    }

    static string? Look(string key) => key == "" ? null : Texts.Get(key, Sheets.Abilities);
}
