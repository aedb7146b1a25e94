namespace Zorvanta.Engine;

/// <summary>What the game may ask of the machine that it runs on.</summary>
public interface IHostMachine
{
    /// <summary>The system's language as a two-letter code, such as "es".</summary>
    string Language { get; }

    /// <summary>The country for which the system is set up, as a two-letter code; empty when it doesn't say.</summary>
    string Country { get; }

    /// <summary>Whether the game's window is in the background.</summary>
    bool IsInBackground { get; }

    string Clipboard { get; set; }

    /// <summary>Opens a web page in the player's browser; only http and https addresses.</summary>
    void OpenPage(Uri address);

    void Quit();
}
