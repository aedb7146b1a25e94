using SkiaSharp;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Social;

/// <summary>
/// The badge of a player in lists and panels: avatar, name, level, VIP mark, and a text such as their points.
/// <c>PlayerInfoView.Row(420)</c> and <c>PlayerInfoView.Card(260)</c> build it.
/// </summary>
public sealed class PlayerInfoView : View
{
    readonly PlayerFollower follower;

    PlayerInfoView() => follower = new(Render);

    [Inject] public ISession Session { get; set; } = null!;

    /// <summary>Whether to show the player at this computer from the start.</summary>
    public bool AutoBindSessionPlayer { get; init; }

    /// <summary>The player shown last.</summary>
    public Player? Player => follower.Player;

    public required AvatarDisplayView Portrait { get; init; }
    public required Label UsernameLabel { get; init; }
    public required LocalizedText LevelText { get; init; }
    public required Label ExtraInfoLabel { get; init; }
    public required DisplayObject Vip { get; init; }

    /// <summary>Builds a badge for a row of a list, 68 units high.</summary>
    public static DisplayObject Row(float width, bool autoBindSessionPlayer = false)
    {
        const float height = Measures.RowHeight, face = 52;
        float left = -width / 2, textX = left + face + 26;
        float extraWidth = width * 0.28f, textWidth = width - face - 54 - extraWidth;
        Label name = Line(Typography.Heading, Palette.Ivory, textWidth), level = Line(Typography.Small, Palette.Mist, textWidth);
        var extra = Line(Typography.Number, Palette.BrassLight, extraWidth);
        (name.Pivot, level.Pivot, extra.Pivot) = (Pivots.Left, Pivots.Left, Pivots.Right);
        return Build(width, height, face, left + face / 2 + 10, 0, autoBindSessionPlayer,
            name, level, extra, new(textX, 13), new(textX, -14), new(width / 2 - 16, 0));
    }

    /// <summary>Builds a larger badge with the avatar above the name.</summary>
    public static DisplayObject Card(float width, bool autoBindSessionPlayer = false)
    {
        float face = width * 0.56f, height = face + 136, top = height / 2;
        return Build(width, height, face, 0, top - face / 2 - 12, autoBindSessionPlayer,
            Line(Typography.Heading, Palette.Ivory, width - 16), Line(Typography.Body, Palette.Mist, width - 16),
            Line(Typography.Heading, Palette.BrassLight, width - 16),
            new(0, top - face - 42), new(0, top - face - 74), new(0, top - face - 108));
    }

    [PostConstruct]
    public void Init()
    {
        if (AutoBindSessionPlayer && Session.Player is { } player) BindPlayer(player);
    }

    /// <param name="hasLevel">Whether to show the level, which means nothing in some lists.</param>
    public void BindPlayer(Player player, string extraInfo = "", bool hasLevel = true)
    {
        LevelText.Text = () => hasLevel ? $"{Trans.Labels.LEVEL} {(player.Points < 0 ? "-" : player.Level)}" : "";
        RefreshExtraInfo(extraInfo);
        follower.Player = player;
    }

    /// <summary>Adds the name of the game to the level while the player is in another one.</summary>
    public void TellOtherGame()
    {
        var (player, level) = (Player!, LevelText.Text);
        LevelText.Text = () => !player.IsInOtherGame ? level()
            : string.Join(" · ", ((string[])[level(), Trans.GameTitle(player.ZoneAlias)]).Where(text => text.Length > 0));
        // Without a text below it, the name is centred vertically.
        if (LevelText.Text().Length == 0) UsernameLabel.Object.Y = 0;
    }

    public void RefreshExtraInfo(string text) => ExtraInfoLabel.Text = text;

    void Render(Player player)
    {
        UsernameLabel.Text = player.ShownName();
        Portrait.BindAvatar(player.Avatar);
        // Evaluates the text again, because the level may have changed.
        LevelText.Text = LevelText.Text;
        Vip.ShowVip(player);
    }

    static Label Line(TextStyle style, SKColor color, float width) =>
        new() { Style = style, Color = color, MaxWidth = width, ShrinkToFit = true };

    static DisplayObject Build(
        float width, float height, float face, float faceX, float faceY, bool autoBind, Label name, Label level, Label extra,
        SKPoint nameAt, SKPoint levelAt, SKPoint extraAt)
    {
        var portrait = Portraits.Face(face);
        float markSize = MathF.Round(Math.Max(22, face * 0.28f));
        var vip = Marks.Vip(markSize);
        var levelText = new LocalizedText(() => "");
        var view = new PlayerInfoView
        {
            AutoBindSessionPlayer = autoBind,
            Portrait = portrait.Get<AvatarDisplayView>()!,
            UsernameLabel = name,
            LevelText = levelText,
            ExtraInfoLabel = extra,
            Vip = vip,
        };
        return new DisplayObject("Player")
        {
            Components = { new Frame(width, height, 0) { Color = default }, view, view.follower },
            Children =
            {
                portrait.At(faceX, faceY),
                vip.At(faceX - face * 0.36f, faceY + face * 0.36f),
                new("Name") { X = nameAt.X, Y = nameAt.Y, Components = { name } },
                new("Level") { X = levelAt.X, Y = levelAt.Y, Components = { level, levelText } },
                new("Extra Info") { X = extraAt.X, Y = extraAt.Y, Components = { extra } },
            },
        };
    }
}
