using AudioClipSet = Figwick.Core.CityCharacterVODatabase.AudioClipSet;

namespace Figwick.City;

// What he says to himself: on arriving in a city, when the light changes, and now and then.
public sealed partial class CityCharacter
{
    const float DayNightLineChance = 0.5f;

    float _idleSFXTimer;

    /// <summary>Seconds between his remarks.</summary>
    public float delayOnIdleVO = 120;

    /// <summary>All that the chosen hero can say, also outside the city.</summary>
    public static CityCharacterVOSet? Lines => GameManager.instance.characterVODatabase.GetCharacterVOSet(characterType);

    /// <summary>Nobody else is speaking, and nothing more important is going on.</summary>
    static bool IsQuiet =>
        !City.IsCityVOPlaying() && !CityView.IsTitleShown && !CityView.IsTalkShown && !FlashSaleController.IsOnOrNear
        && Communicator.instance is not { PopUpActive: true };

    static bool MayRemark =>
        IsQuiet && !DayNightCard.isShown
        && WXAudioManager.instance?.IsGroupMuted(WXAudioManager.VOICEOVER_GROUP) == false;

    public void PlayCityLocationVO(CityLocation curDistrict)
    {
        if (!MayRemark || Random.Value > GameManager.instance.gameSettings.enterCityVOProbability) return;
        SayOneOf(curDistrict switch
        {
            CityLocation.Maravel => Lines?.enterMaravelClipSet,
            CityLocation.Duskeron => Lines?.enterDuskeronCityClipSet,
            CityLocation.Solandria => Lines?.enterSolandriaClipSet,
            _ => null,
        });
    }

    void HandleDayNightChanged()
    {
        if (Random.Value <= DayNightLineChance && IsQuiet) SayOneOf(IsDay ? Lines?.newDayClipSet : Lines?.newNightClipSet);
    }

    void CountDownToIdleLine()
    {
        _idleSFXTimer -= Time.Delta;
        if (_idleSFXTimer > 0) return;
        _idleSFXTimer = delayOnIdleVO;
        if (MayRemark) SayOneOf(Lines?.idleClipSet);
    }

    static void SayOneOf(AudioClipSet? lines)
    {
        if (lines is { Length: > 0 }) Say(lines.GetRandom());
    }

    static void Say(string path) =>
        City.RegisterCityVO(WXAudioManager.instance?.PlayClipFromResources(path, WXAudioManager.VOICEOVER_GROUP));
}
