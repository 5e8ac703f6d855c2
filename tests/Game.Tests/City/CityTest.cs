using Figwick.City;
using Figwick.Core;
using Figwick.Game.Tests.Save;
using Figwick.Save;
using Figwick.Story;

namespace Figwick.Game.Tests.City;

/// <summary>A player who has heard the opening talk, on the streets of "Test/City" unless told otherwise.</summary>
public abstract class CityTest : PlayerTest
{
    protected const string TestCity = "Test/City";

    protected static CityController City => CityController.instance!;
    protected static CityCharacter Hero => City.cityCharacter;

    protected static PathNode Node(string name) => SceneObject.Find(name)!.GetComponent<PathNode>()!;

    protected void Enter(string scene = TestCity)
    {
        SaveUtility.SetInt(CityController.OpeningPlayedKey, 1);
        Game.Load(scene);
        WaitForCity();
    }

    protected void WaitForCity() => Game.RunUntil(() => CityController.instance is { initialized: true } && !LoadingScreenCover.isActive);

    /// <summary>Presses on until no talk is left.</summary>
    protected void HearOut() => Game.RunUntil(() =>
    {
        if (DialogueTree.instance is { Object.ActiveInHierarchy: true }) Game.Tap(Vector2.Zero);
        return CityController.instance is not { isTalking: true };
    }, 60);
}
