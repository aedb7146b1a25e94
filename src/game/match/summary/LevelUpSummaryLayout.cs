using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

static class LevelUpSummaryLayout
{
    /// <summary>A height outside the screen, from its middle.</summary>
    const float Away = 560;

    public static DisplayObject Build()
    {
        var ribbon = MatchSummaryLayout.CreateRibbon(() => Trans.Winner.LEVEL_UP).At(0, Away);
        var level = new Label("", 120, TextWeight.Bold) { Color = Palette.Ink, MaxWidth = 180, ShrinkToFit = true };
        var shield = new DisplayObject("Shield")
        {
            Y = -10,
            Components = { new Shield { Width = 236, Height = 272 } },
            Children = { new("Level") { Y = 12, Components = { level } } },
        };
        var room = new Sprite(VenueAtlas.Name, "") { Width = 290, Height = 174 };
        var venue = Surfaces.Card(560, 198).Named("Venue").At(0, -Away).With(
            new DisplayObject("Room") { X = -123, Components = { room } },
            Texts.Create(() => Trans.Winner.venue_unblocked, Typography.Heading, Palette.BrassLight, 210).At(151, 0));
        venue.IsActive = false;
        var ground = new TouchArea();
        return new DisplayObject("Level Up")
        {
            IsActive = false,
            Components =
            {
                new LevelUpSummaryView
                {
                    Ground = ground,
                    Ribbon = ribbon,
                    Shield = shield,
                    Level = level,
                    Venue = venue,
                    VenueSprite = room,
                },
            },
            Children =
            {
                new("Ground") { Components = { new ScreenFill { Color = default }, ground } },
                shield,
                ribbon,
                venue,
            },
        };
    }
}
