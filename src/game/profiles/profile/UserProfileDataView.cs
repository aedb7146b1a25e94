/*
 * Holds the display objects for a player's portrait, text lines and cue, and fills them from a
 * player's data. The three Create methods only place these objects, so the layout can put the
 * parts in different spots of the profile. BindPlayer then writes into the same objects, wherever
 * they were placed. Since they are fields, each Create method is meant for one call per view.
 */
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>Shows a player's avatar, name, country, level, status and cue.</summary>
public sealed class UserProfileDataView : View
{
    public const float Width = 654;

    const float Height = 160, PortraitWidth = 244;

    readonly DisplayObject portrait = Portraits.Whole(PortraitWidth), levelBar = ProgressBar.Create(Width, 14);
    readonly DisplayObject vip = Marks.Vip(52);
    readonly DisplayObject name = Line(Typography.Title, Width, TextAlign.Left);
    readonly DisplayObject country = Line(Typography.Body, Width / 2 - 50, TextAlign.Left);
    readonly DisplayObject level = Line(Typography.Heading, Width / 2, TextAlign.Left);
    readonly DisplayObject points = Line(Typography.Number, Width / 2, TextAlign.Right);
    readonly DisplayObject currently = Line(Typography.Body, Width / 2 - 40);
    readonly DisplayObject cueName = Line(Typography.Small, 320, TextAlign.Right);
    /// <summary>
    /// The width is fixed and the height follows from the shape of the flags, so the picture isn't
    /// distorted.
    /// </summary>
    readonly Sprite flag = new(Flags.ATLAS, "") { Width = 36, Height = 36 * Flags.Shape };
    readonly Sprite cue = new(TablePictures.Atlas, "");
    readonly Frame status = new(14, 14, 7);

    [Inject] public Flags Flags { get; set; } = null!;
    [Inject] public ApplicationConfiguration AppConfig { get; set; } = null!;

    /// <summary>Builds the lines with the player's name, country, level and status, which contain this view.</summary>
    public DisplayObject CreateLines()
    {
        // Positions count from the centre: top is 80 and edge is 327, so the name is at 80 - 20 =
        // 60 and the level bar at 80 - 152 = -72. The flag, 36 wide, has its centre 18 from the
        // left edge and so touches it; the country starts at 50, which leaves a gap of 14.
        const float top = Height / 2, edge = Width / 2;
        return new DisplayObject("Lines").With(this).With(
            name.At(-edge, top - 20),
            new DisplayObject("Flag").With(flag).At(18 - edge, top - 66),
            country.At(50 - edge, top - 66),
            SideBySide(new DisplayObject("Dot").With(status), currently).At(edge, top - 66),
            level.At(-edge, top - 118),
            points.At(edge, top - 118),
            levelBar.At(0, top - 152));
    }

    public DisplayObject CreatePortrait() => new DisplayObject("Portrait").With(portrait, vip.At(PortraitWidth / 2 - 34, 136));

    /// <summary>Builds a strip with the player's cue.</summary>
    public DisplayObject CreateCue(float width, float height)
    {
        (cue.Width, cue.Height) = (width - 60, (width - 60) * CuePainter.Thickness / CuePainter.Length);
        // In a strip of 924 by 84, the texts are at 42 - 18 = 24. The cue is 924 - 60 = 864 wide,
        // with a height in the proportion that CuePainter uses.
        float edge = width / 2 - Measures.Gap, top = height / 2 - 18;
        return Surfaces.Bed(width, height).Named("Cue").With(
            Texts.Line(() => Trans.UserProfile.cue, Typography.Caption, Palette.Mist, 200, TextAlign.Left).At(-edge, top),
            cueName.At(edge, top),
            new DisplayObject("Picture").With(cue).At(0, -12));
    }

    /// <summary>
    /// Can be called again for new data, since it overwrites the texts, colours and picture names.
    /// The texts are functions that hold on to the given player.
    /// </summary>
    public void BindPlayer(Player player)
    {
        portrait.Get<AvatarDisplayView>()!.BindAvatar(player.Avatar);
        vip.ShowVip(player);
        Write(name, () => player.ShownName());
        Write(level, () => $"{Trans.Labels.LEVEL} {player.Level}");
        Write(points, () => MyUtils.NumberToPoints(player.Points));
        // The bar shows the part already covered, so the calculated value is turned round: 0.25
        // fills it to 0.75.
        levelBar.Get<ProgressBar>()!.FillTo(1 - LevelCalculator.PercentageToNextLevel(player.Points));
        flag.Name = Flags.SpriteOf(player.CountryCode);
        // A country code without a translation yields an empty text, which is replaced by a
        // general one.
        Write(country, () =>
            Trans.Get($"Countries/{player.CountryCode}") is { Length: > 0 } text ? text : Trans.UserProfile.somewhere);
        // Playing takes precedence over merely being online: a player who is both gets a brass dot
        // and the text for playing. Offline players get no game title, as the zone is added only
        // to the other two texts.
        var (isOnline, isPlaying) = (player.PlayerStatus.IsOnline(), player.PlayerStatus.IsPlaying());
        status.Color = isPlaying ? Palette.Brass : isOnline ? Palette.Green : Palette.Faint;
        Write(currently, () => !isOnline ? Trans.UserProfile.CURRENTLY_OFFLINE
            : (isPlaying ? Trans.UserProfile.CURRENTLY_PLAYING : Trans.UserProfile.CURRENTLY_ONLINE)
                + $" · {Trans.GameTitle(player.ZoneAlias)}");
        // A player without a cue is shown with the first one in the configured products, so that
        // list must not be empty.
        string design = player.Cue.Length > 0 ? player.Cue : AppConfig.Products.Cues.Products[0].Name;
        cue.Name = TablePictures.CuePrefix + design;
        Write(cueName, () => TransHelper.TransDesign(design));
    }

    /// <summary>
    /// The line must contain a LocalizedText, as those made by Line do.
    /// </summary>
    static void Write(DisplayObject line, Func<string> text) => line.Get<LocalizedText>()!.Text = text;

    /// <summary>
    /// The dash stands in the line until BindPlayer writes to it. Right-aligned lines, which are
    /// the points and the cue's name, get the brass colour.
    /// </summary>
    static DisplayObject Line(TextStyle style, float maxWidth, TextAlign align = TextAlign.Center) =>
        Texts.Line(() => "–", style, align == TextAlign.Right ? Palette.BrassLight : Palette.Ivory, maxWidth, align);

    /// <summary>
    /// With the pivot on the right, the row ends at its position and grows to the left as the
    /// status text gets longer.
    /// </summary>
    static DisplayObject SideBySide(params ReadOnlySpan<DisplayObject> items) =>
        new DisplayObject("Line").With(new Stack { IsHorizontal = true, Gap = 10, Pivot = Pivots.Right }).With(items);
}
