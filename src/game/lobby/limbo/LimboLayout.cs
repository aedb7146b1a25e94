using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>The scene "Limbo": the waiting room, which shows the venue of the match.</summary>
static class LimboLayout
{
    const float PortraitWidth = 186, PortraitHeight = PortraitWidth * 600 / 430, PortraitY = 44, PlateY = -136;
    const int Opponents = 3;

    public static DisplayObject Build()
    {
        var home = new HomeButtonView();
        var pastime = SceneCorners.Pastime(HomePlace.MiniSlots);
        var me = BuildSeat();
        DisplayObject[] others = [.. Enumerable.Range(0, Opponents).Select(BuildOpponent)];
        DisplayObject[] marks = [.. others.Select(_ => Marks.Versus().At(0, PortraitY))];
        var players = new LimboPlayerContainerView(
            me.Get<LimboSeatView>()!, [.. others.Select(other => other.Get<LimboRandomPlayerView>()!)], marks);

        var tip = Texts.Create(() => "", Typography.Body, Palette.Ivory, 820);
        var tips = new LimboTipView(tip.Get<LocalizedText>()!);
        var mode = Texts.Line(() => "", Typography.Heading, Palette.Ivory, 600);
        var modes = new LimboGamesModeView(mode.Get<LocalizedText>()!);
        var title = Texts.Line(() => Trans.Limbo.TITLE, Typography.Title, Palette.Ivory, 640);
        var venue = Texts.Line(() => "", Typography.Body, Palette.BrassLight, 560);
        foreach (var text in (DisplayObject[])[title, venue]) text.Get<Label>()!.Shadow = Palette.Shadow;

        var hall = new Sprite { Atlas = VenueAtlas.Name };
        var light = new LampGlow { Width = 1150, Height = 520, Color = new SKColor(0x38FFD9A0) };
        return new DisplayObject(LobbyScenes.Limbo)
        {
            Children =
            {
                new("Hall") { Components = { hall, new VenueHallView(hall) } },
                new("Dusk") { Components = { new ScreenFill { Color = Palette.Night.WithAlpha(0x78) } } },
                new("Table's Light") { Y = -60, Components = { light, new Breathing() } },
                title.At(0, 326),
                venue.At(0, 276).With(new LimboVenueView(venue.Get<LocalizedText>()!)),
                new DisplayObject("Players") { Y = 10 }.With(me).With(others).With(marks).With(players),
                BuildSign(880, 84, Palette.Edge).Named("Tips").At(0, -302).With(tip).With(tips),
                BuildSign(668, 72, Palette.Brass).Named("Mode").At(0, -460).With(mode).With(modes),
                SceneCorners.Purse(),
                pastime,
                SceneCorners.Home(home),
            },
        }.With(new LimboView(home, pastime, players, tips, modes, title.Get<LocalizedText>()!));
    }

    static DisplayObject BuildSign(float width, float height, SKColor edge) => new()
    {
        Components = { new Frame(width, height, Measures.Round) { Color = Palette.Night.WithAlpha(0xB0), BorderColor = edge } },
    };

    static DisplayObject BuildSeat()
    {
        var portrait = Portraits.Whole(PortraitWidth).At(0, PortraitY);
        var name = new Label { Style = Typography.Heading, Color = Palette.Ivory, MaxWidth = 226, ShrinkToFit = true };
        var level = Texts.Line(() => "", Typography.Caption, Palette.Mist, 200).At(0, PlateY - 17);
        return new DisplayObject("Seat").With(
            portrait,
            BuildPlate(),
            new DisplayObject("Name") { Y = PlateY + 11, Components = { name } },
            level)
            .With(new LimboSeatView(portrait.Get<AvatarDisplayView>()!, name, level.Get<LocalizedText>()!));
    }

    static DisplayObject BuildPlate()
    {
        var frame = new Frame(250, 68, Measures.Round)
        {
            Color = Palette.Slate,
            BottomColor = Palette.Deep,
            BorderColor = Palette.Brass,
        };
        return new DisplayObject("Plate") { Y = PlateY, Components = { frame } };
    }

    static DisplayObject BuildOpponent(int number)
    {
        var reel = PortraitReel.Create(PortraitWidth, number);
        var edge = new Frame(PortraitWidth + 8, PortraitHeight + 8, 6)
        {
            Color = default,
            BorderColor = Palette.BrassDark,
            BorderWidth = 4,
        };
        var search = new DisplayObject("Search").With(
            reel.At(0, PortraitY),
            new DisplayObject("Edge") { Y = PortraitY, Components = { edge } },
            BuildPlate(),
            Texts.Create(() => Trans.Labels.SEARCHING_OPPONENTS, Typography.Caption, Palette.Mist, 220).At(0, PlateY));

        var badge = BuildSeat();
        var flash = new DisplayObject("Flash")
        {
            Y = PortraitY,
            Alpha = 0,
            Components = { new LampGlow { Width = 520, Height = 560, Color = Palette.BrassLight } },
        };
        SKColor[] gold = [Palette.BrassLight, Palette.Brass, Palette.Ivory];
        var sparks = new DisplayObject("Sparks")
        {
            Y = PortraitY,
            IsActive = false,
            Components = { new Particles { Count = 70, Speed = 460, Life = 1.3f, PieceSize = 8, Colors = gold } },
        };
        return new DisplayObject("Opponent").With(search, flash, badge, sparks).With(
            new LimboRandomPlayerView(badge.Get<LimboSeatView>()!, search, reel.Get<PortraitReel>()!, flash, sparks));
    }
}
