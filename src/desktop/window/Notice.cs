using System.Runtime.InteropServices;
using System.Text;
using Zorvanta.Contract;
using Zorvanta.Game.Ui;
using static SDL.SDL3;

namespace Zorvanta.Desktop.Window;

/// <summary>Tells the player what the game itself can't tell. Whoever starts it by its icon reads no console.</summary>
static unsafe partial class Notice
{
    const uint ErrorSign = 0x10;

    /// <summary>The player reads one, and the program waits for him.</summary>
    public static bool IsOpen { get; private set; }

    public static void Show(string text)
    {
        Console.Error.WriteLine(text);
        IsOpen = true;
        try
        {
            SDL_ShowSimpleMessageBox(SDL.SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, "Zorvanta", text, null);
        }
        catch (DllNotFoundException)
        {
            // That it is missing may be the news. Only Windows has a box of its own.
            if (OperatingSystem.IsWindows()) _ = MessageBox(0, text, "Zorvanta", ErrorSign);
        }
        IsOpen = false;
    }

    /// <param name="language">The player's; any other one than the game's own reads English.</param>
    /// <param name="reports">Where an error that nobody foresaw is written down for whoever can mend it.</param>
    public static string Explain(Exception error, string language, string reports)
    {
        try
        {
            Trans.Localizer.Language = LanguageNormalizer.TranslateToEngineLanguage(language);
            return error switch
            {
                StartException => error.Message,
                _ when OwnFiles.IsInUse(error) => Trans.Vars(Trans.Start.in_use, ("reason", error.Message)),
                // Something outside of the program: a file that is missing or broken, a folder that can't be written.
                IOException or InvalidDataException or UnauthorizedAccessException =>
                    Trans.Vars(Trans.Start.broken, ("reason", error.Message)),
                _ when error.GetBaseException() is DllNotFoundException missing =>
                    Trans.Vars(Trans.Start.broken, ("reason", missing.Message)),
                _ => Trans.Vars(Trans.Start.failed, ("reason", error.Message), ("report", Report(error, reports))),
            };
        }
        catch (Exception missing) when (missing is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            // The texts themselves are what is missing.
            return missing.Message;
        }
    }

    /// <returns>The report's file, or all that would stand in it.</returns>
    static string Report(Exception error, string folder)
    {
        string report = $"{DateTime.UtcNow:u} {RuntimeInformation.OSDescription}{Environment.NewLine}{error}";
        Console.Error.WriteLine(report);
        try
        {
            string file = Path.Combine(folder, "last-error.txt");
            OwnFiles.CreateFolder(folder);
            OwnFiles.Write(file, stream => stream.Write(Encoding.UTF8.GetBytes(report)));
            return file;
        }
        catch (Exception unwritten) when (unwritten is IOException or UnauthorizedAccessException)
        {
            return report;
        }
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);
}
