using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Account;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>The player's own card: name, portrait, level and coins.</summary>
public sealed class TopBarView : View, IFixedStepped
{
    /// <summary>The number of steps in which the coins count up to a new amount.</summary>
    const int StepsToCount = 150;

    int? coinsToRender;
    int currentCoinsToRender, delta;

    [Inject] public ISession Session { get; set; } = null!;

    [Inject] public HomeMenu Menu { get; set; } = null!;

    [Inject] public LiveRegisterLauncher LiveRegister { get; set; } = null!;

    /// <summary>The VIP button. It is bright for VIPs, and dark for players who can become one.</summary>
    public required DisplayObject Vip { get; init; }

    public required Sprite VipIcon { get; init; }

    public required AvatarDisplayView Avatar { get; init; }
    public required LocalizedText UsernameText { get; init; }
    public required LocalizedText LevelText { get; init; }
    public required ProgressBar LevelBar { get; init; }
    public required LabelNumberAnimated Coins { get; init; }

    /// <summary>The button to complete an account that has no name, e-mail address or password yet.</summary>
    public required DisplayObject Account { get; init; }

    /// <summary>The place to which won coins fly.</summary>
    public DisplayObject Purse => Coins.Object.Parent!;

    [PostConstruct]
    public void Init()
    {
        Listen(Session.PlayerChanged, Render);
        Render();
    }

    public void Render()
    {
        if (Session.Player is not { } player) return;
        Avatar.BindAvatar(player.Avatar);
        Vip.ShowVip(player);
        Vip.IsActive |= Menu.Has(HomePlace.Vip);
        VipIcon.Color = player.IsVip() ? Palette.BrassLight : Palette.Faint;
        UsernameText.Text = () => player.ShownName();
        LevelText.Text = () => $"{Trans.Labels.LEVEL} {player.Level}";
        Account.SetCaption(LiveRegister.ConfirmAccountText);
        LevelBar.Value = 1 - LevelCalculator.PercentageToNextLevel(player.Points);
        // The coins of a bonus are added when the player takes it.
        RenderCoins(Math.Max(0, player.Coins - player.UnseenCoins));
    }

    void IFixedStepped.OnFixedStep()
    {
        if (coinsToRender is { } coins && coins != currentCoinsToRender)
            WriteCoins(Math.Min(coins, currentCoinsToRender + delta));
    }

    void RenderCoins(int coins)
    {
        if (coins == coinsToRender) return;
        coinsToRender = coins;
        delta = Math.Max(1, (int)MathF.Round(Math.Abs(coins - currentCoinsToRender) / (float)StepsToCount));
        // The first amount is shown at once.
        if (currentCoinsToRender == 0) WriteCoins(coins);
    }

    void WriteCoins(int coins)
    {
        currentCoinsToRender = coins;
        Coins.ForceValue(coins);
    }
}
