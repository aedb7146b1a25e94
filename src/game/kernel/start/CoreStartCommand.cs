using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Kernel;

/// <summary>Chooses the language and makes the game's kinds of action known to the matches.</summary>
public sealed class CoreStartCommand : RawCommand
{
    [Inject] public Stage Stage { get; set; } = null!;
    [Inject] public GameSettings Settings { get; set; } = null!;
    [Inject] public ApplicationConfiguration AppConfig { get; set; } = null!;
    [Inject] public ActionResolver ActionResolver { get; set; } = null!;

    public override void Run()
    {
        string language = Settings.Language.Length > 0 ? Settings.Language : Stage.Services.Machine.Language;
        Trans.Localizer.Language = new LanguageNormalizer().TranslateToEngineLanguage(language);
        foreach (var action in AppConfig.Actions) ActionResolver.RegisterAction((ActionBase)Activator.CreateInstance(action)!);
    }
}
