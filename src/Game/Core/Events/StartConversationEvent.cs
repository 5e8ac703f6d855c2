namespace Figwick.Core;

public sealed class StartConversationEvent(Conversation? conversation) : GameEvent
{
    public Conversation? conversation { get; } = conversation;
}
