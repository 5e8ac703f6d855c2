namespace Figwick.Services;

/// <summary>The screen on which the player accepts the terms.</summary>
public sealed class ConsentGateAgreementManager : Component
{
    /// <summary>Asks at every start.</summary>
    public bool debugData;

    public void AcceptClicked()
    {
        ConsentGate gate = ConsentGate.Instance!;
        ConsentGate.IsAccepted = true;
        gate.CacheDates();
        Scenes.Load(gate.nextSceneName);
    }

    protected override void OnCreated()
    {
        InitController.ChooseFirstLanguage();
        if (debugData) ConsentGate.IsAccepted = false;
        ConsentGate.Instance!.ShowLoadingScreen(true);
    }
}
