/*
 * Writes a picture of a scene or prefab as a PNG, or renews the Windows icon. Request.Parse reads
 * the wish, Stage.Set shows it in a hidden window and Film.Shoot takes the pictures. The world
 * keeps its data in a temporary folder, deleted at the end even after a failure.
 */
using Figwick.Core;
using Figwick.Snapshot;
using Figwick.Tests;
using SkiaSharp;

if (args is [var svg, var ico] && svg.EndsWith(".svg") && ico.EndsWith(".ico"))
{
    WindowsIcon.Write(svg, ico);
    return 0;
}
if (Request.Parse(args) is not { } request)
{
    Console.Error.WriteLine(Request.Usage);
    return 2;
}
VirtualDisplay.StartIfNeeded();
string data = Directory.CreateTempSubdirectory("figwick").FullName;
try
{
    using var world = new World(new()
    {
        Game = [typeof(GameManager).Assembly], DataFolder = data, Width = request.Width, Height = request.Height,
    });
    Texts.Language = request.Language;
    int mistakes = 0;
    Log.Written += line =>
    {
        if (line.Level == LogLevel.Warning) Console.Error.WriteLine(line);
        if (line.Level >= LogLevel.Error) mistakes++;
    };
    using var window = new GameWindow(world, "Snapshot", hidden: true, isForPictures: true);
    if (!Stage.Set(request)) return 1;
    using SKBitmap picture = Film.Shoot(window, request);
    using FileStream file = File.Create(request.File);
    picture.Encode(file, SKEncodedImageFormat.Png, 100);
    // A logged error doesn't prevent the picture: the file is written first, then the exit code is
    // 1.
    return mistakes > 0 ? 1 : 0;
}
finally
{
    Directory.Delete(data, recursive: true);
}
