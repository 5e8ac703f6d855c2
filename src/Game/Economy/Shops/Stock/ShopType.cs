namespace Figwick.Economy;

/// <summary>Decides how a shop is laid out and how its boxes behave.</summary>
public enum ShopType
{
    PembrysToyShop, Tidewaddle, Mirricks, Lockuppy, BrannikWires, TalvikToys, CircuvaShop, QuestrelShop, Gemmora, MurkwellShop,
    Gumlo, Playmonger, Vendrosh, BlinkbuyShop, KestinToys, EstavaShop, PimbleBUs, Clickard, FloeriaLounge, SnufflorToyBin,
    VerdonexsShop, CinemystShop, SkelvanthShop, PitaroStand, PelmoriaShop, Blamzok66,
}
