/*
 * Checks that calls written in a scene reach their operations, and that one which cannot be made
 * is reported without running the game. Lever makes its calls as it starts, and Drawbridge offers
 * them a plain method and a routine. The first test plays the Castle scene in a GameDriver. The
 * second spoils the Lower call and reads what ContentCheck.Run says.
 */
namespace Figwick.Engine.Tests;

public class CallTests
{
    public sealed class Lever : Component
    {
        public Call[] calls = [];

        protected internal override void OnStart() => Call.MakeAll(calls, Object);
    }

    public sealed class Drawbridge : Component
    {
        public float angle;
        public Drawbridge? twin;

        public void Pair(Drawbridge other) => twin = other;

        public IEnumerator<Wait> Lower(float by)
        {
            yield return Wait.Seconds(1);
            angle -= by;
        }
    }

    const string Castle = """
        <Scene>
          <Object name="North"><Drawbridge /></Object>
          <Object name="South"><Drawbridge /></Object>
          <Object name="Guard" />
          <Object>
            <Lever>
              <Call to="Drawbridge.Lower 22.5" target="South" />
              <Call to="Drawbridge.Pair" target="South" subject="North" />
              <Call to="Object.SetActive false" target="Guard" />
            </Lever>
          </Object>
        </Scene>
        """;

    [Fact]
    public void Calls_reach_their_targets_with_their_arguments_and_start_routines()
    {
        using var content = new ContentFolder(("Scenes/Castle.xml", Castle));
        using var game = new GameDriver(content.Settings);
        game.Load("Castle");
        // Lower waits 1 second before it changes the angle, so the run must last a little longer
        // than that.
        game.Run(1.1f);
        List<Drawbridge> bridges = SceneObject.FindComponents<Drawbridge>();
        // North is only the subject of Pair and keeps 0 and null, while South goes from 0 to -22.5
        // and gets North as its twin.
        Assert.Equal([(0, null), (-22.5f, bridges[0])], bridges.Select(bridge => (bridge.angle, bridge.twin)));
        Assert.Null(SceneObject.Find("Guard"));
    }

    [Theory]
    [InlineData("Lower 22.5", "Lowr 22.5", "has no operation \"Lowr\"")]
    [InlineData("Lower 22.5", "Lower", "that takes nothing")]
    [InlineData("Lower 22.5", "Lower far", "a number")]
    public void The_check_finds_a_call_that_cannot_be_made(string right, string wrong, string message)
    {
        using var content = new ContentFolder(("Scenes/Castle.xml", Castle.Replace(right, wrong)));
        Assert.Contains(ContentCheck.Run(content.Settings), mistake => mistake.StartsWith("Scenes/Castle.xml(7)") && mistake.Contains(message));
    }
}
