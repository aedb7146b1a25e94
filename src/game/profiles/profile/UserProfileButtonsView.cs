using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>
/// The buttons of a profile. For another player, they are the possible actions, the rarer ones behind a button for more. On the
/// player's own profile, they lead to their avatar, matches and the like.
/// </summary>
public sealed class UserProfileButtonsView : View
{
    readonly float width;
    string shown = "";

    public UserProfileButtonsView(float width) => this.width = width;

    [Inject] public PlayerActions Actions { get; set; } = null!;
    [Inject] public HomeMenu Menu { get; set; } = null!;

    public required Action ShowMatches { get; init; }
    public required Action ShowBlocked { get; init; }

    public void BindPlayer(Player player)
    {
        List<(string Icon, Func<string> Text, Action Clicked, bool IsEnabled)> buttons = [];
        PlayerAction[] rare = [.. Actions.For(player).Where(action => !action.IsInLists)];
        if (Actions.IsMe(player))
        {
            AddPlace(HomePlace.Avatar, HomePlace.Avatar.Text);
            // Premium is the highest status.
            if (!player.IsPremium())
                AddPlace(HomePlace.Vip, player.IsVip() ? () => Trans.UserProfile.UPGRADE_TO_PREMIUM : HomePlace.Vip.Text);
            buttons.Add((Icons.History, () => Trans.UserProfile.SEE_MATCHES, ShowMatches, true));
            buttons.Add((Icons.Block, () => Trans.UserProfile.blocked, ShowBlocked, true));
        }
        else
        {
            foreach (var action in Actions.For(player).Where(action => action is { IsInLists: true, IsOnProfile: true }))
                buttons.Add((action.Icon, () => action.Text(player), () => action.Run(player), action.IsEnabled(player)));
        }
        // Most changes of a player's data don't change the buttons. They are kept then, because the pointer may be over one.
        string now = string.Join('|', buttons.Select(button => button.Text() + button.IsEnabled)) + rare.Length;
        if (now == shown) return;
        shown = now;
        foreach (var old in Object.Children.ToArray()) old.Destroy();

        float more = rare.Length > 0 ? Measures.ButtonHeight + Measures.Near : 0;
        float step = (width - more + Measures.Near) / Math.Max(1, buttons.Count), buttonWidth = step - Measures.Near;
        for (int i = 0; i < buttons.Count; i++)
        {
            var (icon, text, clicked, isEnabled) = buttons[i];
            var button = Buttons.Secondary(text, clicked, buttonWidth, icon).With(new ProtectDoubleClickView());
            button.SetEnabled(isEnabled);
            Object.Add(button.At(i * step + (buttonWidth - width) / 2, 0));
        }
        Texts.SetAlike(Object);
        if (rare.Length == 0) return;
        Object.Add(Buttons.Icon(Icons.More, () => Actions.Offer(player, rare), Measures.ButtonHeight, ButtonLook.Quiet)
            .At((width - Measures.ButtonHeight) / 2, 0));

        void AddPlace(HomePlace place, Func<string> text)
        {
            if (Menu.Has(place)) buttons.Add((place.Icon, text, () => Menu.Open(place), true));
        }
    }
}
