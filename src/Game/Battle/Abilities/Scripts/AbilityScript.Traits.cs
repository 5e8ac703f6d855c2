namespace Figwick.Battle;

// What a script tells about itself, also outside a battle. The content check and the computer's player go by it.
public abstract partial class AbilityScript
{
    /// <summary>The states that it can play, of the caster and of the camera alike.</summary>
    public virtual string[] states => ownState == "" ? [] : [ownState];
    /// <summary>The words with which the animation must tell when something happens.</summary>
    public virtual string[] awaitedWords => ["hit"];
    /// <summary>It moves the camera, and only the way out of a shot brings that home.</summary>
    public virtual bool movesCamera => false;
    /// <summary>A shine's values can take the place of the ability's own.</summary>
    public virtual bool readsShine => abilityData.type is AbilityType.Attack or AbilityType.Heal or AbilityType.StatusEffect;
    /// <summary>It sets off a shiny effect that waits for a hit.</summary>
    public virtual bool shinesOnHit => abilityData.type is AbilityType.Attack or AbilityType.StatusEffect;
    /// <summary>The computer never uses it twice in a row, which would be no fun to fight.</summary>
    public virtual bool isOnceInARow => false;

    /// <summary>The one of its states that this use plays.</summary>
    protected virtual string state => states[0];
    /// <summary>For an ability that names no animation.</summary>
    protected virtual string usualState => "";
    protected string ownState => string.IsNullOrEmpty(abilityData.animName) ? usualState : abilityData.animName;

    /// <summary>Whose animation says the awaited words.</summary>
    public virtual Animator? FindTeller(BattleCharacter caster) => caster.animator;
}
