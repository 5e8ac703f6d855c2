using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Figwick.Battle;

/// <summary>
/// Teams for the versus mode are chosen on the same screens as those for battles in the street, but they show more there. The parts that
/// these screens may lack elsewhere must be in its scene.
/// </summary>
public sealed class VersusSceneCheck : CrossFileCheck
{
    const string SceneName = "PreBattleMVK";

    public override void Check(CheckedContent content)
    {
        foreach (SceneObject root in content.Scenes[SceneName])
            foreach (Component screen in root.GetComponentsBelow<Component>(inactiveToo: true))
                if (screen is PreBattleController or TeamSelectScreen or VersusScreen)
                    foreach (string part in FindMissing(screen))
                        content.Report(screen, $"in this scene {screen.GetType().Name} needs \"{part}\"");
    }

    static IEnumerable<string> FindMissing(Component screen) =>
        from FieldInfo field in screen.GetType().GetFields()
        where field.IsDefined(typeof(AllowNullAttribute)) && field.GetValue(screen) is null
        select field.Name;
}
