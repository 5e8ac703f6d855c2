namespace Figwick.Engine;

public partial class GameDriver
{
    readonly List<WebRequest> _unanswered = [];

    public bool HasNetwork { get; set; } = true;
    /// <summary>Every address that the game has asked for so far.</summary>
    public List<string> Requests { get; } = [];
    /// <summary>Every address that the game would have opened in the browser so far.</summary>
    public List<string> BrowserPages { get; } = [];

    void WatchTheWeb()
    {
        World.Web.HasNetwork = () => HasNetwork;
        World.Web.Browser = address => BrowserPages.Add(address.AbsoluteUri);
        World.Web.Requested = (address, request) =>
        {
            Requests.Add(address);
            _unanswered.Add(request);
        };
    }

    /// <summary>Hand-stepped time outruns any server, so it stands still for them: each request takes exactly one frame.</summary>
    void AwaitAnswers()
    {
        foreach (WebRequest request in _unanswered) request.BlockUntilAnswered();
        _unanswered.Clear();
    }
}
