using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Ui;

public sealed class FormTest : IDisposable
{
    readonly UiGame game = new();
    readonly FormView form = new();

    readonly IConfigDefinition definition = new ConfigDefinition()
        .AddField(new TypeAField().AddOption(new GameMode("frenchBilliard")).AddOption(new GameMode("carambole")))
        .AddField(new TypeBField())
        .AddField(new PlayersField().AddOption(new Players2Mode()));

    public FormTest() => game.Base.Add(new DisplayObject("Form") { Components = { form } });

    string Choice => ChoiceOf(form);

    public void Dispose() => game.Dispose();

    [Fact]
    public void AFieldHasOneOrSeveralChosenOptionsButNeverNone()
    {
        form.Init(definition);
        Assert.Equal("modeA:frenchBilliard,carambole playersModes:Players2Mode", Choice);
        Click("carambole");
        Click("frenchBilliard");
        Assert.Equal("modeA:frenchBilliard playersModes:Players2Mode", Choice);

        form.Init(definition, enableMultiSelect: false);
        Assert.Equal("modeA:frenchBilliard playersModes:Players2Mode", Choice);
        Click("carambole");
        Click("carambole");
        Assert.Equal("modeA:carambole playersModes:Players2Mode", Choice);
    }

    [Fact]
    public void UnknownOptionsOfAnEarlierChoiceAreIgnored()
    {
        var wish = new ConfigDefinition().AddField(
            new TypeAField().AddOption(new GameMode("carambole")).AddOption(new GameMode("snooker")));
        Assert.Equal("modeA:carambole playersModes:Players2Mode", ChoiceOf(form.Init(definition).Refresh(wish)));
        Assert.Equal("modeA:carambole playersModes:Players2Mode", ChoiceOf(form.Init(definition, false).Refresh(wish)));
    }

    [Fact]
    public void EachSubmissionIsAnObjectOfItsOwn()
    {
        var submitted = new List<IConfigDefinition>();
        form.Submitted = submitted.Add;
        form.Init(definition);
        form.Submit();
        form.Submit();
        Assert.Equal(2, submitted.Distinct().Count());
    }

    static string ChoiceOf(FormView form) => string.Join(' ', form.GetConfig().GetFields()
        .Select(field => $"{field.Name}:{string.Join(',', field.GetOptions().Select(option => option.Name))}"));

    void Click(string option)
    {
        game.Host.Run(0.1);
        game.Host.Click(game.Base.Find($"Form/modeA/{option}")!);
    }
}
