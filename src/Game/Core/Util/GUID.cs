namespace Figwick.Core;

/// <summary>Tells an object from all others. Without an authored ID it gets a new one in each run.</summary>
public sealed class GUID : Component
{
    public string ID { get; set; } = "";

    protected override void OnCreated()
    {
        if (string.IsNullOrEmpty(ID)) ID = Guid.NewGuid().ToString();
    }
}
