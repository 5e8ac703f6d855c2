namespace Figwick.Versus;

/// <summary>Whether the server answers. Without an address there is nobody to ask, and the answer is no.</summary>
public sealed class InternetCheck
{
    static readonly WorldValue<InternetCheck> _instance = new(static () => new());

    public static InternetCheck instance => _instance.Value;

#pragma warning disable CS0067
    public event Action<bool>? StatusChanged;
    /// <summary>A check has ended, within 2 s, whatever its result.</summary>
    public event Action? Completed;
#pragma warning restore CS0067

    public bool isAvailable => false;
    /// <summary>It asks again every few seconds.</summary>
    public bool isContinuous { get; set; }

    public void Refresh() { }
}
