namespace Figwick.Versus;

/// <summary>Whether the server answers. Without an address there is nobody to ask, and the answer is no.</summary>
public sealed class InternetCheck
{
    /// <summary>In seconds.</summary>
    const double Patience = 2, Pause = 5;

    static readonly WorldValue<InternetCheck> _instance = new(static () => new());

    WebRequest? _question;
    double _askedAt;

    InternetCheck()
    {
        World.Current.MessagesDue += Step;
        // A lost line counts as no answer. So the next answer is a change, at which whoever waits for one can connect again.
        FriendsService.instance.Disconnected += () =>
        {
            if (FriendsService.instance is { isReplaced: false, refusedCode: "" }) Report(answers: false);
        };
    }

    public static InternetCheck instance => _instance.Value;

    public event Action<bool>? StatusChanged;
    /// <summary>A check has ended, within 2 s, whatever its result.</summary>
    public event Action? Completed;

    public bool isAvailable { get; private set; }
    /// <summary>There is a server, but its certificate doesn't prove that it is the right one.</summary>
    public bool isUntrusted { get; private set; }
    /// <summary>It asks again every few seconds.</summary>
    public bool isContinuous { get; set; }

    public void Refresh()
    {
        if (_question is not null) return;
        _question = Web.Get(ServerAddress.Value);
        _askedAt = Time.RealNow;
    }

    void Step()
    {
        if (_question is not { } question)
        {
            if (isContinuous && Time.RealNow >= _askedAt + Pause) Refresh();
            return;
        }
        if (!question.IsDone && Time.RealNow < _askedAt + Patience) return;
        _question = null;
        bool wasUntrusted = isUntrusted;
        isUntrusted = question is { IsDone: true, IsUntrusted: true };
        if (isUntrusted && !wasUntrusted) Log.Error($"{ServerAddress.Value} can't be used. {question.Error}");
        Report(question is { IsDone: true, Error: null });
        Completed?.Invoke();
    }

    /// <summary>Why nobody can be reached.</summary>
    /// <param name="key">Of the text for when there is simply no connection.</param>
    public string Explain(string key) =>
        Texts.Get(isUntrusted ? "SERVER_UNTRUSTED" : ServerAddress.Remembered.Length > 0 ? "SERVER_SILENT" : key);

    void Report(bool answers)
    {
        if (answers == isAvailable) return;
        isAvailable = answers;
        StatusChanged?.Invoke(answers);
    }
}
