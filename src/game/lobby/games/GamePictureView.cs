using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>The picture of a game: the operator's own for the player's language, or else the game's table.</summary>
sealed class GamePictureView(string zone) : View
{
    readonly Sprite poster = new();
    readonly DisplayObject table = GamePicture.Create(zone);

    [Inject] public IAssetsBundleManager Assets { get; set; } = null!;

    /// <summary>The bundle with the pictures for the player's language. French has none and uses the English one.</summary>
    public static string Bundle => LanguageNormalizer.TranslateToLocale(Trans.Localizer.Language) switch
    {
        LanguageType.ES => "moregames-es",
        LanguageType.PT => "moregames-pt",
        _ => "moregames-en",
    };

    public static DisplayObject Create(string zone)
    {
        var view = new GamePictureView(zone);
        return new DisplayObject("Picture").With(view.table, new DisplayObject("Poster") { Components = { view.poster } }).With(view);
    }

    [PostConstruct]
    public void Init()
    {
        Listen(Assets.LoadAssetBundle(Bundle).Changed, Show);
        Show();
    }

    void Show()
    {
        var own = Stage.Atlases[Bundle][zone];
        table.IsActive = own == null;
        poster.Picture = own;
        if (own == null) return;
        float scale = Math.Min(GamePicture.Width / own.Width, GamePicture.Height / own.Height);
        (poster.Width, poster.Height) = (own.Width * scale, own.Height * scale);
    }
}
