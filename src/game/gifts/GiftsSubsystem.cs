using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;
using static Zorvanta.Contract.ExtensionRequestTypes;

namespace Zorvanta.Game.Gifts;

/// <summary>What players get for nothing: bonuses for coming back, and gifts.</summary>
public sealed class GiftsSubsystem : Subsystem
{
    public override void LoadLayouts(Stage stage)
    {
        stage.Templates[DailyCoinsView.RESOURCES_NAME] = () => BonusLayout.Build(new DailyCoinsView());
        stage.Templates[VipBonusView.RESOURCES_NAME] = () => BonusLayout.Build(new VipBonusView());
    }

    public override void LoadCommands(Context context) => context.Messages.Bind<OnVipBonusDueSubsriptionUpdateCommand>(
        VIP_BONUS_DUE_SUBSCRIPTION_UPDATE);

    public override void Start(Injector services)
    {
        var (session, greetings) = (services.Get<ISession>(), services.Get<HomeGreetings>());
        greetings.Add(Greeting.DailyBonus, () =>
        {
            if (session.Player is not { HasLoginBonus: true } player) return false;
            if (!player.IsNewcomer) return Open(services, DailyCoinsView.RESOURCES_NAME);
            // His first coins simply lie in his purse.
            player.TakeLoginBonus();
            return false;
        });
        greetings.Add(Greeting.VipBonus,
            () => session.Player?.HasVipBonus == true && Open(services, VipBonusView.RESOURCES_NAME));
        services.Get<HomeMenu>().Add(HomePlace.Bonus, () => Open(services, DailyCoinsView.RESOURCES_NAME));
        GiftExhibits.AddTo(services.Get<Gallery>());
    }

    internal static bool Open(Injector services, string bonusPanel)
    {
        var model = new PopUpPanelLoaderModel(bonusPanel);
        model.Closed = services.Get<IPanelLoader>().Go<BonusView>(model).Leave;
        return true;
    }
}
