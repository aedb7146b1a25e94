using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Shop;

public sealed class VipPanelView : View
{
    Func<string>? explained;

    [Inject] public GameSettings Settings { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;

    /// <summary>Stands behind the player's own column.</summary>
    public required DisplayObject Mark { get; init; }

    public required Func<int, float> ColumnX { get; init; }
    public required LocalizedText Explanation { get; init; }
    public required LocalizedText StatusText { get; init; }

    [PostConstruct]
    public void Init()
    {
        Listen(Session.PlayerChanged, Render);
        Render();
    }

    void Render()
    {
        bool isVip = Session.Player?.IsVip() == true, isPremium = Session.Player?.IsPremium() == true;
        Mark.X = ColumnX(isPremium ? 2 : isVip ? 1 : 0);
        StatusText.Text = () => isPremium ? Trans.VIP_Shop.you_are_premium
            : isVip ? Trans.VIP_Shop.you_are_vip
            : Settings.ServerName == "" ? Trans.VIP_Shop.where_vip_is : Trans.VIP_Shop.who_gives_vip;
    }

    /// <summary>A second press on the same benefit takes its explanation away.</summary>
    public void Explain(Func<string> explanation)
    {
        explained = explained == explanation ? null : explanation;
        Explanation.Text = explained ?? (() => Trans.VIP_Shop.explanation);
    }
}
