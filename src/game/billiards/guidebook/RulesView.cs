using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Billiards;

/// <summary>The rules open on the page of the match that is played.</summary>
/// <param name="show">Turns to a mode's page; to the first one for none.</param>
public sealed class RulesView(Action<string?> show) : View
{
    [Inject] public MatchManager Matches { get; set; } = null!;

    public static string ResourceOf(string zone) => $"Rules Panel/{zone}";

    [PostConstruct]
    public void Init() => show(Matches.Match?.TypeModeA?.Name);
}
