using Zorvanta.Contract;
using Zorvanta.Contract.Match;

namespace Zorvanta.Server.Matches;

/// <summary>The draws that players offer each other in a match.</summary>
sealed class DrawOffers(MatchSeats seats, MatchEnding ending)
{
    MatchSeat? proposer;

    public void Propose(Session session)
    {
        var seat = seats.Of(session);
        if (ending.Result != null || proposer == seat) return;
        seat.Proposals++;
        var other = seats.Opposite(seat);
        bool bothWantIt = proposer == other;
        if (bothWantIt || other.IsHouse && other.Score < seat.Score)
        {
            Agree();
        }
        else if (seat.Proposals > MatchRules.MAX_DRAW_PROPOSALS || seats.SessionOf(other) is not { } partner)
        {
            session.Respond(ExtensionRequestTypes.DRAW_REJECT_RESPONSE, room: seats.Room);
        }
        else
        {
            proposer = seat;
            // A client that is still loading the match gets the offer from Welcome.
            if (other.Listener == partner) Tell(partner);
        }
    }

    /// <summary>Sends an open offer to a client that has just loaded the match.</summary>
    public void Welcome(Session session)
    {
        if (ending.Result == null && proposer != null && proposer != seats.Of(session)) Tell(session);
    }

    public void Accept(Session session)
    {
        if (ending.Result == null && proposer != null && proposer != seats.Of(session)) Agree();
    }

    /// <summary>Closes the offer: the opponent declines it, or the proposer withdraws it.</summary>
    public void Reject()
    {
        if (ending.Result != null || proposer == null) return;
        proposer = null;
        seats.Tell(ExtensionRequestTypes.DRAW_REJECT_RESPONSE);
    }

    void Tell(Session session) => session.Respond(ExtensionRequestTypes.DRAW_PROPOSE_RESPONSE, room: seats.Room);

    void Agree()
    {
        ending.Decide(new(seats.All, []));
        seats.Tell(ExtensionRequestTypes.MATH_FINISHED_WITH_DRAW_RESPONSE);
    }
}
