using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

public static class HelpPages
{
    extension(ISFSConfig config)
    {
        /// <summary>Returns the address of a help page in the player's language, or null if there are no help pages.</summary>
        /// <param name="path">Begins with a slash.</param>
        public Uri? FindHelpPage(string path)
        {
            string locale = LanguageNormalizer.TranslateToLocale(Trans.Localizer.Language);
            string folder = locale == LanguageType.EN ? "" : "/" + locale;
            return Uri.TryCreate(config.HelpPages().TrimEnd('/') + folder + path, UriKind.Absolute, out var page)
                && page.Scheme is "http" or "https" ? page : null;
        }
    }
}
