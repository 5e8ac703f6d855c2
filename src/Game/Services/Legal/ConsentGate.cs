namespace Figwick.Services;

/// <summary>Lets nobody into the game who hasn't accepted the current terms. It stays for the run, with the legal pages.</summary>
public sealed class ConsentGate : MonoSingleton<ConsentGate>;
