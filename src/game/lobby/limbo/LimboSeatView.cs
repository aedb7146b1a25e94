using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>Who has come to the table: the portrait, the name and the level.</summary>
public sealed class LimboSeatView(AvatarDisplayView portrait, Label name, LocalizedText level) : Component
{
    public Player? Player { get; private set; }

    public void BindPlayer(Player player)
    {
        Player = player;
        portrait.BindAvatar(player.Avatar);
        name.Text = player.ShownName();
        level.Text = () => $"{Trans.Labels.LEVEL} {player.Level}";
    }
}
