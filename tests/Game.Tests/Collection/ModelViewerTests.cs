/*
 * Turns, twists, zooms and measures the toy in the tower's model viewer. OpenFigure brings up a
 * figure's page with the toy at rest and facing forward, so the angles that follow come from the
 * test's own input. Drags are given in Inch, because the turn is tied to that length: half an inch
 * to the right gives a yaw of -75 degrees. After a release the tests run the game on, since
 * coasting, settling and resetting take time.
 */
using Figwick.Collection;
using Figwick.Figures;
using Figwick.Versus;

namespace Figwick.Game.Tests.Collection;

public sealed class ModelViewerTests : TowerTest
{
    static readonly Vector2 _onToy = new(-120, 0);

    static ModelViewer Viewer => SceneObject.FindComponent<ModelViewer>()!;
    /// <summary>
    /// Signed, from -180 to 180, so a turn to the right reads as -75 and not as 285.
    /// </summary>
    static float Yaw => Maths.DeltaAngle(0, Viewer.Object.LocalEuler.Y);

    [Fact]
    public void The_figure_follows_a_drag_on_it_and_coasts_to_a_stop()
    {
        OpenFigure();
        // This drag starts beside the toy and must leave it alone.
        Game.Drag(new Vector2(20, -90), new Vector2(150, -90));
        Assert.Equal(0, Yaw);

        Game.Press(_onToy);
        // The pointer also rises by 40, yet the toy must stay upright, as the check of Up.Y at the
        // end shows.
        Game.MoveTo(_onToy + new Vector2(Inch / 2, 40), 0.5f);
        Assert.Equal(-75, Yaw, 0.5f);
        Game.Release();
        Game.Run(2);
        float rest = Yaw;
        // The coasting adds 20 to 35 degrees to the 75 of the drag. A second later the angle must
        // be exactly the same, so the toy has really stopped.
        Assert.InRange(rest, -110, -95);
        Game.Run(1);
        Assert.Equal((rest, 1), (Yaw, MathF.Round(Viewer.Object.Up.Y, 4)));
    }

    [Theory]
    [InlineData("R", true)]
    [InlineData("ToyArea", true)]
    [InlineData("Favorite", false)]
    public void Left_control_twists_and_R_or_a_double_click_on_the_toy_resets(string how, bool resets)
    {
        OpenFigure();
        Game.Press(_onToy);
        Game.Release();
        Game.Run(0.5f);
        // Seen from the point (0, 0), the pointer passes from -45 to 45 degrees, which matches the
        // expected twist of 90. The pause before it keeps the earlier click and this press from
        // forming a double click.
        Game.Drag(new Vector2(100, -100), new Vector2(100, 100), Key.LeftControl);
        Assert.Equal(90, Viewer.Object.LocalEuler.Z, 0.5f);

        if (how == "R") Game.PressKey(Key.R);
        else Game.DoubleTap(Game.Find(how));
        Game.Run(2);
        // Compared exactly, so a reset has to end on the identity and not merely near it.
        Assert.Equal(resets, Viewer.Object.Rotation == Quaternion.Identity);
    }

    [Fact]
    public void It_settles_into_the_nearest_rest_but_waits_while_an_invitation_is_open()
    {
        OpenFigure();
        // The drag ends much nearer to -90 than to 0 or 180. While the invitation is open the
        // angle must not change at all, and the settling goes on only after "Cancel".
        Viewer.snappingRotations = [Vector3.Zero, new(0, -90, 0), new(0, 180, 0)];
        Player.pvpData.AddFriendRequest(new() { playerId = "AAAAAAAAAAAA", playerName = "Ann" });
        Game.Run(1);
        Game.Drag(_onToy, _onToy + new Vector2(Inch / 2, 0));
        Game.Tap("Banner");
        float held = Yaw;
        Game.Run(1);
        Assert.Equal(held, Yaw);
        Game.Tap("Cancel");
        Game.Run(2);
        Assert.Equal(-90, Yaw, 0.01f);
    }

    [Fact]
    public void The_wheel_zooms_within_limits_where_a_page_allows_it()
    {
        Open("Library");
        Tower.HandleCharacterDefinitionSelected(Kinds[0]);
        ModelViewerCamera eye = Tower.modelViewerCamera;
        // Sixty notches are enough to run into a limit. Before zoomEnabled is set they must change
        // nothing. After that the view stops at 30 and 1.5 on one side and at 80 and 5 on the
        // other.
        Roll(1);
        Assert.Equal((66, -4.18f), (eye.camera.FieldOfView, MathF.Round(eye.Object.Position.Z, 2)));

        eye.zoomEnabled = true;
        Roll(1);
        Assert.Equal((30, 1.5f), (eye.DesiredFOV, eye.DesiredDistance));
        Roll(-1);
        Assert.Equal((80, 5), (eye.DesiredFOV, eye.DesiredDistance));
        Game.PressKey(Key.R);
        Game.Run(2);
        Assert.Equal((66, -0.6f), (MathF.Round(eye.camera.FieldOfView, 2), eye.Object.Position.Y));

        void Roll(int notch)
        {
            for (int i = 0; i < 60; i++) Game.TurnWheel(notch);
        }
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(540, 720)]
    [InlineData(540, 1200)]
    public void Every_toy_has_room_on_the_figures_page_and_the_librarys(int width, int height)
    {
        Game.Resize(width, height);
        OpenFigure();
        AssertAllToysFit(Tower.characterView, ModelViewer.ToyPlace, new(-160, -105, 165, 235));
        Game.Tap("ViewInLibrary");
        Game.Run(0.5f);
        AssertAllToysFit(Tower.theLibraryCharacterView, TheLibraryCharacterView.ToyPlace, new(-110, -92, 220, 272));
    }

    /// <param name="room">In units of the page, which a low window shrinks.</param>
    void AssertAllToysFit(Component page, Vector3 place, Rect room)
    {
        foreach (CharacterDefinition kind in Kinds)
        {
            SceneObject toy = Viewer.ShowToy(kind)!.Object;
            toy.LocalPosition = place;
            // The boxes of the toy's parts are joined into one. Two opposite corners suffice,
            // because box and room both have sides along the axes. The corners are moved to the
            // toy's own depth before they are projected, and dividing by the page's scale turns
            // window points into page units.
            Bounds box = toy.GetComponentsBelow<Model>().Select(part => part.Bounds).Aggregate((all, part) => all.With(part));
            foreach (Vector3 corner in new[] { box.Min, box.Max })
                Assert.True(room.Contains(Game.PointOf(corner with { Z = toy.Position.Z }) / page.Object.LocalScale.X), kind.characterName);
        }
    }

    void OpenFigure()
    {
        Character figure = AddFigure(Kinds[0]);
        Open("Toybox");
        Game.Tap(PointOf(PortraitOf(figure)));
        // The turning is switched off before the reset, or the toy could leave its zero angle
        // again before the test acts.
        Viewer.autoRotate = false;
        Viewer.ResetRotation();
    }
}
