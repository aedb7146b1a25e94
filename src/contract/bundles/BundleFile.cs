using System.IO.Compression;

namespace Zorvanta.Contract.Bundles;

/// <summary>Packs a bundle for its way from the server to the game: a zip file that contains only SVG files.</summary>
public static class BundleFile
{
    /// <summary>The size limit of the zip file, in bytes.</summary>
    public const int Largest = 8_000_000;

    /// <summary>The size limit of one picture, in bytes. The game's own have up to ten thousand.</summary>
    public const int LargestPicture = 500_000;

    const int LargestContent = 40_000_000, MostPictures = 1000;

    const string PictureExtension = ".svg";

    /// <summary>The path of a bundle on the server's web port.</summary>
    public static string PathOf(string bundle, string version, string zone) =>
        $"/assetsBundles/{version}/{zone}/Android/{bundle}.data";

    /// <summary>The name of the bundle that a path asks for. Version and zone don't matter.</summary>
    public static string? FindName(string path) =>
        path.Split('/') is ["", "assetsBundles", _, _, _, var file] && Path.GetExtension(file) == ".data"
            ? Path.GetFileNameWithoutExtension(file) : null;

    /// <summary>Whether the name can be that of a picture in a bundle. Such a name can't lead to another folder.</summary>
    public static bool IsPicture(string file) =>
        file.EndsWith(PictureExtension, StringComparison.Ordinal) && file.Length is > 4 and < 100
        && file[..^PictureExtension.Length].All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_');

    /// <param name="pictures">Their contents by file name.</param>
    /// <exception cref="InvalidDataException">The bundle is too large for the game to accept.</exception>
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

    /// <summary>Returns the contents of the pictures by file name.</summary>
    /// <exception cref="InvalidDataException">No valid bundle: it is too large or contains something else than
    /// pictures.</exception>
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

    /// <summary>Counts the bytes while unpacking, because the length in the zip file may be wrong on purpose.</summary>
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
