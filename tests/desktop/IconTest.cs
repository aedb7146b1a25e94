using System.Buffers.Binary;
using SkiaSharp;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Desktop.Tests;

/// <summary>Windows and macOS want the program's picture in files of their own kinds, in several sizes.</summary>
public sealed class IconTest
{
    static readonly int[] WindowsSizes = [16, 20, 24, 32, 40, 48, 64, 256];

    static readonly (string Kind, int Size)[] MacSizes =
        [("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic08", 256), ("ic09", 512)];

    [Fact]
    public void TheProgramsIconsShowItsPicture()
    {
        Check("Zorvanta.ico", WindowsIcon());
        Check("Zorvanta.icns", MacIcon());
    }

    static void Check(string name, byte[] expected)
    {
        string made = Path.Combine(AppContext.BaseDirectory, name);
        File.WriteAllBytes(made, expected);
        var pictures = Pictures(File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "icon", name)));
        Assert.True(pictures.SequenceEqual(Pictures(expected), new LookAlike()),
            $"The program's picture has changed: copy {made} to src/desktop/icon");
    }

    static IEnumerable<SKBitmap> Pictures(byte[] file)
    {
        byte[] start = [0x89, .. "PNG"u8];
        for (int next, at = 0; (next = file.AsSpan(at).IndexOf(start)) >= 0; at += next + 1)
            yield return SKBitmap.Decode(file.AsSpan(at + next));
    }

    static byte[] WindowsIcon()
    {
        const int head = 6, entry = 16;
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        byte[][] pictures = [.. WindowsSizes.Select(Paint)];
        foreach (int number in new[] { 0, 1, pictures.Length }) writer.Write((short)number);
        int place = head + entry * pictures.Length;
        foreach (var (size, picture) in WindowsSizes.Zip(pictures))
        {
            // A byte for each side, in which 256 is 0; no palette; one plane of 32 bits.
            writer.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]);
            writer.Write(picture.Length);
            writer.Write(place);
            place += picture.Length;
        }
        foreach (byte[] picture in pictures) writer.Write(picture);
        return file.ToArray();
    }

    static byte[] MacIcon()
    {
        byte[] pictures = [.. MacSizes.SelectMany(each => Part(each.Kind, Paint(each.Size)))];
        return Part("icns", pictures);

        static byte[] Part(string kind, byte[] content)
        {
            byte[] length = new byte[4];
            BinaryPrimitives.WriteInt32BigEndian(length, 8 + content.Length);
            return [.. kind.Select(letter => (byte)letter), .. length, .. content];
        }
    }

    static byte[] Paint(int size)
    {
        using var file = FolderAssets.BesideProgram.Open("pictures/program/icon.svg")!;
        using var surface = SKSurface.Create(new SKImageInfo(size, size));
        Picture.FromSvg(file).Draw(surface.Canvas, SKRect.Create(size, size));
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    /// <summary>Ignores small differences, because processors don't draw exactly alike.</summary>
    sealed class LookAlike : EqualityComparer<SKBitmap>
    {
        const int Unseen = 4;

        public override bool Equals(SKBitmap? one, SKBitmap? other) =>
            one!.Info.Size == other!.Info.Size && one.Bytes.Zip(other.Bytes).All(pair => Math.Abs(pair.First - pair.Second) <= Unseen);

        public override int GetHashCode(SKBitmap picture) => picture.Width;
    }
}
