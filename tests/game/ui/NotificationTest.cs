using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Ui;

public sealed class NotificationTest : IDisposable
{
    readonly UiGame game = new();
    readonly List<string> answers = [];

    INotificationPanelLauncher Notifications => game.Notifications;
    DisplayObject Card => game.Host.Stage.Kept.Find("Core/Notification/Card")!;
    DisplayObject Toast => game.Host.Stage.Kept.Find("Core/Toast")!;
    string Shown => Card.IsActiveInTree ? Card.Find("Title")!.Get<Label>()!.Text + Card.Find("Text")!.Get<Label>()!.Text : "";
    float Blur => game.Host.Stage.Kept.GetInTree<Camera>().Max(camera => camera.Blur);

    public void Dispose() => game.Dispose();

    [Fact]
    public void ANotificationCanBeOpenedByTheAnswerToAnother()
    {
        Notifications.Confirm("Leave?", () =>
        {
            answers.Add("yes");
            Notifications.Message("Why?", text =>
            {
                answers.Add(text);
                Notifications.GoodNews("Level 2", "Well done", () => answers.Add("good"));
            });
        });
        Answer("Leave?", "Accept");
        WaitFor("Why?");
        game.Host.Type("I am tired");
        Answer("Why?", "Accept");
        Answer("Level 2Well done", "Accept");
        Assert.Equal(["yes", "I am tired", "good"], answers);
        game.Host.Run(0.5);
        Assert.Equal(0, Blur);
    }

    [Fact]
    public void TheScreenBehindEachNotificationIsBlurredAndCantBeClicked()
    {
        game.Base.Add(Buttons.Primary(() => "Behind", () => answers.Add("behind")).At(0, 300));
        Notifications.Prompt("One", () => Notifications.Prompt("Two"));
        Notifications.Prompt("Three");
        Answer("One", "Accept");
        foreach (string text in (string[])["Three", "Two"])
        {
            WaitFor(text);
            game.Host.Run(0.3);
            Assert.True(Blur > 5);
            game.Host.MoveTo(0, 300);
            game.Host.Press();
            game.Host.Release();
            Answer(text, "Accept");
        }
        Assert.Empty(answers);
        game.Host.Run(0.5);
        game.Host.Click(game.Base.Find("Button")!);
        Assert.Equal(["behind"], answers);
    }

    [Fact]
    public void QuestionsCloseWhenTheirSubjectIsWithdrawn()
    {
        Notifications.Confirm("Draw?", () => answers.Add("yes"), () => answers.Add("no"), about: Question.DRAW_OFFER);
        Notifications.ConfirmLoss("Leave?", () => answers.Add("left"), about: Question.MATCH);
        Notifications.Confirm("Another draw?", () => answers.Add("yes"), () => answers.Add("no"), about: Question.DRAW_OFFER);
        WaitFor("Draw?");
        Notifications.Withdraw(Question.DRAW_OFFER);
        WaitFor("Leave?");
        Notifications.Withdraw(Question.DRAW_OFFER);
        Answer("Leave?", "Accept");
        game.Host.Run(0.5);
        Assert.Equal(["left"], answers);
        Assert.Equal("", Shown);
    }

    [Fact]
    public void EscapeDeclinesTheQuestionAndLeavesThePanelsAlone()
    {
        int leaves = 0;
        game.Panels.SetCallback(() => leaves++);
        Notifications.Confirm("Buy?", () => answers.Add("yes"), () => answers.Add("no"));
        WaitFor("Buy?");
        // The key may still be meant for what the player was typing.
        game.Host.Press(Key.Enter);
        Assert.Empty(answers);
        game.Host.Press(Key.Escape);
        Assert.Equal(["no"], answers);
        Assert.Equal(0, leaves);
    }

    [Fact]
    public void TheEnterKeyThatAnswersPressesNoButtonBehind()
    {
        game.Base.Add(Buttons.Primary(() => "Behind", () => answers.Add("behind")).With(new EnterButton()).At(0, 300));
        Notifications.Prompt("Closed for repairs", () => answers.Add("read"));
        WaitFor("Closed for repairs");
        game.Host.Run(0.6);
        game.Host.Press(Key.Enter);
        game.Host.Run(0.5);
        Assert.Equal(["read"], answers);
        game.Host.Press(Key.Enter);
        Assert.Equal(["read", "behind"], answers);
    }

    [Fact]
    public void EscapeClosesNoMessageBeforeThePlayerHasSeenIt()
    {
        Notifications.Prompt("Damaged", () => answers.Add("read"));
        game.Host.Press(Key.Escape);
        WaitFor("Damaged");
        game.Host.Press(Key.Escape);
        game.Host.Run(0.6);
        Assert.Empty(answers);
        game.Host.Press(Key.Escape);
        Assert.Equal(["read"], answers);
    }

    [Fact]
    public void ANotificationStaysOpenWhenTheSceneChanges()
    {
        Notifications.Prompt("The download failed", () => answers.Add("read"));
        game.ChangeScene();
        WaitFor("The download failed");
        game.ChangeScene();
        game.Host.Run(0.5);
        Assert.True(Blur > 5);
        Answer("The download failed", "Accept");
        Assert.Equal(["read"], answers);

        Notifications.Prompt("Raised while the scene goes");
        game.Get<ISceneController>().Go(StartScenes.Login, atOnce: true);
        game.Host.Run(0.5);
        Assert.True(Blur > 5);
    }

    [Fact]
    public void TheLastRequestDecidesTheBlur()
    {
        var blur = game.Get<BlurManager>();
        blur.Settled.Add(() => answers.Add(blur.IsOn ? "on" : "off"));
        blur.BlurOn();
        game.Host.Run(0.05);
        blur.BlurOff();
        game.Host.Run(1);
        Assert.Equal(["off"], answers);
        Assert.Equal(0, Blur);
    }

    [Fact]
    public void AToastDisappearsFiveSecondsAfterItsLastText()
    {
        Notifications.Toast("One");
        game.Host.Run(3);
        Notifications.Toast("Two");
        game.ChangeScene();
        game.Host.Run(4);
        Assert.True(Toast.IsActive);
        Assert.Equal("Two", Toast.Find("Message")!.Get<Label>()!.Text);
        Assert.InRange(Toast.Y + Toast.Widget!.Height / 2, 300, 384);
        game.Host.Run(1.5);
        Assert.False(Toast.IsActive);

        Notifications.Toast("Three");
        Notifications.ForceCloseToast();
        Assert.False(Toast.IsActive);
        Notifications.Toast(new string('w', 200));
        game.Host.Run(1);
        Assert.Equal(880, Toast.Widget.Width);
    }

    [Fact]
    public void AToastHangsBelowWhatTheSceneShowsAtTheTopAndMovesUpWhenAPanelOpens()
    {
        game.Host.Stage.Scene!.Add(new ToastPlace(200));
        Notifications.Toast("Saved");
        game.Host.Run(0.5);
        Assert.Equal(200, Toast.Y + Toast.Widget!.Height / 2, 0.1);
        game.Host.Stage.Templates["Shop"] = () => Surfaces.Window(() => "Shop", 800, 600);
        game.Panels.Go(new DefaultPanelLoaderModel("Shop"));
        game.Host.Run(1);
        Assert.True(Toast.Y > 300);
        game.Panels.Back();
        game.Host.Run(1);
        Assert.Equal(200, Toast.Y + Toast.Widget!.Height / 2, 0.1);
    }

    void Answer(string text, string button)
    {
        WaitFor(text);
        game.Host.Run(0.5);
        game.Host.Click(Card.Find(button)!);
    }

    void WaitFor(string text) => game.Host.RunUntil(() => Shown == text, $"notification \"{text}\"", atMost: 2);
}
