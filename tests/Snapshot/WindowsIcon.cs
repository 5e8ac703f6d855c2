using SkiaSharp;

namespace Figwick.Snapshot;

/// <summary>The game's icon as Windows wants it in the program's file: one picture for each place that shows it.</summary>
static class WindowsIcon
{
    const int HeaderLength = 6, EntryLength = 16;

    static readonly int[] _sizes = [16, 24, 32, 48, 64, 128, 256];

    public static void Write(string svgFile, string icoFile)
    {
        byte[][] pictures = Array.ConvertAll(_sizes, size => Draw(svgFile, size));
        using var file = new BinaryWriter(File.Create(icoFile));
        file.Write((ushort)0);
        file.Write((ushort)1);
        file.Write((ushort)pictures.Length);
        int start = HeaderLength + EntryLength * pictures.Length;
        foreach ((int size, byte[] picture) in _sizes.Zip(pictures))
        {
            // 256 is written as 0. Then: no palette, one plane of 32 bits.
            file.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]);
            file.Write(picture.Length);
            file.Write(start);
            start += picture.Length;
        }
        foreach (byte[] picture in pictures) file.Write(picture);
    }

    static byte[] Draw(string svgFile, int size)
    {
        using SKBitmap picture = ProgramIcon.Draw(svgFile, size);
        using SKData png = picture.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
