using System.Text.RegularExpressions;
using System.Xml;

namespace Zorvanta.Contract.Bundles;

/// <summary>
/// Checks a picture that comes from somebody else: it can be drawn in a moment, and do nothing else. Nothing in it leads out of
/// the file.
/// </summary>
public static partial class HousePicture
{
    /// <summary>As many as are drawn in the end: a shape that is used ten times counts ten times.</summary>
    const int MostShapes = 20_000;

    /// <summary>Of all that these shapes say of themselves, such as the points of a path.</summary>
    const int MostLetters = 2_000_000;

    const int Deepest = 60;

    static readonly HashSet<string> Drawn =
    [
        "svg", "g", "defs", "symbol", "use", "title", "desc", "metadata", "path", "rect", "circle", "ellipse", "line", "polyline",
        "polygon", "text", "tspan", "linearGradient", "radialGradient", "stop", "pattern", "clipPath", "mask",
    ];

    /// <exception cref="InvalidDataException">Tells what is wrong with it.</exception>
    public static void Check(byte[] file)
    {
        var named = new Dictionary<string, Shape>();
        var whole = Read(file, named);
        int shapes = 0, letters = 0;
        Count(whole, 0);

        void Count(Shape shape, int depth)
        {
            letters += shape.Letters;
            if (++shapes > MostShapes || letters > MostLetters) throw new InvalidDataException("It has too many shapes.");
            if (depth > Deepest) throw new InvalidDataException("Its shapes are nested too deeply.");
            foreach (string used in shape.Uses)
                if (named.TryGetValue(used, out var other)) Count(other, depth + 1);
            foreach (var part in shape.Parts) Count(part, depth + 1);
        }
    }

    /// <param name="named">Gets all shapes that others can use.</param>
    static Shape Read(byte[] file, Dictionary<string, Shape> named)
    {
        var whole = new Shape();
        var open = new Stack<Shape>([whole]);
        try
        {
            using var reader = XmlReader.Create(new MemoryStream(file), new() { DtdProcessing = DtdProcessing.Prohibit });
            while (reader.Read())
            {
                if (reader.NodeType == XmlNodeType.ProcessingInstruction)
                    throw new InvalidDataException($"Pictures can't have a <?{reader.Name}?>.");
                if (reader.NodeType == XmlNodeType.EndElement) open.Pop();
                if (reader.NodeType != XmlNodeType.Element) continue;
                if (open.Count == 1 && reader.LocalName != "svg") throw new InvalidDataException("It is no SVG picture.");
                // Drawing programs keep notes of their own in between.
                if (reader.NamespaceURI is "http://www.w3.org/2000/svg" or "" && !Drawn.Contains(reader.LocalName))
                    throw new InvalidDataException($"Pictures can't have a <{reader.LocalName}>.");
                var shape = new Shape();
                open.Peek().Parts.Add(shape);
                if (!reader.IsEmptyElement) open.Push(shape);
                while (reader.MoveToNextAttribute())
                {
                    if (reader.Name == "id") named.TryAdd(reader.Value, shape);
                    shape.Letters += reader.Value.Length;
                    shape.Uses.AddRange(FindUsed(reader.LocalName, reader.Value.Trim()));
                }
            }
        }
        catch (XmlException error)
        {
            throw new InvalidDataException($"It can't be read: {error.Message}", error);
        }
        return whole;
    }

    /// <summary>The ids of what an attribute draws in besides.</summary>
    static IEnumerable<string> FindUsed(string attribute, string value)
    {
        var used = Inside().Matches(value);
        bool isLink = attribute is "href" or "base";
        if (isLink && !value.StartsWith('#') || used.Count < Anywhere().Count(value) || attribute == "style" && value.Contains('\\'))
            throw new InvalidDataException($"Nothing in it may lead elsewhere, as \"{value}\" does.");
        return isLink ? [value[1..]] : used.Select(target => target.Groups[1].Value);
    }

    [GeneratedRegex(@"url\s*\(", RegexOptions.IgnoreCase)]
    private static partial Regex Anywhere();

    [GeneratedRegex(@"url\s*\(\s*['""]?#([^'"")]+)['""]?\s*\)", RegexOptions.IgnoreCase)]
    private static partial Regex Inside();

    sealed class Shape
    {
        public List<Shape> Parts { get; } = [];

        public int Letters { get; set; }

        /// <summary>The ids of others that are drawn with it.</summary>
        public List<string> Uses { get; } = [];
    }
}
