/*
 * Checks the small components and camera helpers that move, turn, hide or keep scene objects. Most
 * tests build bare objects in an otherwise empty scene, set the fields of a component, let the
 * driver run for a measured time and compare positions, angles or activity. Input goes through the
 * driver's Press and Release, so a routine that waits for a tap sees it as in play.
 */
using Figwick.Core;
using Figwick.Spare;

namespace Figwick.Game.Tests.Core;

public sealed class ViewHelperTests : IDisposable
{
    readonly GameDriver _game = new(typeof(GameManager).Assembly);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_tap_that_led_to_a_wait_does_not_end_it()
    {
        // Rotate only serves as a component on which the routine can run.
        var host = new SceneObject("Host").AddComponent<Rotate>();
        _game.Press(Vector2.Zero);
        Routine wait = host.StartRoutine(ForTap());
        // The finger was already down when the wait began, so neither holding it nor lifting it
        // may count; only the next press ends the wait.
        _game.Step(3);
        _game.Release();
        Assert.True(wait.IsRunning);
        _game.Press(Vector2.Zero);
        Assert.False(wait.IsRunning);

        static IEnumerator<Wait> ForTap()
        {
            yield return Wait.ForTap();
        }
    }

    [Fact]
    public void What_removes_itself_counts_afresh_when_it_is_back()
    {
        var spark = new SceneObject("Spark");
        var end = spark.AddComponent<SelfDestruct>();
        (end.time, end.destructType) = (0.5f, SelfDestructType.Disable);
        // Each round passes 0.4 and then 0.6 seconds against a limit of 0.5. If the count went on
        // from the first round, the object would already be gone at the second round's first
        // check.
        for (int round = 0; round < 2; round++)
        {
            _game.Run(0.4f);
            Assert.True(spark.IsActive);
            _game.Run(0.2f);
            Assert.False(spark.IsActive);
            spark.SetActive(true);
        }
        // The new limit replaces the old one: after 0.6 seconds the object would be gone under 0.5
        // but stays under 1.
        end.SetTime(1);
        _game.Run(0.6f);
        Assert.True(spark.IsActive);
    }

    [Fact]
    public void Followers_keep_to_their_target_each_in_its_own_way()
    {
        var target = new SceneObject("Target") { LocalPosition = new(1, 2, 3), LocalEuler = new(0, 90, 0), LocalScale = new(2) };
        ParentConstraint held = Add<ParentConstraint>();
        (held.parent, held.constrainPosition, held.constrainRotation, held.constrainScale) = (target, true, true, true);
        (held.positionOffset, held.rotationOffset, held.scaleOffset) = (Vector3.UnitX, new(0, 10, 0), Vector3.One);
        FollowTargetPlus level = Add<FollowTargetPlus>(), lazy = Add<FollowTargetPlus>();
        (level.target, level.offset, level.positionConstraints) = (target, Vector3.UnitZ, new() { freezeY = true });
        (lazy.target, lazy.smoothTime) = (target, 0.3f);
        _game.Run(0.1f);
        // The offset is added along the world's axes: 1 + 1 gives 2 on X although the target is
        // turned by 90 degrees. Scale adds up likewise, 2 + 1 = 3, and so does the angle, 90 + 10
        // = 100.
        Assert.Equal((new(2, 2, 3), new(3)), (held.Object.Position, held.Object.LocalScale));
        Assert.Equal(100, held.Object.LocalEuler.Y, 0.01f);
        // X and Z follow the target plus its offset, 3 + 1 = 4, while the frozen Y keeps the 0 at
        // which the object was created.
        Assert.Equal(new Vector3(1, 0, 4), level.Object.Position);
        // With a smoothing time of 0.3, a tenth of a second brings the follower only part of the
        // way to height 2; three more seconds bring it there.
        Assert.InRange(lazy.Object.Position.Y, 0.1f, 1.9f);
        _game.Run(3);
        Assert.Equal(2, lazy.Object.Position.Y, 0.01f);
    }

    [Fact]
    public void Some_turn_as_the_camera_stands_and_some_by_themselves()
    {
        new SceneObject("Camera") { LocalPosition = new(-10, 5, 0) }.AddComponent<Camera>().IsMain = true;
        FaceCamera sign = Add<FaceCamera>();
        Rotate coin = Add<Rotate>();
        _game.Run(0.5f);
        Assert.Equal(90, sign.Object.Euler.Y, 0.01f);
        // Half a second at 100 degrees a second makes 50; the tolerance leaves room for a step
        // more or less.
        Assert.Equal(50, coin.Object.Euler.Y, 3f);
    }

    [Fact]
    public void What_animates_a_toy_can_be_turned_front_to_back()
    {
        Dumb toy = Add<Dumb>();
        (toy.Object.LocalPosition, toy.Object.LocalEuler) = (new(1, 2, 3), new(0, 20, 0));
        toy.animator = Add<Animator>();
        _game.Step();
        Assert.Equal(3, toy.Object.LocalPosition.Z);
        // Until now the animator had no states and the toy kept its place. With this state machine
        // its Z changes sign and its yaw goes from 20 to -20, which reads as 340.
        toy.animator.States = Resources.Load<StateMachine>("Animations/City/Afloat");
        _game.Step();
        Assert.Equal(new Vector3(1, 2, -3), toy.Object.LocalPosition);
        Assert.Equal(340, toy.Object.LocalEuler.Y, 0.01f);
    }

    [Fact]
    public void Some_things_stay_when_the_scene_changes()
    {
        DontDestroy radio = Add<DontDestroy>();
        Rotate coin = Add<Rotate>();
        _game.Load("Test/Empty");
        // The cast to bool tells whether a component still lives, so the kept reference to the
        // coin is expected to answer false.
        Assert.Equal((true, false), ((bool)radio, (bool)coin));
    }

    [Fact]
    public void Ducks_side_by_side_do_not_rock_in_step()
    {
        SceneObject duck = Resources.Load<SceneObject>("Prefabs/City/Kit/BathDuck")!;
        Animator one = duck.Copy().GetComponent<Animator>()!, other = duck.Copy().GetComponent<Animator>()!;
        _game.Step();
        Assert.True(Math.Abs(one.NormalizedTime - other.NormalizedTime) > 0.01f);
    }

    [Fact]
    public void Finds_who_shows_an_object_and_where_others_show_that_point()
    {
        // Both cameras stand in the same place, so the layer masks decide which of them shows the
        // figure.
        Camera street = AddCamera(Layer.Character), screen = AddCamera(Layer.UI);
        screen.FitsInterface = true;
        var figure = new SceneObject("Figure") { Layer = Layer.Character, LocalPosition = new(1, 2, 5) };
        Assert.Same(street, CameraUtility.GetCameraRenderingObject(figure));

        // The label is a world point of its own, chosen so that the second camera draws it at the
        // screen position where the first one draws the figure.
        Vector3 label = CameraUtility.GetWorldPositionInCamera(figure.Position, street, screen);
        Assert.True(Vector3.Distance(street.WorldToScreen(figure.Position), screen.WorldToScreen(label)) < 0.01f);

        static Camera AddCamera(Layer layer)
        {
            Camera camera = new SceneObject("Camera") { LocalPosition = new(0, 0, -10) }.AddComponent<Camera>();
            camera.Mask = LayerMask.Of(layer);
            return camera;
        }
    }

    /// <summary>
    /// Puts the component on a new object at the origin, which is the starting point for the
    /// distances and angles expected above.
    /// </summary>
    static T Add<T>() where T : Component, new() => new SceneObject(typeof(T).Name).AddComponent<T>();
}
