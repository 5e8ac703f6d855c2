namespace Figwick.Economy;

public sealed class PlayerReward
{
    public PlayerReward Copy() => (PlayerReward)MemberwiseClone();
}
