/*
 * Builds the gallery scene: the list of exhibits, with a row of language tabs above it. Choosing a
 * tab sets the language of the shared localizer.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Localization;

namespace Zorvanta.Game.Ui;

static class GalleryLayout
{
    public const string SceneName = "Gallery";

    /// <summary>
    /// The order is that of the tabs, since a tab's index selects the language here.
    /// </summary>
    static readonly string[] Languages =
        [LanguageType.ENGLISH, LanguageType.SPANISH, LanguageType.FRENCH, LanguageType.PORTUGUESE, Localizer.Keys];

    public static DisplayObject Build() => new(SceneName)
    {
        Children =
        {
            new DisplayObject("Exhibits") { Components = { new GalleryView() } }.At(0, 60),
            BuildLanguages().At(0, -354),
        },
    };

    // Above the panels, so that the language can be changed while one is open.
    static DisplayObject BuildLanguages()
    {
        var tabs = Tabs.Create(
            760, index => Trans.Localizer.Language = Languages[index], [.. Languages.Select(name => (Func<string>)(() => name))]);
        // Marks the tab of the current language; the index is -1 if the list lacks it.
        tabs.Get<Tabs>()!.Selected = Array.IndexOf(Languages, Trans.Localizer.Language);
        tabs.Depth = Depths.GalleryTabs;
        tabs.Add(new Panel());
        return tabs;
    }
}
