namespace Figwick.Story;

public sealed class ConversationItem;
