namespace Figwick.Economy;

/// <summary>A blind box has something in it, and each of those figures is of a kind that exists.</summary>
public sealed class BlindBoxRule : CrossFileRule
{
    public override void Check(CheckedContent content)
    {
        foreach (CharacterRewardData box in content.All<CharacterRewardData>()) Check(box, box);
        // The story's files make their rewards themselves, and tell only of the mission or talk.
        foreach (Mission mission in content.All<Mission>())
            foreach (CharacterRewardData box in mission.characterRewards.Where(box => content.PlaceOf(box) is null)) Check(box, mission);

        void Check(CharacterRewardData box, object written)
        {
            if (!box.blindBox) return;
            if (box.blindBoxShopFigures.Count == 0) content.Report(written, "this blind box is empty");
            foreach (BlindBoxShopFigure figure in box.blindBoxShopFigures)
                if (GameManager.instance.characterDatabase.GetCharacter(figure.characterUID) is null)
                    content.Report(written, $"this blind box holds the unknown kind of figure {figure.characterUID}");
        }
    }
}
