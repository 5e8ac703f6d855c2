using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Figwick.Battle;

/// <summary>
/// Two people choose their teams on the same screens as somebody who meets the street's people, but see more of each other: what those
/// screens may lack elsewhere, this one scene gives.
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
