/*
 * Keeps the changing parts of one venue card in line with the player: the lock sign, the colour of
 * the stake and the number of players online. It asks VenueValidator for the rules, and
 * VenuesContainerView reads the same answers before it lets the player in.
 */
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>The card of a venue.</summary>
public sealed class VenueSelectorView(Venue venue, DisplayObject lockedSign, Label bet, LocalizedText online) : View
{
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public VenueValidator VenueValidator { get; set; } = null!;

    public Venue Venue => venue;

    /// <summary>Whether the player may enter, regardless of their coins.</summary>
    public bool IsPlayable =>
        VenueValidator.ValidateScore(Session.Player!, venue) && VenueValidator.ValidateVip(Session.Player!, venue);

    public bool IsAffordable => VenueValidator.ValidateCoins(Session.Player!, venue);

    public void SetOnline(int playersOnline) =>
        online.Text = () => $"{MyUtils.NumberToPoints(playersOnline)} {Trans.Words.online}";

    /// <summary>
    /// Needs the injected session and validator. The count shows 0 until the first answer arrives.
    /// </summary>
    [PostConstruct]
    public void Render()
    {
        SetOnline(0);
        lockedSign.IsActive = !IsPlayable;
        bet.Color = IsAffordable ? Palette.BrassLight : Palette.Warning;
    }
}
