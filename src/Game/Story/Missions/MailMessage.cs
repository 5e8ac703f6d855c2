namespace Figwick.Story;

public sealed class MailMessage : Resource;
