using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>The portrait, name and level of a player in the waiting room.</summary>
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
