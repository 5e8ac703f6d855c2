namespace Figwick.Story;

public sealed class ConversationEventConfig;
