namespace Zorvanta.Contract.Players;

/// <param name="Gift">One of the names in <see cref="GiftType"/>.</param>
/// <param name="Friends">How many friends the player has to invite for it.</param>
public sealed record InvitationAward(string Gift, int Friends, int Coins);
