using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

/// <summary>The match of this device, and what other rooms of the game hear of it.</summary>
public sealed class MatchManager(MatchSessionConfigurator configurator)
{
    /// <summary>The match that is played or being set up; none before the first.</summary>
    public AbstractMatch? Match => configurator.GetMatch();

    /// <summary>The server has seated the player at a table.</summary>
    public Signal<AbstractMatch> Joined { get; } = new();

    /// <summary>An opponent no longer sits at the table himself; with his name.</summary>
    public Signal<string> OpponentLeft { get; } = new();

    public Signal<MatchFinishInfo> Finished { get; } = new();

    /// <summary>After an online match the player sees what it has brought.</summary>
    public Signal ResultShown { get; } = new();

    public void NoteResultShown() => ResultShown.Send();
}
