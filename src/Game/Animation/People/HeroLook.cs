namespace Figwick.Animation;

/// <summary>Dresses the puppet on its own object like the player's hero.</summary>
public sealed class HeroLook : Component
{
    protected override void OnCreated() =>
        GetComponent<Puppet>()!.look = Resources.Load<PersonLook>($"Data/Looks/{CityCharacter.characterType}");
}
