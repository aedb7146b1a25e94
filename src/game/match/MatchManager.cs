using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

/// <summary>The current match, and what the rest of the program is notified of.</summary>
public sealed class MatchManager(MatchSessionConfigurator configurator)
{
    /// <summary>The match that is played or being set up; null before the first.</summary>
    public AbstractMatch? Match => configurator.GetMatch();

    /// <summary>Sent when the server has seated the player at a table.</summary>
    public Signal<AbstractMatch> Joined { get; } = new();

    /// <summary>Sent with an opponent's name when they have left the match.</summary>
    public Signal<string> OpponentLeft { get; } = new();

    public Signal<MatchFinishInfo> Finished { get; } = new();

    /// <summary>Sent when the player sees the result of an online match.</summary>
    public Signal ResultShown { get; } = new();

    public void NoteResultShown() => ResultShown.Send();
}
