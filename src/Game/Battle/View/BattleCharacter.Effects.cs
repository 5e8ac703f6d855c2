namespace Figwick.Battle;

// What effects make of the model's own looks. All of it comes and goes softly, whatever the model plays meanwhile.
public sealed partial class BattleCharacter
{
    const float CuteTime = 0.25f, RimTime = 0.3f, RiseTime = 0.4f, FallTime = 0.3f;
    /// <summary>How high the layer "Flying" carries the figure.</summary>
    const float FlyingAltitude = 1.2f;
    static readonly Color _rimColor = new(1, 0.85f, 0.2f);

    readonly HashSet<object> _cuteReasons = [];
    Tween? _cuteTween, _rimTween, _flyingTween;

    /// <summary>Above the ground; 0 unless it flies.</summary>
    public float altitude => FlyingWeight * FlyingAltitude;

    float FlyingWeight { get; set => SetLayer("Flying", ref field, value); }

    /// <summary>The model looks cute until everybody who has asked for it lets go.</summary>
    public void LookCute(object holder)
    {
        if (_cuteReasons.Add(holder)) FadeCuteness();
    }

    public void StopLookingCute(object holder)
    {
        if (_cuteReasons.Remove(holder)) FadeCuteness();
    }

    public void ShowFlying(bool isFlying)
    {
        _flyingTween?.Kill();
        _flyingTween = Tween.To(() => FlyingWeight, weight => FlyingWeight = weight, isFlying ? 1 : 0, isFlying ? RiseTime : FallTime)
            .Ease(isFlying ? Ease.OutQuad : Ease.InQuad).Of(this);
    }

    /// <summary>A golden light around its edges.</summary>
    public void ShowRim(bool isShown)
    {
        _rimTween?.Kill();
        sharedMat.Shader = Material.ToonWithRim;
        sharedMat.RimColor = _rimColor;
        _rimTween = Tween.To(() => sharedMat.Rim, rim => sharedMat.Rim = rim, isShown ? 1 : 0, RimTime).Of(this);
        if (!isShown) _rimTween.OnDone(() => sharedMat.Shader = Material.Toon);
    }

    void FadeCuteness()
    {
        _cuteTween?.Kill();
        _cuteTween = Tween.To(() => cuteWeight, weight => cuteWeight = weight, _cuteReasons.Count > 0 ? 1 : 0, CuteTime).Of(this);
    }

    void ClearEffects()
    {
        Tween.Kill(this);
        _cuteReasons.Clear();
        dizzyWeight = dancingWeight = straightLookWeight = cuteWeight = FlyingWeight = 0;
        sharedMat.Shader = Material.Toon;
        sharedMat.Rim = 0;
    }
}
