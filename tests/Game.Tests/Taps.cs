namespace Figwick.Game.Tests;

/// <summary>What a player does on any screen.</summary>
static class Taps
{
    extension(GameDriver game)
    {
        public bool CanTap(string name) => game.FindAll().Exists(found => found.Target.Name == name);

        public void TapWhenThere(string name)
        {
            game.RunUntil(() => game.CanTap(name), what: name);
            game.Tap(name);
        }

        public void Flick(Vector2 from, Vector2 way)
        {
            game.Press(from);
            game.MoveTo(from + way, 0.1f);
            game.Release();
        }

        /// <summary>Holds a finger down beside everything that can be pressed.</summary>
        public void Hold(float seconds)
        {
            game.Press(new Vector2(-150, 0));
            game.Run(seconds);
            game.Release();
        }
    }
}
