namespace Figwick.Economy;

/// <summary>What stands below a question mark once that is open.</summary>
public abstract class RiddleEggRevealReward : Component, IPoolable
{
    public AudioClip? revealClip;

    public abstract void Init(Prize prize);
    public abstract void ResetObject();
}

public sealed class RiddleEggRevealRewardCurrency : RiddleEggRevealReward
{
    const float AmountDelay = 0.5f;

    public Label amountText;

    public override void Init(Prize prize)
    {
        amountText.Text = $"{((MoneyPrize)prize).Amount}";
        StartRoutine(ShowAmount());
    }

    public override void ResetObject() => amountText.Object.SetActive(false);

    IEnumerator<Wait> ShowAmount()
    {
        yield return Wait.Seconds(AmountDelay);
        amountText.Object.SetActive(true);
    }
}

public sealed class RiddleEggRevealRewardFigure : RiddleEggRevealReward
{
    public SimpleFigureBox figureBox;

    public override void Init(Prize prize) => figureBox.Init(((FigurePrize)prize).Figure);

    public override void ResetObject() => figureBox.ResetObject();
}

public sealed class RiddleEggRevealRewardRepaint : RiddleEggRevealReward
{
    public SceneObject figureContainer;
    public RepaintColorSlotGUI colorSlot;

    ShopFigureModel? _figureModel;

    public override void Init(Prize prize)
    {
        var repaint = (RepaintPrize)prize;
        colorSlot.Init(repaint.Slot);
        _figureModel = ShopFigureModel.Show(repaint.Kind, figureContainer);
        _figureModel?.Paint(repaint.Slot);
    }

    public override void ResetObject()
    {
        if (_figureModel) _figureModel.Object.Destroy();
    }
}
