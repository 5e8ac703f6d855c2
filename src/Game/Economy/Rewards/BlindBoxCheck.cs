namespace Figwick.Economy;

/// <summary>A blind box has something in it, and only kinds that exist. The story's notation can't write another.</summary>
public sealed class BlindBoxCheck : CrossFileCheck
{
    public override void Check(CheckedContent content)
    {
        foreach (CharacterRewardData box in content.All<CharacterRewardData>().Where(figure => figure.blindBox))
        {
            if (box.blindBoxShopFigures.Count == 0) content.Report(box, "this blind box is empty");
            foreach (BlindBoxShopFigure figure in box.blindBoxShopFigures)
                if (GameManager.instance.characterDatabase.GetCharacter(figure.characterUID) is null)
                    content.Report(box, $"this blind box holds the unknown kind of figure {figure.characterUID}");
        }
    }
}
