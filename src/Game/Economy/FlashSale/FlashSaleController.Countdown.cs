namespace Figwick.Economy;

// The last seconds: a call to head back, then the numbers from 10 to 1.
public sealed partial class FlashSaleController
{
    const float HeadBackTime = 13;
    const int FirstNumber = 10;

    /// <summary>Where countdowns hang on the middle anchor: in front of the landmarks' icons, which hang there too.</summary>
    static readonly Vector3 _beforeIcons = new(0, 0, -10);

    /// <summary>None while there is time enough.</summary>
    SceneObject? _endCountdown;
    bool _headBackMessagePlayed;
    int _shownNumber;

    void StepEndCountdown()
    {
        if (flashSaleTimer > HeadBackTime)
        {
            RemoveEndCountdown();
            return;
        }
        if (!_endCountdown) ShowEndCountdown();
        int seconds = (int)flashSaleTimer;
        if (seconds is < 1 or > FirstNumber || seconds == _shownNumber) return;
        _shownNumber = seconds;
        PlaySound("timerunningoutcountdown");
        _endCountdown!.GetComponentBelow<Animator>()!.Play("FlashSale_CountdownNumber_Anim", 0);
        _endCountdown.FindChild("Anim_GRP/CountdownText")?.GetComponent<Label>()?.Text = $"{seconds}";
    }

    void ShowEndCountdown()
    {
        _endCountdown = ObjectPool.GetObjectFromResourceBelow(
            "Prefabs/FlashSale/FlashSale_Countdown", GUICamera.instance!.anchorMiddleCenter, _beforeIcons)!;
        _shownNumber = 0;
        PlaySound("getbacktothestore");
        if (!_headBackMessagePlayed) _endCountdown.GetComponentBelow<Animator>()!.Play("FlashSale_CountdownHeadBack_Anim", 0);
        _headBackMessagePlayed = true;
    }

    void RemoveEndCountdown()
    {
        ObjectPool.PoolObject(_endCountdown);
        _endCountdown = null;
    }
}
