using Figwick.Save;
using Figwick.Ui;

namespace Figwick.Game.Tests.Labels;

public sealed class LabelTests
{
    /// <summary>The loading screen asks for a scene as soon as it is there, and the log of missions is for developers.</summary>
    static readonly string[] _skipped = ["LoadingScreenCover", "MissionLog"];

    /// <summary>
    /// Checks each prefab as it looks when it has just opened. <see cref="LabelWatch"/> tells how to check what comes later.
    /// </summary>
    [Fact]
    public void Every_part_of_the_interface_holds_its_texts_in_every_language()
    {
        using var game = new GameDriver(typeof(Player).Assembly) { FailsOnErrors = false };
        List<LabelFault> faults = [];
        var watch = new LabelWatch(faults.Add);
        string folder = game.World.Settings.ContentFolder;
        foreach (string file in Directory.GetFiles(Path.Combine(folder, "Prefabs"), "*.xml", SearchOption.AllDirectories).Order())
        {
            if (!File.ReadAllText(file).Contains("<Label") || _skipped.Contains(Path.GetFileNameWithoutExtension(file))) continue;
            game.Load("Test/Empty");
            Show(Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/'));
            game.Run(1);
            watch.Look();
            game.Step();
            watch.Look();
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    static void Show(string prefab)
    {
        Camera camera = GUICamera.instance!.camera;
        SceneObject shown = Resources.Load<SceneObject>(prefab)!.Copy(camera.Object);
        shown.Position = shown.Position with { Z = 0 };
        // Some anchors name a camera of their scene, which isn't here.
        foreach (Anchor anchor in shown.GetComponentsBelow<Anchor>(inactiveToo: true)) anchor.Camera = camera;
        shown.SetActive(true);
    }
}
