using Zorvanta.Contract.Match;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Startup;

/// <summary>Makes the game's kinds of action known to the matches.</summary>
public sealed class CoreStartCommand(ApplicationConfiguration appConfig, ActionResolver actionResolver) : Command
{
    /// <summary>The one that the player asks for, or the system's.</summary>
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
