/*
 * Connects the game to the desktop through SDL: locale, clipboard, web pages and quitting. The
 * locale is read once and kept while the program runs, but the background state is asked of the
 * window each time. Quit only raises a flag and closes nothing itself.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using Zorvanta.Desktop.Window;
using Zorvanta.Engine;
using static SDL.SDL3;

namespace Zorvanta.Desktop;

/// <summary>Gives the game access to the computer it runs on.</summary>
sealed unsafe class DesktopMachine(GameWindow window) : IHostMachine
{
    static readonly (string Language, string Country) Locale = PreferredLocale();

    public static string SystemLanguage => Locale.Language;

    public bool HasQuit { get; private set; }
    public string Language => SystemLanguage;
    public string Country => Locale.Country;
    public bool IsInBackground => window.IsInBackground;

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public void OpenPage(Uri address)
    {
        // An address with another scheme, such as file:, is ignored without an error.
        if (address.Scheme == Uri.UriSchemeHttp || address.Scheme == Uri.UriSchemeHttps) SDL_OpenURL(address.AbsoluteUri);
    }

    public void Quit() => HasQuit = true;

    static (string Language, string Country) PreferredLocale()
    {
        try
        {
            using var locales = SDL_GetPreferredLocales();
            // The first locale is the one the user prefers most. If SDL reports none, .NET
            // supplies the language and the country stays empty.
            return locales is { Count: > 0 }
                ? (Marshal.PtrToStringUTF8((nint)locales[0].language) ?? "en", Marshal.PtrToStringUTF8((nint)locales[0].country)
                    ?? "")
                : (CultureInfo.CurrentUICulture.TwoLetterISOLanguageName, "");
        }
        catch (DllNotFoundException)
        {
            // The window can't be opened either, and the error message about that needs a language.
            return ("en", "");
        }
    }
}
