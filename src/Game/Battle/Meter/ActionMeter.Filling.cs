namespace Figwick.Battle;

public sealed partial class ActionMeter
{
    /// <summary>In seconds: what a full bar takes, and what each step of speed saves.</summary>
    const float FillTime = 10, TimePerBonus = 1.22f;
    /// <summary>With one more step a full bar would take less than no time.</summary>
    const int MostBonus = 8;

    void Fill()
    {
        if (isPaused || isCasting || isChanneling || IsSpending || character is not { character: { } figure }) return;
        float most = maxWidth * maxScaleFactor;
        if (_fill < most) SetFill(Math.Min(_fill + maxWidth / GetFillTime(figure) * fillSpeedFactor * BattleClock.deltaTime, most));
        CollectBattery();
    }

    float GetFillTime(Character figure) => GameManager.instance.gameSettings.actionMeterSizeEnabled
        ? FillTime - TimePerBonus * Math.Min(fillSpeedBonus, MostBonus) : GetFillTimeBySpeed(figure);

    /// <summary>For a game whose settings let figures differ in speed. Ours don't.</summary>
    float GetFillTimeBySpeed(Character figure)
    {
        ReadOnlySpan<float> fromSlowest = [16, 14.76f, 13.54f, 12.32f, 11.1f, 9.88f, 8.66f, 7.44f, 6.22f, 5, 3.78f, 2.56f, 1.34f];
        // The figure's own bonus is part of its speed already, and counts twice: speed is worth having.
        int speed = figure.speed + figure.speedBonus + fillSpeedBonus;
        return fromSlowest[Math.Clamp(speed, 1, fromSlowest.Length) - 1];
    }
}
