namespace Figwick.City;

/// <summary>Opens for the hero and closes behind him. Out of view it stands still, which nobody sees.</summary>
public sealed class CityAutomaticGate() : InViewChecker(margin: 0.1f, farFactor: 4)
{
    double _restsUntil;

    /// <summary>How near he must come.</summary>
    public float checkDistance = 1;
    /// <summary>Seconds between two looks.</summary>
    public float checkDelay = 0.5f;
    public Animator animator;
    [StateName] public string openStateName = "", closeStateName = "";
    public AudioClip? openSound, closeSound;

    public bool isInRange { get; private set; }

    bool IsHeroNear => CityController.instance is { cityCharacter.Object: var hero }
        && Vector3.Distance(hero.Position, Object.Position) <= checkDistance;
    string SoundId => $"automaticGate_{Object.GetHashCode()}";

    protected override void OnStart()
    {
        base.OnStart();
        isInRange = IsHeroNear;
        animator.Play(isInRange ? openStateName : closeStateName, from: 1);
    }

    protected override void OnStep()
    {
        LookIfDue();
        if (!IsInView || Time.Now < _restsUntil) return;
        _restsUntil = Time.Now + checkDelay;
        if (IsHeroNear != isInRange) Turn();
    }

    void Turn()
    {
        isInRange = !isInRange;
        // Half open, it closes from there.
        float partDone = animator.NormalizedTime;
        animator.Play(isInRange ? openStateName : closeStateName, from: partDone < 1 ? 1 - partDone : 0);
        WXAudioManager.instance?.StopById(SoundId);
        if ((isInRange ? openSound : closeSound) is { } sound)
            WXAudioManager.instance?.PlayClip(sound, SoundId, group: WXAudioManager.SFX_GROUP);
    }
}
