using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>Shows the modes of a match once it is found, if the game has more than one.</summary>
public sealed class LimboGamesModeView(LocalizedText text) : View
{
    const float ShownAt = -282;

    [Inject] public ApplicationConfiguration AppConfig { get; set; } = null!;

    protected override void OnCreated()
    {
        Object.IsActive = false;
        base.OnCreated();
    }

    public void BindMatch(AbstractMatch match)
    {
        if (!AppConfig.HasMatchSettingsToConfig()) return;
        IGameMode?[] modes = [match.TypeModeA, match.TypeModeB, match.TypeModeC];
        text.Text = () => string.Join(" · ", modes.OfType<IGameMode>().Select(ModeTexts.Title));
        Object.IsActive = true;
        Object.MoveTo(0, ShownAt, 0.8f, Ease.OutExpo);
    }
}
