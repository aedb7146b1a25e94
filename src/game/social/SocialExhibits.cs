/*
 * Builds a gallery sheet that shows the same four sample players as row badges and as card badges.
 * LoadLayouts stores the builder as a template under one key and AddTo registers a panel with that
 * key, so both have to use the same constant. The players are made here, without a request to the
 * server.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Players;
using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Social;

static class SocialExhibits
{
    const string Badges = "Gallery/Badges";

    public static void LoadLayouts(Stage stage) => stage.Templates[Badges] = BuildBadges;

    public static void AddTo(Gallery gallery) => gallery.AddPanel("Player badges", Badges);

    static DisplayObject BuildBadges()
    {
        const float width = 420;
        var sheet = Surfaces.Card(980, 620);
        (string Name, long Points, VipStatusDto Vip, string Extra)[] players =
        [
            ("Ana", 0, new(), ""),
            ("Maximilian-1984", 125_000, new() { vipEnable = true }, "+1.250.000 pts."),
            ("G_0123456789ab", -1, new(), "-"),
            ("Leopold", 4_000, new() { premiumEnable = true }, "+12 pts."),
        ];
        for (int i = 0; i < players.Length; i++)
        {
            var (name, points, vip, extra) = players[i];
            var player = new Player(new()
            {
                username = name,
                avatar = HouseAvatar.Create(name).AvatarDto,
                vipStatus = vip,
                scores = { new() { zoneAlias = GameZone.Carambole, amount = points } },
            }, GameZone.Carambole);
            DisplayObject row = PlayerInfoView.Row(width), card = PlayerInfoView.Card(210);
            row.Get<PlayerInfoView>()!.BindPlayer(player, extra);
            card.Get<PlayerInfoView>()!.BindPlayer(player, extra);
            // Rows fill two columns, with the cards side by side below them. For i = 3 the row is
            // at x = 1 * 450 - 225 = 225 and y = 240 - 1 * 84 = 156, its card at x = 3 * 230 - 345
            // = 345.
            sheet.With(
                Surfaces.Bed(width, Measures.RowHeight).At(i % 2 * 450 - 225, 240 - i / 2 * 84).With(row),
                card.At(i * 230 - 345, -110));
        }
        return sheet;
    }
}
