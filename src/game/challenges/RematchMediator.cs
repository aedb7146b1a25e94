using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Challenges;

/// <summary>After a match each of both presses one button, and they play again. Whoever leaves tells the other.</summary>
public sealed class RematchMediator(
    MatchSummaryResultView view, ChallengeManager challenges, MatchManager matches, VenueValidator venueValidator,
    ISession session, MyTimer timer, Random random) : Mediator
{
    /// <summary>Milliseconds after which the house's players say that they don't stay; it varies, as people do.</summary>
    const int ShortestThought = 5000, LongestThought = 10000;

    /// <summary>Whoever has come so far names himself first.</summary>
    const int LastLevelOfGuests = 4;

    AbstractMatch match = null!;
    GamePlayer? opponent;
    bool isOver;

    public override void OnRegister()
    {
        match = matches.Match!;
        var me = session.Player!;
        opponent = match.Players.Find(player => player.Username != me.Username);
        challenges.RematchWanted += OnWanted;
        challenges.RematchRefused += OnRefused;
        challenges.Confirmed += OnConfirmed;
        view.RematchButton.IsActive = opponent != null && match.Venue is { } venue && venueValidator.Validate(me, venue)
            && !(me.IamRegisteredGuest() && me.Level > LastLevelOfGuests);
        view.RematchAsked = Ask;
        if (opponent?.IsNpc() == true) timer.SetTimeout(Refuse, random.Next(ShortestThought, LongestThought));
        // The players take their places in the panel first.
        else if (challenges.IsRematchWanted(match)) timer.Defer(OnWanted);
    }

    public override void OnRemove()
    {
        challenges.RematchWanted -= OnWanted;
        challenges.RematchRefused -= OnRefused;
        challenges.Confirmed -= OnConfirmed;
        if (!isOver && opponent?.IsNpc() == false) challenges.LeaveMatch(match);
    }

    void Ask()
    {
        view.RematchButton.IsActive = false;
        view.Say(session.Player!, Trans.Challenge.i_want_rematch);
        if (!opponent!.IsNpc()) challenges.ChallengeRematch(match, opponent);
    }

    void OnWanted() => view.Say(opponent!, Trans.Challenge.i_want_rematch);

    void OnRefused(string username)
    {
        if (username == opponent?.Username) Refuse();
    }

    void Refuse()
    {
        isOver = true;
        view.RematchButton.IsActive = false;
        view.Say(opponent!, Trans.Challenge.I_can_not_play_now);
    }

    void OnConfirmed(Challenge challenge)
    {
        isOver = true;
        OnWanted();
    }
}
