using System.IO.Compression;

namespace Zorvanta.Contract.Bundles;

/// <summary>A folder of pictures on its way from a house to its players: a zip file with SVG files and nothing else.</summary>
public static class BundleFile
{
    /// <summary>Of the file on its way, in bytes.</summary>
    public const int Largest = 8_000_000;

    /// <summary>Of one picture, in bytes; the game's own have up to ten thousand.</summary>
    public const int LargestPicture = 500_000;

    const int LargestContent = 40_000_000, MostPictures = 1000;

    const string PictureExtension = ".svg";

    /// <summary>Where a house has a bundle for a game, below its address.</summary>
    public static string PathOf(string bundle, string version, string zone) =>
        $"/assetsBundles/{version}/{zone}/Android/{bundle}.data";

    /// <summary>The bundle that is asked for; the same for every version and game.</summary>
    public static string? FindName(string path) =>
        path.Split('/') is ["", "assetsBundles", _, _, _, var file] && Path.GetExtension(file) == ".data"
            ? Path.GetFileNameWithoutExtension(file) : null;

    /// <summary>Whether a file can be one of a bundle's pictures. Its name leads nowhere.</summary>
    public static bool IsPicture(string file) =>
        file.EndsWith(PictureExtension, StringComparison.Ordinal) && file.Length is > 4 and < 100
        && file[..^PictureExtension.Length].All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_');

    /// <param name="pictures">By the names of their files.</param>
    /// <exception cref="InvalidDataException">No game would take so much.</exception>
    public static byte[] Pack(IReadOnlyDictionary<string, byte[]> pictures)
    {
        using var packed = new MemoryStream();
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create))
        {
            foreach (var (file, picture) in pictures)
            {
                using var content = archive.CreateEntry(file).Open();
                content.Write(picture);
            }
        }
        byte[] bundle = packed.ToArray();
        if (pictures.Count > MostPictures || pictures.Values.Sum(picture => picture.Length) > LargestContent || bundle.Length > Largest)
        {
            throw new InvalidDataException(
                $"In one folder games take up to {MostPictures} pictures, {Megabytes(LargestContent)} and {Megabytes(Largest)} packed.");
        }
        return bundle;

        static string Megabytes(int bytes) => $"{bytes / 1_000_000} MB";
    }

    /// <summary>The pictures by the names of their files.</summary>
    /// <exception cref="InvalidDataException">No house would send this.</exception>
    public static Dictionary<string, byte[]> Unpack(byte[] packed)
    {
        using var archive = new ZipArchive(new MemoryStream(packed));
        var pictures = new Dictionary<string, byte[]>();
        int left = LargestContent;
        if (archive.Entries.Count > MostPictures) throw new InvalidDataException("It has too many pictures.");
        foreach (var entry in archive.Entries)
        {
            if (!IsPicture(entry.FullName)) throw new InvalidDataException($"\"{entry.FullName}\" is no picture's name.");
            using var content = entry.Open();
            byte[] picture = Read(content, Math.Min(LargestPicture, left));
            left -= picture.Length;
            if (!pictures.TryAdd(entry.FullName, picture)) throw new InvalidDataException($"{entry.FullName} is there twice.");
        }
        return pictures;
    }

    /// <summary>What a file says of its own length may be a lie.</summary>
    static byte[] Read(Stream content, int most)
    {
        using var read = new MemoryStream();
        byte[] buffer = new byte[16384];
        while (content.Read(buffer) is > 0 and int count)
        {
            if (read.Length + count > most) throw new InvalidDataException("It unpacks to too much.");
            read.Write(buffer, 0, count);
        }
        return read.ToArray();
    }
}
