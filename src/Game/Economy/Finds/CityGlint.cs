namespace Figwick.Economy;

public sealed class CityGlint : Component
{
    public string guid = "";
    public GlintType type;
    public bool onlyOnce;
    public bool activatedByMission;
    public int activatedByMissionUID = -1;
    public Conversation? conversation;
    public List<CharacterRewardData> figureReward = [];
    public int missionUID = -1;
    public string eventName = "";
}
