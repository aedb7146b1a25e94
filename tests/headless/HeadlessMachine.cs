/*
 * Lets a test set the machine's state, such as its language or clipboard, and afterwards read
 * which pages were opened, in order, and whether Quit was called.
 */
using Zorvanta.Engine;

namespace Zorvanta.Headless;

/// <summary>Only records what the game asks of the machine.</summary>
public sealed class HeadlessMachine : IHostMachine
{
    public string Language { get; set; } = "en";
    public string Country { get; set; } = "";
    public bool IsInBackground { get; set; }
    public string Clipboard { get; set; } = "";
    public List<Uri> OpenedPages { get; } = [];
    public bool HasQuit { get; private set; }

    public void OpenPage(Uri address) => OpenedPages.Add(address);

    public void Quit() => HasQuit = true;
}
