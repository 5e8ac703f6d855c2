namespace Figwick.City;

public sealed class CityEntityStateNPC : CityEntityState
{
    public Conversation? mainConversation, defeatedConversation;
    public BattleConfiguration battleConfig = new();
    public BattleRequirements battleRequirements = new();
}
