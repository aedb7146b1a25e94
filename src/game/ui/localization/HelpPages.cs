using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

public static class HelpPages
{
    extension(ISFSConfig config)
    {
        /// <summary>One of the game's own pages on the web, in the player's language; null while the game has none.</summary>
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
