/*
 * Shows the coins of the session's player on a chip. Create assembles chip, number and crown; once
 * the session is injected, Init renders and listens for changes of the player.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Economy;

/// <summary>Shows the player's coins, and a crown for VIPs: <c>PlayerCoinsView.Create().At(-300, 300)</c>.</summary>
public sealed class PlayerCoinsView(LabelNumberAnimated coins, Label amount, DisplayObject crown) : View
{
    const float CrownWidth = 24;

    /// <summary>
    /// Kept from the start, because Render moves and narrows the label, and repeated calls must not
    /// add up.
    /// </summary>
    readonly (float X, float Width) place = (amount.Object.X, amount.MaxWidth);

    [Inject] public ISession Session { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        Listen(Session.PlayerChanged, Render);
        Render();
    }

    void Render()
    {
        // Without a player, the last values stay.
        if (Session.Player is not { } player) return;
        coins.UpdateValue(player.Coins);
        crown.ShowVip(player);
        bool isVip = player.IsVip();
        // Makes room for the crown on the right: moving by 12 and narrowing by 24 leaves the left
        // edge of a centred label in place.
        amount.Object.X = isVip ? place.X - CrownWidth / 2 : place.X;
        amount.MaxWidth = isVip ? place.Width - CrownWidth : place.Width;
    }

    public static DisplayObject Create(float width = 170)
    {
        var chip = Marks.Coins("", width, out var label);
        var amount = new LabelNumberAnimated { AllowReverse = true };
        label.Object.Add(amount);
        var crown = Icons.Create(Icons.Crown, CrownWidth, Palette.BrassLight).At(width / 2 - 23, 0);
        crown.IsActive = false;
        return chip.With(crown).With(new PlayerCoinsView(amount, label, crown));
    }
}
