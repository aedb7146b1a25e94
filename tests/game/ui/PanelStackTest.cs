using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Ui;

public sealed class PanelStackTest : IDisposable
{
    readonly UiGame game = new();

    public PanelStackTest()
    {
        foreach (string name in (string[])["Shop", "Profile", "Hint"])
        {
            game.Host.Stage.Templates[name] = () => Surfaces.Window(() => name, 800, 600).With(new ProbeView())
                .With(Buttons.Icon(Icons.Close).Named("Close").With(new BackButtonView()));
        }
    }

    IPanelLoader Panels => game.Panels;

    public void Dispose() => game.Dispose();

    [Fact]
    public void PanelsStackAndGoBackByButtonAndEscape()
    {
        int leaves = 0;
        Panels.SetCallback(() => leaves++);
        Panels.Go(new DefaultPanelLoaderModel("Shop"));
        game.Host.Run(0.6);
        Assert.False(game.Base.IsActive);
        var profile = Panels.Go<ProbeView>(new AlphaPanelLoaderModel("Profile")).Object;
        game.Host.Run(0.7);
        Assert.True(Panels.HasPanel("Shop") && Panels.HasPanel("Profile") && !Panels.HasPanel("shop"));

        game.Host.Click(profile.Find("Close")!);
        game.Host.Run(0.7);
        Assert.True(profile.IsDestroyed);
        Assert.False(game.Base.IsActive);
        game.Host.Press(Key.Escape);
        game.Host.Run(0.7);
        Assert.True(Panels.IsBufferEmpty());
        Assert.Equal((true, 1f, 1f), (game.Base.IsActive, game.Base.Alpha, game.Base.Scale));

        Assert.Equal(0, leaves);
        game.Host.Press(Key.Escape);
        Assert.Equal(1, leaves);
    }

    [Fact]
    public void AScreenComesBackHoweverFastPanelsOpenAndClose()
    {
        var shop = Panels.Go(new DefaultPanelLoaderModel("Shop"));
        game.Host.Run(0.4);
        Panels.Go(new NoHidePrevPanelLoaderModel("Hint"));
        Panels.Back();
        Panels.Close(shop);
        game.Host.Run(1);
        Assert.True(Panels.IsBufferEmpty());
        Assert.Equal((true, 1f), (game.Base.IsActive, game.Base.Alpha));

        Panels.Go(new DefaultPanelLoaderModel("Shop"));
        Panels.Go(new BouncePanelLoaderModel("Profile"));
        game.Host.Run(0.1);
        Panels.CloseAll();
        game.Host.Run(1);
        Assert.Equal((true, 1f), (game.Base.IsActive, game.Base.Alpha));
    }

    [Fact]
    public void APanelComesInBeforeBackClosesItAndOnlyThenIsTheScreenBelowSwitchedOff()
    {
        foreach (var (model, seconds) in ((PanelLoaderModel, double)[])
            [(new DefaultPanelLoaderModel("Shop"), 0.5), (new AlphaPanelLoaderModel("Shop"), 0.5),
            (new BouncePanelLoaderModel("Shop"), 0.8)])
        {
            var panel = Panels.Go(model);
            game.Host.Run(seconds - 0.05);
            Panels.Back();
            Assert.True(Panels.HasPanel("Shop"));
            Assert.True(game.Base.IsActive);
            game.Host.Run(0.1);
            Assert.Equal((0f, false), (panel.Y, game.Base.IsActive));
            Panels.Back();
            Assert.True(Panels.IsBufferEmpty());
            game.Host.Run(1);
        }
    }

    [Fact]
    public void ASecondPressWhileAPanelComesInOpensNothing()
    {
        var button = game.Base.Add(
            Buttons.Primary(() => "Shop", () => Panels.Go(new DefaultPanelLoaderModel("Shop"))).At(400, 300));
        game.Host.Run(0.1);
        game.Host.Click(button);
        game.Host.Press();
        game.Host.Release();
        game.Host.Run(1);
        Panels.Back();
        Assert.True(Panels.IsBufferEmpty());
    }

    [Fact]
    public void BackWorksInTheNextSceneEvenIfAPanelWasStillComingIn()
    {
        Panels.Go(new DefaultPanelLoaderModel("Shop"));
        game.Host.Run(0.1);
        game.ChangeScene();
        int leaves = 0;
        Panels.SetCallback(() => leaves++);
        Panels.Back();
        Assert.Equal(1, leaves);
    }

    [Fact]
    public void TheBackButtonIsUnlockedOnlyByWhoLockedItOrByTheNextPanel()
    {
        object challenge = new();
        Panels.Go(new NoHidePrevPanelLoaderModel("Shop"));
        Panels.DisableBackButton(challenge);
        game.Get<ILoaderPanelLauncher>().Show();
        game.Get<ILoaderPanelLauncher>().Hide();
        Panels.Back();
        Assert.True(Panels.HasPanel("Shop"), "A loader that hides must not unlock what another one locked.");
        Panels.EnableBackButton(challenge);
        Panels.Back();
        Assert.False(Panels.HasPanel("Shop"));

        Panels.GoAndBlockMe<ProbeView>(new NoHidePrevPanelLoaderModel("Profile"));
        Panels.Back();
        Assert.True(Panels.HasPanel("Profile"));
        Panels.Go(new NoHidePrevPanelLoaderModel("Hint"));
        Panels.Back();
        Panels.Back();
        Assert.True(Panels.IsBufferEmpty());
    }

    [Fact]
    public void APanelsTextFieldHasTheFocusAtOnce()
    {
        game.Host.Stage.Templates["Search"] = () => Fields.Text(() => "Name", out _);
        var field = Panels.Go(new DefaultPanelLoaderModel("Search"));
        game.Host.Type("Ana");
        Assert.Equal("Ana", field.GetInTree<TextInput>().Single().Text);
    }

    sealed class ProbeView : Component;
}
