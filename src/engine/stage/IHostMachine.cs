namespace Zorvanta.Engine;

/// <summary>What the game needs from the computer it runs on.</summary>
public interface IHostMachine
{
    /// <summary>The system's language as a two-letter code, such as "es".</summary>
    string Language { get; }

    /// <summary>The country of the system's settings as a two-letter code; empty if it is unknown.</summary>
    string Country { get; }

    /// <summary>Whether the game's window is in the background.</summary>
    bool IsInBackground { get; }

    string Clipboard { get; set; }

    /// <summary>Opens a web page in the player's browser. Only http and https are allowed.</summary>
    void OpenPage(Uri address);

    void Quit();
}
