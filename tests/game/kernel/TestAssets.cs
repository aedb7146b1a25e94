/*
 * Lets a test decide which assets exist by filling a dictionary with texts.
 */
using System.Text;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Game.Tests.Kernel;

/// <summary>Assets that a test provides as text, by path.</summary>
sealed class TestAssets : Dictionary<string, string>, IAssets
{
    public const string Picture =
        """<svg xmlns="http://www.w3.org/2000/svg" width="30" height="20"><rect width="30" height="20"/></svg>""";

    /// <summary>
    /// An unknown path gives null and no exception.
    /// </summary>
    public Stream? Open(string path) =>
        TryGetValue(path, out string? text) ? new MemoryStream(Encoding.UTF8.GetBytes(text)) : null;

    /// <summary>
    /// The added slash keeps "flags" from matching "flags-en/a.svg"; sorting makes the result
    /// independent of insertion order.
    /// </summary>
    public IEnumerable<string> List(string folder) =>
        Keys.Where(path => path.StartsWith(folder + "/", StringComparison.Ordinal)).Order();
}
