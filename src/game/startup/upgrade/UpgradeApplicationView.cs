using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Startup;

/// <summary>
/// Tells the player that this version is too old for the server, with a link to the new one if there is a page.
/// </summary>
public sealed class UpgradeApplicationView : View
{
    [Inject] public GameSettings Settings { get; set; } = null!;

    /// <summary>The heading and the text below it.</summary>
    public DisplayObject Message { get; } = new("Message");

    public required DisplayObject MainText { get; init; }
    public required DisplayObject UpgradeButton { get; init; }

    [PostConstruct]
    public void Init()
    {
        bool hasPage = Uri.TryCreate(Settings.StorePage, UriKind.Absolute, out var page);
        MainText.Get<LocalizedText>()!.Text = () =>
            hasPage ? Trans.UpgradeApp.upgrade_up_mobile : Trans.UpgradeApp.upgrade_up_web;
        // Without a button, the message moves down into its place.
        if (!hasPage) Message.Y -= 48;
        UpgradeButton.IsActive = hasPage;
        UpgradeButton.Get<TouchArea>()!.Clicked = () => Stage.Services.Machine.OpenPage(page!);
    }
}
