using System.Collections.Concurrent;
using System.Reflection;
using SkiaSharp;

namespace Zorvanta.Engine.Text;

/// <summary>The game's typeface in its weights.</summary>
public static class Typefaces
{
    static readonly ConcurrentDictionary<TextWeight, SKTypeface> Loaded = new();
    static readonly Lazy<Assembly> Package = new(ReadPackage);

    public static SKTypeface Get(TextWeight weight) => Loaded.GetOrAdd(weight, static w => Load($"Inter-{w}.ttf"));

    // The package stores its files in one resource: the length of the index, a version, the number of files, then path, offset
    // and size of each.
    static SKTypeface Load(string file)
    {
        using var stream = Package.Value.GetManifestResourceStream("!AvaloniaResources")!;
        using var reader = new BinaryReader(stream);
        int index = reader.ReadInt32();
        reader.ReadInt32();
        for (int left = reader.ReadInt32(); left > 0; left--)
        {
            string path = reader.ReadString();
            int offset = reader.ReadInt32(), size = reader.ReadInt32();
            if (!path.EndsWith(file, StringComparison.Ordinal)) continue;
            stream.Position = sizeof(int) + index + offset;
            return SKTypeface.FromData(SKData.CreateCopy(reader.ReadBytes(size)));
        }
        throw new FileNotFoundException($"The typeface {file} is missing.");
    }

    // The package is embedded in this library, so that the game can be published as a single file.
    static Assembly ReadPackage()
    {
        using var stream = typeof(Typefaces).Assembly.GetManifestResourceStream("Inter")!;
        byte[] content = new byte[stream.Length];
        stream.ReadExactly(content);
        return Assembly.Load(content);
    }
}
