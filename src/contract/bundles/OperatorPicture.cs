using System.Text;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Zorvanta.Contract.Bundles;

/// <summary>
/// Rebuilds an SVG picture that the operator provides, from plain shapes and colours only. The file itself is never drawn: it
/// could refer to other files or take hours to draw.
/// </summary>
public static partial class OperatorPicture
{
    /// <summary>The limit of shapes as drawn: a shape that is used ten times counts ten times.</summary>
    const int MostShapes = 1000;

    /// <summary>The limit for the attributes of all drawn shapes together, in characters.</summary>
    const int MostLetters = 100_000;

    /// <summary>
    /// The limit for one attribute, such as a path. The time to draw a path grows with the square of its length.
    /// </summary>
    const int MostInOne = 20_000;

    /// <summary>The limit for the style classes of one shape, which are parsed again for each shape.</summary>
    const int MostInClasses = 1000;

    const int Deepest = 20;

    const string Svg = "http://www.w3.org/2000/svg", Links = "http://www.w3.org/1999/xlink";

    /// <returns>The rebuilt picture, which is safe to draw.</returns>
    /// <exception cref="InvalidDataException">The message says what isn't allowed in the picture.</exception>
    public static byte[] Check(byte[] file)
    {
        try
        {
            using var reader = XmlReader.Create(new MemoryStream(file), new() { DtdProcessing = DtdProcessing.Ignore });
            reader.MoveToContent();
            if (reader is not { LocalName: "svg", NamespaceURI: Svg }) throw new InvalidDataException("It is no SVG picture.");
            var picture = Redraw(reader, []);
            CheckEffort(picture);
            return Encoding.UTF8.GetBytes(picture.ToString(SaveOptions.DisableFormatting));
        }
        catch (XmlException error)
        {
            throw new InvalidDataException($"It can't be read: {error.Message}", error);
        }
    }

    /// <summary>Rebuilds the current element with everything in it, and moves the reader behind it.</summary>
    /// <param name="classes">The styles by class name. Style sheets found on the way are added.</param>
    static XElement Redraw(XmlReader reader, Dictionary<string, string> classes)
    {
        if (reader.Depth > Deepest) throw new InvalidDataException("Its shapes are nested too deeply.");
        var shape = new XElement(XName.Get(reader.LocalName, Svg));
        string[] names = (reader.GetAttribute("class") ?? "").Split(' ');
        string style = string.Concat(names.Distinct().Select(classes.GetValueOrDefault));
        if (style.Length > MostInClasses) throw new InvalidDataException("The styles of a shape's classes are too long.");
        style += reader.GetAttribute("style");
        while (reader.MoveToNextAttribute())
        {
            if (reader.NamespaceURI == "" && reader.Name != "style" || reader is { LocalName: "href", NamespaceURI: Links })
                Say(shape, reader.LocalName, reader.Value);
        }
        // Styles override attributes, so they come last.
        foreach (string words in style.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            Say(shape, words.Split(':')[0].Trim(), words[(words.IndexOf(':') + 1)..]);
        reader.MoveToElement();
        bool isEmpty = reader.IsEmptyElement;
        reader.Read();
        if (isEmpty) return shape;
        while (reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.NodeType != XmlNodeType.Element) reader.Read();
            else if (reader.NamespaceURI != Svg || IsNote(reader.LocalName)) reader.Skip();
            else if (IsDrawn(reader.LocalName)) shape.Add(Redraw(reader, classes));
            else if (reader.LocalName == "style") ReadClasses(reader.ReadElementContentAsString(), classes);
            else throw new InvalidDataException($"Pictures can't have a <{reader.LocalName}>.");
        }
        reader.Read();
        return shape;
    }

    /// <summary>Reads a style sheet, such as ".red, .dark { fill: red }".</summary>
    static void ReadClasses(string sheet, Dictionary<string, string> classes)
    {
        foreach (string rule in sheet.Split('}', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = rule.Split('{');
            foreach (string name in parts[0].Split(',', StringSplitOptions.TrimEntries))
            {
                if (parts.Length != 2 || name is not ['.', .. var id] || !Name().IsMatch(id))
                    throw new InvalidDataException($"Only classes can have a style, not \"{name}\".");
                classes[id] = classes.GetValueOrDefault(id) + parts[1] + ";";
                if (classes[id].Length > MostInClasses) throw new InvalidDataException($"Its class \"{id}\" says too much.");
            }
        }
    }

    static bool IsDrawn(string part) => part is "path" or "rect" or "circle" or "ellipse" or "line" or "polyline" or "polygon"
        or "g" or "defs" or "use" or "clipPath" or "linearGradient" or "radialGradient" or "stop";

    /// <summary>
    /// Elements to skip. Drawing programs leave unused effects in their files; a shape that uses one is refused.
    /// </summary>
    static bool IsNote(string part) => part is "title" or "desc" or "metadata" or "filter" or "mask" or "marker";

    static void Say(XElement shape, string property, string value)
    {
        value = value.Trim();
        if (value.Length > MostInOne) throw new InvalidDataException($"Its {property} is too long.");
        if (FormOf(property)?.IsMatch(value) == true) shape.SetAttributeValue(property, value);
        else if (!Unseen().IsMatch(property) && value is not ("none" or "normal" or "auto"))
            throw new InvalidDataException($"Pictures can't have {property}=\"{value}\".");
    }

    /// <summary>The pattern for a property's value; null for a property that isn't allowed.</summary>
    static Regex? FormOf(string property) => property switch
    {
        "id" => Name(),
        "href" => Link(),
        "clip-path" => Clip(),
        "d" => Path(),
        "points" or "viewBox" => Numbers(),
        "transform" or "gradientTransform" => Transform(),
        "fill" or "stroke" or "color" or "stop-color" => Color(),
        "x" or "y" or "width" or "height" or "x1" or "y1" or "x2" or "y2" or "cx" or "cy" or "r" or "rx" or "ry" or "fx" or "fy"
            or "offset" or "opacity" or "fill-opacity" or "stroke-opacity" or "stop-opacity"
            or "stroke-width" or "stroke-miterlimit" => Number(),
        "fill-rule" or "clip-rule" or "stroke-linecap" or "stroke-linejoin" or "paint-order" or "display" or "visibility"
            or "gradientUnits" or "clipPathUnits" or "spreadMethod" or "preserveAspectRatio" => Word(),
        _ => null,
    };

    static void CheckEffort(XElement picture)
    {
        var named = picture.Descendants().ToLookup(shape => (string?)shape.Attribute("id"));
        // Ids that occur more than once can't be referred to, and they make drawing thousands of shapes slow.
        named.Where(same => same.Count() > 1).SelectMany(same => same).Attributes("id").Remove();
        int shapes = 0, letters = 0;
        Count(picture, 0);

        void Count(XElement shape, int depth)
        {
            if (depth > Deepest) throw new InvalidDataException("Its shapes are nested too deeply.");
            letters += shape.Attributes().Sum(said => said.Value.Length);
            if (++shapes > MostShapes || letters > MostLetters) throw new InvalidDataException("It has too many shapes.");
            foreach (string used in shape.Attributes().Select(FindUsed).OfType<string>())
            {
                if (named[used].ToArray() is not [var other]) throw new InvalidDataException($"It must have one \"{used}\".");
                Count(other, depth + 1);
            }
            foreach (var part in shape.Elements()) Count(part, depth + 1);
        }
    }

    /// <summary>The id of another shape that an attribute refers to.</summary>
    static string? FindUsed(XAttribute said) => said.Name == "href" ? said.Value[1..]
        : said.Value.StartsWith("url(#", StringComparison.Ordinal) ? said.Value[5..^1] : null;

    // At most seven digits: no picture is ten million units wide.
    const string One = @"[-+]?(?:[0-9]{1,7}(?![0-9])\.?[0-9]*|\.[0-9]+)(?:[eE]-[0-9]+)?";

    const string Many = $@"(?>{One}%?|[ ,\t\r\n]+)*";

    const string Id = "[A-Za-z_][A-Za-z0-9_.-]*";

    [GeneratedRegex($@"^{One}(?:px|pt|pc|mm|cm|in|%)?\z")]
    private static partial Regex Number();

    [GeneratedRegex($@"^{Many}\z")]
    private static partial Regex Numbers();

    [GeneratedRegex($@"^(?>{One}|[MmZzLlHhVvCcSsQqTtAa ,\t\r\n]+)*\z")]
    private static partial Regex Path();

    [GeneratedRegex($@"^(?>(?:matrix|translate|scale|rotate|skewX|skewY) ?\({Many}\)[ ,]*)*\z")]
    private static partial Regex Transform();

    [GeneratedRegex($@"^(?:[A-Za-z]+|#[0-9A-Fa-f]+|rgba?\({Many}\)|url\(#{Id}\))\z")]
    private static partial Regex Color();

    [GeneratedRegex($@"^{Id}\z")]
    private static partial Regex Name();

    [GeneratedRegex($@"^#{Id}\z")]
    private static partial Regex Link();

    [GeneratedRegex($@"^url\(#{Id}\)\z")]
    private static partial Regex Clip();

    [GeneratedRegex(@"^(?:inherit|none|inline|block|visible|hidden|nonzero|evenodd|butt|round|square|miter|bevel"
        + @"|pad|reflect|repeat|userSpaceOnUse|objectBoundingBox|(?:(?:fill|stroke|markers) ?){1,3}"
        + @"|xM(?:in|id|ax)YM(?:in|id|ax)(?: meet| slice)?)\z")]
    private static partial Regex Word();

    /// <summary>Properties that drawing programs write but that change no shape, most of them about text.</summary>
    [GeneratedRegex(@"^(?:id|class|version|baseProfile|overflow|enable-background|stroke-dashoffset|direction|font"
        + @"|(?:data|font|text|line|letter|word|writing|baseline|white|color|solid|shape|image|-inkscape)-.*)\z")]
    private static partial Regex Unseen();
}
