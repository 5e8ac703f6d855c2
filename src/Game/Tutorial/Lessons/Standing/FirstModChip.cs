namespace Figwick.Tutorial;

/// <summary>What is said about a first chip, wherever the player has come by it.</summary>
static class FirstModChip
{
    /// <param name="goToTower">For whoever has a figure that can wear it.</param>
    public static IEnumerator<Wait> Explain(Component host, Loan loan, IEnumerator<Wait> goToTower)
    {
        yield return loan.Run(host, loan.Announce("TUTORIAL_MODCHIP1"));
        if (Player.instance.HasCharacterAtLevel(Character.ModChipLevel)) yield return loan.Run(host, goToTower);
        else yield return loan.Run(host, loan.Announce("TUTORIAL_MODCHIP2B", "TUTORIAL_MODCHIP6"));
        Player.instance.SetTrigger("runTutorialFirstModChip");
    }
}
