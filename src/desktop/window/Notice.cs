using Zorvanta.Contract;
using Zorvanta.Game.Ui;
using static SDL.SDL3;

namespace Zorvanta.Desktop.Window;

/// <summary>Tells the player what the game itself can't tell. Whoever starts it by its icon reads no console.</summary>
static unsafe class Notice
{
    public static void Show(string text)
    {
        Console.Error.WriteLine(text);
        SDL_ShowSimpleMessageBox(SDL.SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, "Zorvanta", text, null);
    }

    /// <param name="language">The player's; any other one than the game's own reads English.</param>
    public static string Explain(Exception error, string language)
    {
        try
        {
            Trans.Localizer.Language = LanguageNormalizer.TranslateToEngineLanguage(language);
            if (error is StartException) return error.Message;
            return Trans.Vars(OwnFiles.IsInUse(error) ? Trans.Start.in_use : Trans.Start.broken, ("reason", error.Message));
        }
        catch (Exception missing) when (missing is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            // The texts themselves are what is missing.
            return missing.Message;
        }
    }
}
