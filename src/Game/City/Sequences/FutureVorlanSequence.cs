namespace Figwick.City;

/// <summary>Somebody from next Tuesday drops in, says what they came to say, and is gone.</summary>
public sealed class FutureVorlanSequence : CityScriptedSequence
{
    /// <summary>Hidden until the visit.</summary>
    public SceneObject character;
    public LayeredAnimatorKit? characterAnimator;
    public Conversation conversation;

    protected override IEnumerator<Wait> Play() { yield break; }
}
