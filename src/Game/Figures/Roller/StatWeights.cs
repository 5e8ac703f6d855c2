namespace Figwick.Figures;

public struct StatWeights
{
    public int healthWeight;
    public int attackWeight;
    public int speedWeight;
    public int luckWeight;
    public int dodgeWeight;

    public readonly int GetWeight(CharacterStatType type) => type switch
    {
        CharacterStatType.HitPoints => healthWeight,
        CharacterStatType.Attack => attackWeight,
        CharacterStatType.Speed => speedWeight,
        CharacterStatType.Luck => luckWeight,
        CharacterStatType.Dodge => dodgeWeight,
        _ => 0,
    };
}
