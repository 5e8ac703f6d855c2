namespace Figwick.Figures;

/// <summary>A figure that is given as a reward. Saved with daily missions.</summary>
public sealed class CharacterRewardData
{
    [NameOf(Named.Figure)] public int characterUID;
    public int characterLvl = 1;
    public bool blindBox;
    public bool goldBox;
    /// <summary>What a blind box may hold instead of the figure above.</summary>
    public List<BlindBoxShopFigure> blindBoxShopFigures = [];

    public CharacterRewardData() { }

    public CharacterRewardData(int characterUID) => this.characterUID = characterUID;

    public CharacterRewardData Copy() => new(characterUID)
    {
        characterLvl = characterLvl,
        blindBox = blindBox,
        goldBox = goldBox,
        blindBoxShopFigures = blindBoxShopFigures?.ConvertAll(figure => figure.Copy()) ?? [],
    };
}
