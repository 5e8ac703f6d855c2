namespace Figwick.Economy;

/// <summary>Tells how many boxes hang behind this one, since most of them are hidden by it altogether.</summary>
public sealed class StackBadge : Component
{
    public Label amount;

    int _count;

    public void Show(int count)
    {
        if (count == _count) return;
        _count = count;
        amount.Text = $"+{count}";
        Object.SetActive(count > 0);
    }
}
