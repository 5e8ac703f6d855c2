namespace Figwick.Battle;

/// <summary>Lightning that crackles along a bar.</summary>
public sealed class BarElectricity : Component
{
    public SpriteAnimator animator;

    /// <summary>None when there is no such prefab.</summary>
    public static BarElectricity? ShowOn(ActionMeter meter) =>
        meter.Wear<BarElectricity>("Prefabs/GUI/Battle/ElectricityBarEffect", default);

    /// <summary>Flashes once, and then crackles on.</summary>
    public void Strike() => animator.Play("battlebar_electricity_activate");

    protected override void OnEnabled() => animator.Ended += Crackle;
    protected override void OnDisabled() => animator.Ended -= Crackle;

    static void Crackle(SpriteAnimator animator) => animator.Play("battlebar_electricity");
}
