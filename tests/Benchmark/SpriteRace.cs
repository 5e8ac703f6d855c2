/*
 * Compares the frame rate of 5000 moving sprites as scene objects with that of a plain drawing
 * loop. Run lets the two take turns in the same window, so that a change in the machine's speed
 * meets both. Both move the sprites with Move over the same arrays, so that they differ in the
 * drawing and not in the movement.
 */
using System.Diagnostics;
using Raylib_cs;
using SDL;
using Color = Figwick.Engine.Color;

namespace Figwick.Benchmark;

/// <summary>The same moving sprites, drawn by our scene and by a bare loop in the same window, by turns.</summary>
sealed class SpriteRace
{
    /// <summary>
    /// Counts 4 * 60 = 240 frames for either side.
    /// </summary>
    const int Count = 5000, Rounds = 4, FramesPerRound = 60;

    /// <summary>
    /// In pixels and pixels per frame, which StepBare uses as they are and StepScene converts.
    /// </summary>
    readonly Vector2[] _places = new Vector2[Count], _speeds = new Vector2[Count];

    public void Run()
    {
        using var game = new GameDriver();
        using var window = new GameWindow(game.World, "Benchmark", hidden: true);
        Sprite sprite = Sprite.Parse("gui/star-bit");
        SceneObject[] objects = MakeScene(sprite);
        // Comes after the window, since a texture needs its graphics context.
        Texture2D texture = Upload(sprite);

        double ours = 0, bare = 0;
        // Starts at -1, which makes one round more than those that count.
        for (int round = -1; round < Rounds; round++)
        {
            double a = Measure(() => StepScene(window, objects)), b = Measure(() => StepBare(texture));
            // The first round only warms up, and doesn't count.
            if (round >= 0) (ours, bare) = (ours + a, bare + b);
        }
        (ours, bare) = (Rounds * FramesPerRound / ours, Rounds * FramesPerRound / bare);
        // From here on both are frames per second, no longer seconds: 240 frames in 2 seconds are
        // 120.
        Report.Line($"{Count} moving sprites in a bare loop", $"{bare:0} /s");
        Report.Line($"{Count} moving sprites as scene objects", $"{ours:0} /s");
        Report.Line("  part of the bare loop's frame rate", $"{ours / bare:P0}", ">= 70 %");
    }

    SceneObject[] MakeScene(Sprite sprite)
    {
        var eye = new SceneObject("Eye") { LocalPosition = new(0, 0, -10) }.AddComponent<Camera>();
        (eye.Orthographic, eye.FitsInterface, eye.Clears, eye.Background) = (true, true, Clearing.Color, Color.Black);
        // The fixed seed gives the same places and speeds in each run.
        var random = new System.Random(1);
        var objects = new SceneObject[Count];
        for (int i = 0; i < Count; i++)
        {
            _places[i] = new(random.Next(Screen.Width), random.Next(Screen.Height));
            _speeds[i] = new(random.NextSingle() * 4 - 2, random.NextSingle() * 4 - 2);
            objects[i] = new SceneObject("Star");
            objects[i].AddComponent<SpriteRenderer>().Sprite = sprite;
        }
        return objects;
    }

    /// <summary>
    /// Moves all sprites by one frame. One that has passed an edge stays there for this frame with
    /// its speed turned: at a width of 800, x goes from 799 by 2 to 801 and then back to 799.
    /// </summary>
    void Move()
    {
        for (int i = 0; i < Count; i++)
        {
            Vector2 place = _places[i] + _speeds[i];
            if (place.X < 0 || place.X > Screen.Width) _speeds[i].X *= -1;
            if (place.Y < 0 || place.Y > Screen.Height) _speeds[i].Y *= -1;
            _places[i] = place;
        }
    }

    void StepScene(GameWindow window, SceneObject[] objects)
    {
        Move();
        var middle = new Vector2(Screen.Width, Screen.Height) / 2;
        // From pixels counted from a corner to the scene's units counted from the middle, for a
        // camera that fits the interface.
        for (int i = 0; i < Count; i++) objects[i].LocalPosition = new((_places[i] - middle) / Screen.Scale, 0);
        window.Step(1 / 60.0);
    }

    unsafe void StepBare(Texture2D texture)
    {
        Move();
        var source = new Rectangle(0, 0, texture.Width, texture.Height);
        var middle = new Vector2(texture.Width, texture.Height) / 2;
        // The scene draws in the same context by turns, so the projection is set anew in each
        // frame, to one unit per pixel.
        Rlgl.SetMatrixProjection(Raymath.MatrixOrtho(0, Screen.Width, Screen.Height, 0, 0, 1));
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        for (int i = 0; i < Count; i++)
            Raylib.DrawTexturePro(texture, source, new(_places[i], texture.Width, texture.Height), middle, 0, Raylib_cs.Color.White);
        // The sprites are gathered in a batch. It must be drawn before the swap, or the rest of
        // them would miss this frame.
        Rlgl.DrawRenderBatchActive();
        SDL3.SDL_GL_SwapWindow(SDL3.SDL_GL_GetCurrentWindow());
    }

    /// <summary>
    /// Gives the seconds for a whole round of 60 frames, not for one.
    /// </summary>
    static double Measure(Action step)
    {
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < FramesPerRound; i++) step();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    /// <summary>
    /// Draws the sprite into a texture of the size that it has on the screen, so that the bare loop
    /// needs no scaling.
    /// </summary>
    static unsafe Texture2D Upload(Sprite sprite)
    {
        int width = (int)MathF.Round(sprite.Size.X * Screen.Scale), height = (int)MathF.Round(sprite.Size.Y * Screen.Scale);
        Image image = Raylib.GenImageColor(width, height, Raylib_cs.Color.Blank);
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                // Takes the colour at the middle of each pixel. Rows count from the top but
                // ColorAt from the bottom: of 4 rows, the first reads at 1 - 0.125 = 0.875.
                Color color = sprite.ColorAt(new((x + 0.5f) / width, 1 - (y + 0.5f) / height));
                Raylib.ImageDrawPixel(ref image, x, y, new Raylib_cs.Color(color.R, color.G, color.B, color.A));
            }
        Texture2D texture = Raylib.LoadTextureFromImage(image);
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        // The texture has its own copy on the graphics card by now.
        Raylib.UnloadImage(image);
        return texture;
    }
}
