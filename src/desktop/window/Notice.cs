using System.Runtime.InteropServices;
using System.Text;
using Zorvanta.Contract;
using Zorvanta.Game.Ui;
using static SDL.SDL3;

namespace Zorvanta.Desktop.Window;

/// <summary>
/// Shows errors that the game itself can't show, in a message box. Players who start the game by its icon see no console.
/// </summary>
static unsafe partial class Notice
{
    const uint ErrorSign = 0x10;

    /// <summary>Whether a notice is open. The program waits until the player closes it.</summary>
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
            // The missing library may be SDL itself. Only Windows has a message box without it.
            if (OperatingSystem.IsWindows()) _ = MessageBox(0, text, "Zorvanta", ErrorSign);
        }
        IsOpen = false;
    }

    /// <param name="language">The player's language. If the game doesn't have it, the text is in English.</param>
    /// <param name="reports">The folder for reports of unexpected errors.</param>
    public static string Explain(Exception error, string language, string reports)
    {
        try
        {
            Trans.Localizer.Language = LanguageNormalizer.TranslateToEngineLanguage(language);
            return error switch
            {
                StartException => error.Message,
                _ when OwnFiles.IsInUse(error) => Trans.Vars(Trans.Start.in_use, ("reason", error.Message)),
                UnauthorizedAccessException => Trans.Vars(Trans.Start.no_access, ("reason", error.Message)),
                // Causes outside of the program, such as a file that is missing or damaged.
                IOException or InvalidDataException => Trans.Vars(Trans.Start.broken, ("reason", error.Message)),
                _ when error.GetBaseException() is DllNotFoundException missing =>
                    Trans.Vars(Trans.Start.broken, ("reason", missing.Message)),
                _ => Trans.Vars(Trans.Start.failed, ("reason", error.Message), ("report", Report(error, reports))),
            };
        }
        catch (Exception missing) when (missing is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            // The texts themselves are missing.
            return missing.Message;
        }
    }

    /// <returns>The path of the report, or its content if it can't be written.</returns>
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
