using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Challenges;

/// <summary>The modes of a match, each with an icon.</summary>
public sealed class CustomChallengeGamesModeView : Component
{
    const float CellWidth = 200;

    public void BindMatch(MatchConfiguration match)
    {
        foreach (var cell in Object.Children.ToArray()) cell.Destroy();
        Object.Add(Layout.Row(Measures.Near, [.. match.Options.Select(option => Marks.Chip(
            () => ModeTexts.Title(option), Palette.Brass, CellWidth, option is IPlayersMode ? Icons.Friends : Icons.Cue))]));
    }
}
