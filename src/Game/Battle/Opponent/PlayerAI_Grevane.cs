namespace Figwick.Battle;

/// <summary>The last boss. He hides behind his decoys whenever he can, and they are nothing without him.</summary>
public sealed class PlayerAI_Grevane : PlayerAI
{
    const int BossUID = 80;

    Character? _boss;

    protected override float swapChance => 1;

    // A decoy stays until it is knocked over.
    protected override bool CheckForSwap() => !BattleController.IsShapeless(side.character.character!) && base.CheckForSwap();

    protected override void OnStart()
    {
        _boss = side.party.Find(figure => figure.characterDefinition.uid == BossUID);
        _boss?.Death += HandleDeath;
    }

    protected override void OnDestroyed() => _boss?.Death -= HandleDeath;

    void HandleDeath()
    {
        _boss!.Death -= HandleDeath;
        // The one in front falls last, or the battle would send in another one who is about to fall.
        foreach (Character follower in side.party.Where(figure => figure.isAlive).OrderBy(figure => figure == side.character.character))
        {
            follower.DoDamage(new(follower.hitPoints, ImpactType.None, isKillingBlow: true));
            // No shield helps against this.
            follower.hitPoints = 0;
        }
    }
}
