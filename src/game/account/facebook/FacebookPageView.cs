using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>
/// The panel shown while the player uses one of Facebook's pages in the browser. Closing it cancels the action.
/// </summary>
public sealed class FacebookPageView : View, ILateUpdated
{
    public const string RESOURCES_NAME = "Login/Facebook Page Panel";

    const float Width = 580, Inner = AccountFields.Width, CodeHeight = 84;

    DisplayObject window = null!, column = null!, explanation = null!, codeBed = null!, copy = null!;
    Label code = null!;
    Uri page = null!;
    Action? givenUp;

    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;

    /// <summary>Whether the player has finished or cancelled the action.</summary>
    public bool IsDone => givenUp == null;

    public static DisplayObject Build()
    {
        var view = new FacebookPageView();
        var panel = Surfaces.PopUp(() => "Facebook", Width, Measures.TitleBar, out view.window, isForm: true);
        view.code = new Label { Style = Typography.Display, Color = Palette.BrassLight, MaxWidth = Inner - 40, ShrinkToFit = true };
        view.codeBed = Surfaces.Bed(Inner, CodeHeight).With(new DisplayObject("Code") { Components = { view.code } });
        view.copy = Buttons.Primary(() => Trans.Login.facebook_copy_code, view.CopyCode, Inner);
        view.explanation = Texts.Create(() => Trans.Login.facebook_in_browser, Typography.Body, Palette.Mist, Inner);
        view.codeBed.IsActive = view.copy.IsActive = false;
        view.window.With(view.column = new DisplayObject("Column")
        {
            Y = (Surfaces.Rail - Measures.TitleBar) / 2,
            Components = { new Stack { Gap = Measures.Gap, Padding = Measures.Margin } },
        }.With(view.explanation, view.codeBed, view.copy,
            Buttons.Quiet(() => Trans.Login.facebook_open_again, view.OpenPage, Inner)));
        return panel.With(view);
    }

    /// <param name="givenUp">Called unless <see cref="Finish"/> comes first.</param>
    public void Open(Uri page, Action givenUp)
    {
        (this.page, this.givenUp) = (page, givenUp);
        OpenPage();
    }

    /// <summary>Shows the code that the player has to enter on the page.</summary>
    /// <param name="server">The server where the player will be logged in. It is shown, so that nobody can log them in elsewhere
    /// unnoticed.</param>
    public void ShowCode(string userCode, string server)
    {
        code.Text = userCode;
        explanation.Get<LocalizedText>()!.Text = () => Trans.Vars(Trans.Login.facebook_enter_code, ("server", server));
        codeBed.IsActive = copy.IsActive = true;
    }

    public void Finish()
    {
        givenUp = null;
        PanelLoader.Close(Object);
    }

    void ILateUpdated.OnLateFrame()
    {
        column.Get<Stack>()!.LayOut();
        float height = Measures.TitleBar + column.Widget!.Height + Surfaces.Rail;
        if (window.Widget!.Height != height) Surfaces.SetHeight(window, height);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        var giveUp = givenUp;
        givenUp = null;
        giveUp?.Invoke();
    }

    void OpenPage() => Stage.Services.Machine.OpenPage(page);

    void CopyCode()
    {
        Stage.Services.Machine.Clipboard = code.Text;
        Notifications.Toast(Trans.Login.facebook_code_copied);
    }
}
