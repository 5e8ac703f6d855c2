using Figwick.City;
using Figwick.Game.Tests.Save;

namespace Figwick.Game.Tests.City;

/// <summary>A player who has heard the opening talk, on the streets of "Test/City" unless told otherwise.</summary>
public abstract class CityTest : PlayerTest
{
    protected const string TestCity = "Test/City";

    protected static CityController City => CityController.instance!;
    protected static CityCharacter Hero => City.cityCharacter;

    protected static PathNode Node(string name) => SceneObject.Find(name)!.GetComponent<PathNode>()!;

    protected void Enter(string scene = TestCity) => Game.EnterCity(scene);
    protected void WaitForCity() => Game.WaitForCity();
    protected void HearOut() => Game.HearOut();
}
