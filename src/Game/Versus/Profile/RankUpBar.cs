namespace Figwick.Versus;

/// <summary>The strip at the top of the hub: who the player is there, and how far from the next level.</summary>
public sealed class RankUpBar : Component
{
#pragma warning disable CS0067
    public event Action? OnOpenPortraitSelectorClicked;
    public event Action? OnPlayerNameBtnClicked;
#pragma warning restore CS0067

    public Animator rankUpBarAnimator;
    public SpriteRenderer portrait;
    public ParticleAttractor particleAttractor;
    public InterfaceItem portraitSelectorBtn, playerNameBtn;

    /// <returns>Its movement, if there is any to wait for.</returns>
    public Tween? UpdateFill(bool useTween, bool playFillSFX) => null;
    public void AttractParticleSystem(ParticleSystem particles) { }
    public void BounceRewardSprite() { }
    public void KillRewardSpriteBounce() { }
    public void BumpLevelPlate() { }
}
