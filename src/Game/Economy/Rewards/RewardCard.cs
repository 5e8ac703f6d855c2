namespace Figwick.Economy;

/// <summary>How a chip or an accessory that is held up in the light comes and goes, by its card's animator.</summary>
static class RewardCard
{
    /// <summary>The second half of a double click must not send it away unread.</summary>
    const float ReadingTime = 1;

    /// <summary>Shows the card, and waits until a tap may close it.</summary>
    public static Wait Show(Animator card)
    {
        card.Object.SetActive(true);
        card.Play("ModChip_Reveal_Intro", 0);
        card.Apply();
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_modchip_reveal");
        return Wait.Seconds(ReadingTime);
    }

    public static IEnumerator<Wait> Hide(Animator card)
    {
        yield return Wait.ForState(card, "ModChip_Reveal_Outro", upTo: 0.9f);
        card.Object.SetActive(false);
    }
}
