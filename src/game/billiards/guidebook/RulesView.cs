using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Billiards;

/// <summary>Opens the rules on the page of the current match's mode.</summary>
/// <param name="show">Shows the page of a mode, or the first page if there is no mode.</param>
public sealed class RulesView(Action<string?> show) : View
{
    [Inject] public MatchManager Matches { get; set; } = null!;

    public static string ResourceOf(string zone) => $"Rules Panel/{zone}";

    [PostConstruct]
    public void Init() => show(Matches.Match?.TypeModeA?.Name);
}
