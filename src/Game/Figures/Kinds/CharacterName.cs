/*
 * Numbers the named characters in rows of ten. Each row states its first number and the rest count
 * on from there, so Hobbleton is 2, Naggins 11 and Sivane 22. A name put into a full row pushes
 * the last one onto the next row's first number: an eleventh name in the first row would make
 * Constabel 10, equal to Glarestrom, and the compiler accepts that.
 */
namespace Figwick.Figures;

/// <summary>
/// Everybody who has a name in the world: heroes, villains, shopkeepers, townsfolk. Not the figures one can own; those
/// are kinds with a uid of their own. Content writes the names, and no save holds the numbers.
/// </summary>
public enum CharacterName
{
    Dovrel = 0, Tarnex, Hobbleton, Soyvelli, Popsley, Muttlin, MrTobbin, Oddbarker, Grevane, Constabel,
    Glarestrom = 10, Naggins, Gumlo, DogDovrel, DogTarnex, Stinkle, Fidlow2, Pelmot, Vessin, Kolvira,
    Kestrow = 20, Sizzlewick, Sivane, Jorvel, Hoardwin, FanGirlWubbet, Twinkala, Fennick, Damlin, Zizzet,
    Zippor = 30, Sprocko, Rulian, Yulnik, Surfrex, Zoomlet, Marinel, HavoBucket, ZulaniBeast, Dealwick,
    Mewsora = 40, Ormelda1, Pipwhistle, Malgrath, Keyholt, Glumsby, Lepidor, Brixa, Gelatrix, Bivalvo,
    /// <summary>
    /// None is 54 here, not 0, so an unset field of this type reads as Dovrel.
    /// </summary>
    Tidemar = 50, FanGirlOcellan, MrTobbinTournament, Rokka, None, Duskara, Cranius, Sanguel, Glubbet, Thornella,
    Scrapley = 60, Mellowgate, Fiercegate, Cubiclette, Bramnick, Gnashmaw, Pearlane, Gadwell, Questrel, AWaddrel,
    Barkwell = 70, Pembry, CoachPembry, ChefPembry, Velocaro, MrTobbinBush, Havo, Molarette, Voltaro, Onyxel,
    Clickard = 80, Gumella, CackrelThug, CraniusSoldier, SecondYulnik, LadyCraniusSoldier, Puffmonger, Plusso, Dwindro, Blinkett,
    Loofort = 90, Brinesteed, Turnstilo, Glitzmo, Kirvane, Megaphonzo, KalvatorKinovale, VesperonKinovale, Thundro, Mobrosso,
    Slouchko = 100, LilWaddrel1, LilWaddrel2, Frigor, Spectrel, Mireborn, Clawsby, Pitabello, SkelvanthShop, BathtimePembry,
    Moolix = 110, Vesperon, Yawnsentry, Saucerel, Chortlevane, Torvo, Ormelda2, Ormelda3, Dockerty, Snapwick,
    Presslyn = 120, Columbert, Illuna, Jadrion, Lepric, Meglira, Cortexo5, Kalvina, Leechor, Quarkel,
    Arbalen = 130, Kalvator, Amazora, Chimpello, Woofrin, Zephrin, Galevane, BirthdayBoyCranius, IntercomOfValdren, TheWaddrel,
    /// <summary>
    /// Empty, 144, is a value apart from None, so a test for one doesn't catch the other.
    /// </summary>
    Pinnara = 140, Prismond, PuffmongerTransformed, Veltrane, Empty, Verdonex, BettyTheWaddrel, Rimelet, Glacira, SuperDovrel,
    Pacifa = 150, Pinnaro, KaratePembry, SumoSuitPembry, BeekeeperPembry, Omegrin, Tickmaro, Curvello, Dummelo, Jestrina,
    Tommel = 160, Harwin, Belvar, Clerkatron, Lawbotix, GeneralEvertane, Plasmira, Achetron, Belfrane, Quentar,
    Jorlan = 170, Osrin, Tamlo, Lyrin, Wendal, Corla, Quillo, Filleron, Mirrick, Pounceva,
    /// <summary>
    /// The row ends at 183, so names added at its end take 184 and onwards without moving any
    /// other.
    /// </summary>
    Colossa = 180, Simiax, Wynder, MirrickHawaiian,
}
