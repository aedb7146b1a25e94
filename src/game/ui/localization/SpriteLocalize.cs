using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>
/// For a sprite with words in its picture: there is one picture a language, and their names differ in the locale at the end,
/// such as "logo-en" and "logo-es". The sprite follows the language from the next frame on.
/// </summary>
public sealed class SpriteLocalize : Component, IFrameUpdated
{
    readonly LanguageNormalizer normalizer = new();
    bool isCurrent;

    public void OnFrame(float seconds)
    {
        if (isCurrent || Object.Get<Sprite>() is not { Name.Length: > 2 } sprite) return;
        sprite.Name = sprite.Name[..^2] + normalizer.TranslateToLocale(Trans.Localizer.Language);
        isCurrent = true;
    }

    protected override void OnCreated() => Trans.Localizer.Localized += Renew;

    protected override void OnDestroyed() => Trans.Localizer.Localized -= Renew;

    void Renew() => isCurrent = false;
}
