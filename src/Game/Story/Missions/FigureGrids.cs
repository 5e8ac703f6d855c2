namespace Figwick.Story;

/// <summary>Shows the figures that a mission asks for, side by side. It has a grid for each number of them, from one to five.</summary>
public sealed class FigureGrids : Component
{
    public const int Most = 5;

    /// <summary>The first has one <see cref="MissionCollect"/>, the second two, and so on.</summary>
    public List<SceneObject> grids = [];

    public void Hide() => grids.ForEach(grid => grid.SetActive(false));

    /// <summary>Each with how many are still to be bought, or a tick.</summary>
    public void ShowPurchases(Mission mission, MissionData record)
    {
        MissionTypeConfigBuy[] purchases = mission.buyConfigs ?? [];
        List<MissionCollect> slots = ShowGridFor(mission, purchases.Length);
        for (int i = 0; i < slots.Count; i++)
        {
            MissionCollect slot = slots[i];
            int wanted = purchases[i].figureConfig?.validUids?.FirstOrDefault() ?? 0;
            MissionTypeConfigBuy.FigureConfig.Type? kind = purchases[0].figureConfig?.type;
            if (kind == MissionTypeConfigBuy.FigureConfig.Type.Name) ShowFigure(slot, wanted);
            if (kind == MissionTypeConfigBuy.FigureConfig.Type.Class) ShowClass(slot, (CharacterClass)wanted, isAlone: slots.Count == 1);
            int missing = purchases[i].count - record.counts.ElementAtOrDefault(i);
            slot.checkmark.SetActive(missing <= 0);
            slot.countText?.Text = missing > 0 ? missing.ToString() : "";
        }
    }

    /// <summary>A kind that is listed twice must be collected twice.</summary>
    public void ShowCollected(Mission mission, MissionData record)
    {
        List<int> unused = [.. record.collectedUIDs];
        List<MissionCollect> slots = ShowGridFor(mission, mission.collectUIDS.Count);
        for (int i = 0; i < slots.Count; i++)
        {
            ShowFigure(slots[i], mission.collectUIDS[i]);
            slots[i].checkmark.SetActive(unused.Remove(mission.collectUIDS[i]));
            slots[i].countText?.Text = "";
        }
    }

    /// <summary>Of more than five, only the first is shown.</summary>
    List<MissionCollect> ShowGridFor(Mission mission, int count)
    {
        Hide();
        if (count == 0) return [];
        SceneObject grid = grids[count <= grids.Count ? count - 1 : 0];
        grid.SetActive(true);
        List<MissionCollect> slots = grid.GetComponentsBelow<MissionCollect>(inactiveToo: true);
        foreach (MissionCollect slot in slots) slot.figsText?.Object.SetActive(false);
        return slots;
    }

    static void ShowFigure(MissionCollect slot, int uid)
    {
        if (GameManager.instance.characterDatabase.GetCharacter(uid) is not { } kind) return;
        slot.iconSprite.SpriteName = kind.portraitSprite;
        slot.iconSprite.Scale = new(0.5f, 0.5f, 1);
        slot.nameText.Text = Texts.Get(kind.characterNameKey, Sheets.Names);
    }

    static void ShowClass(MissionCollect slot, CharacterClass wanted, bool isAlone)
    {
        slot.iconSprite.SpriteName = wanted.iconSprite;
        slot.iconSprite.Scale = Vector3.One;
        slot.nameText.Text = "";
        slot.figsText?.Object.SetActive(isAlone);
    }
}
