using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Challenges;

/// <summary>Lets both players agree on a rematch after a match. Leaving the result refuses it.</summary>
/// <param name="result">The panel with the match's result.</param>
public sealed class RematchView(MatchSummaryResultView result) : View
{
    /// <summary>Milliseconds after which a house player refuses. The time is random, to look human.</summary>
    const int ShortestThought = 5000, LongestThought = 10000;

    /// <summary>The highest level at which a guest can have a rematch. After that, they have to choose a name first.</summary>
    const int LastLevelOfGuests = 4;

    AbstractMatch match = null!;
    GamePlayer? opponent;
    bool isAgreed;

    [Inject] public ChallengeManager Challenges { get; set; } = null!;
    [Inject] public MatchManager Matches { get; set; } = null!;
    [Inject] public MatchEndings Endings { get; set; } = null!;
    [Inject] public VenueValidator VenueValidator { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;
    [Inject] public Random Random { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        match = Matches.Match!;
        var me = Session.Player!;
        opponent = match.Players.Find(player => !player.Is(me));
        Listen(Challenges.RematchWanted, OnWanted);
        Listen(Challenges.RematchRefused, OnRefused);
        Listen(Challenges.Confirmed, _ => OnConfirmed());
        // An opponent who left during the match can't be asked.
        result.RematchButton.IsActive = opponent != null
            && Endings.Find(match)?.Reason != MatchEndedResponse.PLAYER_LEFT
            && match.Venue is { } venue && VenueValidator.Validate(me, venue)
            && !(me.IamRegisteredGuest() && me.Level > LastLevelOfGuests);
        result.RematchAsked = Ask;
        if (opponent?.IsNpc() == true) Timer.SetTimeout(Refuse, Random.Next(ShortestThought, LongestThought));
        // Deferred, because the result panel doesn't show the players yet.
        else if (Challenges.IsRematchWanted(match)) Timer.Defer(OnWanted);
    }

    protected override void OnDestroyed()
    {
        if (!isAgreed && opponent?.IsNpc() == false) Challenges.LeaveMatch(match);
        base.OnDestroyed();
    }

    void Ask()
    {
        result.RematchButton.IsActive = false;
        result.Say(Session.Player!, Trans.Challenge.i_want_rematch);
        if (!opponent!.IsNpc()) Challenges.ChallengeRematch(match, opponent);
    }

    void OnWanted() => result.Say(opponent!, Trans.Challenge.i_want_rematch);

    void OnRefused(string userId)
    {
        if (userId == opponent?.UserId) Refuse();
    }

    void Refuse()
    {
        result.RematchButton.IsActive = false;
        result.Say(opponent!, Trans.Challenge.I_can_not_play_now);
    }

    void OnConfirmed()
    {
        isAgreed = true;
        OnWanted();
    }
}
