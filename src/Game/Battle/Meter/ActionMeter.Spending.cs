namespace Figwick.Battle;

// The part of the bar that goes stays in sight for a moment; then what is left drops to the bar's start.
public sealed partial class ActionMeter
{
    const float Blink = 1 / 30f, FadeTime = 0.25f, DropDelay = 0.25f, DropTime = 0.5f;

    Sequence? _spending;

    /// <summary>Meanwhile the bar neither fills nor takes presses.</summary>
    bool IsSpending => _spending is { IsRunning: true };

    void SpendBar(int position)
    {
        SlicedSprite spent = CutFill(position);
        _spending = new Sequence()
            .Append(Tween.To(() => spent.Flash, flash => spent.Flash = flash, Color.White, Blink).Of(spent).Loops(6, thereAndBack: true))
            .Append(spent.FadeTo(0, FadeTime))
            .AppendCall(() => spent.Object.Destroy())
            .AppendPause(DropDelay)
            .Append(DropFill());
    }

    void LoseBar(int position)
    {
        SlicedSprite lost = CutFill(position);
        if (_fill < 0) SetFill(0);
        new Sequence()
            .Append(lost.FadeTo(0, FadeTime))
            .AppendPause(DropDelay)
            .Append(DropFill())
            .OnDone(() => lost.Object.Destroy());
    }

    Tween DropFill() => fillSprite.Object.MoveLocalXTo(0, DropTime).Ease(Ease.OutBounce);

    /// <summary>
    /// Takes an ability's price off the fill. If somebody has drained the bar during a cast, the fill falls below 0, and has to make up for
    /// that first.
    /// </summary>
    SlicedSprite CutFill(int position)
    {
        // The fill may still be dropping from the last time.
        Tween.Complete(fillSprite.Object);
        SceneObject fill = fillSprite.Object;
        float width = maxWidth * position * 0.01f;
        SlicedSprite shown = CopyFill(0, Math.Clamp(_fill, 0, width));
        SetFill(_fill - width);
        fill.LocalPosition += new Vector3(width, 0, 0);
        return shown;
    }
}
