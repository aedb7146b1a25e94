using Zorvanta.Contract.Match;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Startup;

/// <summary>Registers the game's kinds of action, so that matches can read and write them.</summary>
public sealed class CoreStartCommand(ApplicationConfiguration appConfig, ActionResolver actionResolver) : Command
{
    /// <summary>Sets the language from the settings, or else the system's.</summary>
    public static void ChooseLanguage(Stage stage, GameSettings settings)
    {
        string language = settings.Language.Length > 0 ? settings.Language : stage.Services.Machine.Language;
        Trans.Localizer.Language = LanguageNormalizer.TranslateToEngineLanguage(language);
    }

    public override void Execute()
    {
        foreach (var action in appConfig.Actions) actionResolver.RegisterAction((ActionBase)Activator.CreateInstance(action)!);
    }
}
