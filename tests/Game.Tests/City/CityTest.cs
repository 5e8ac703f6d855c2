/*
 * Gives the city tests short ways to reach the running city, load its data and set up a scene.
 * City, Hero and Device look up the current instances at each use, so they stay right after a city
 * is entered again.
 */
using Figwick.City;
using Figwick.Game.Tests.Save;
using Figwick.Story;

namespace Figwick.Game.Tests.City;

/// <summary>A player who has heard the opening talk, on the streets of "Test/City" unless told otherwise.</summary>
public abstract class CityTest : PlayerTest
{
    protected const string TestCity = "Test/City";

    protected static CityController City => CityController.instance!;
    protected static CityCharacter Hero => City.cityCharacter;
    protected static Communicator Device => Communicator.instance!;

    protected static PathNode Node(string name) => SceneObject.Find(name)!.GetComponent<PathNode>()!;
    protected static Conversation Talk(string name) => Resources.Load<Conversation>($"Data/PV2/{name}")!;

    protected static T Put<T>(string prefab, string name, Vector3 place) where T : Component
    {
        SceneObject made = Resources.Load<SceneObject>($"Prefabs/City/{prefab}")!.Copy();
        (made.Name, made.Position) = (name, place);
        return made.GetComponentBelow<T>()!;
    }

    /// <summary>
    /// Empties the purse first, so the player ends with exactly this many coins: 40 held and 100
    /// asked give 100, not 140.
    /// </summary>
    protected static void SetCoins(int coins)
    {
        Player.RemoveCurrency(Player.currency);
        Player.AddCurrency(coins);
    }

    protected void Enter(string scene = TestCity) => Game.EnterCity(scene);
    protected void WaitForCity() => Game.WaitForCity();
    protected void HearOut() => Game.HearOut();
}
