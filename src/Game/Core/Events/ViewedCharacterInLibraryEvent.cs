namespace Figwick.Core;

public sealed class ViewedCharacterInLibraryEvent(int uid) : GameEvent
{
    public int uid { get; } = uid;
}
