using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Challenges;

/// <summary>A seat in a custom match. It shows the invited player, or that any player can take it.</summary>
public sealed class CustomChallengePlayerView : Component
{
    public const float Width = 194, Height = 256;

    bool isWaiting;

    CustomChallengePlayerView() { }

    public Player? Player { get; private set; }

    public required PlayerInfoView PlayerInfoView { get; init; }
    public required DisplayObject RandomPlayer { get; init; }
    public required DisplayObject Search { get; init; }

    /// <summary>Null at the player's own seat.</summary>
    public required DisplayObject? InviteButton { get; init; }
    public required SpeechBubble Bubble { get; init; }

    /// <param name="invite">Opens the choice of a player for the seat.</param>
    public static DisplayObject Create(int number, Action? invite)
    {
        const float portraitWidth = 92, portraitY = 40, textY = -52, textWidth = Width - 24;
        var badge = PlayerInfoView.Card(Width - 8);
        var question = new Frame(104, 104, 52) { Color = Palette.Deep, BorderColor = Palette.Edge, BorderWidth = 4 };
        var random = new DisplayObject("Random Player").With(
            new DisplayObject("Question") { Y = portraitY + 14, Components = { question } }
                .With(Icons.Create(Icons.User, 56, Palette.Faint)),
            Texts.Line(() => Trans.Challenge.random_player, Typography.Heading, Palette.Mist, textWidth).At(0, textY + 16));
        var search = new DisplayObject("Search").With(
            PortraitReel.Create(portraitWidth, number).At(0, portraitY),
            Texts.Line(() => Trans.Challenge.finding_new_user, Typography.Body, Palette.Mist, textWidth).At(0, textY));
        var button = invite == null ? null
            : Buttons.Create(ButtonLook.Secondary, () => Trans.Challenge.invite, invite, Width - 36, 40).At(0, 30 - Height / 2);
        var bubble = SpeechBubble.Create(0, 40 - Height / 2);
        var view = new CustomChallengePlayerView
        {
            PlayerInfoView = badge.Get<PlayerInfoView>()!,
            RandomPlayer = random,
            Search = search,
            InviteButton = button,
            Bubble = bubble.Get<SpeechBubble>()!,
        };
        var place = Surfaces.Bed(Width, Height, Measures.Round).Named($"Place {number}").With(view).With(badge, random, search);
        if (button != null) place.Add(button);
        return place.With(bubble);
    }

    public void BindPlayer(Player? player)
    {
        Player = player;
        if (player != null) PlayerInfoView.BindPlayer(player);
        Render();
    }

    /// <summary>Shows that the invitation has been sent. From now on, a free seat shows the search for a player.</summary>
    public void RenderWaiting()
    {
        isWaiting = true;
        Render();
    }

    void Render()
    {
        PlayerInfoView.Object.IsActive = Player != null;
        RandomPlayer.IsActive = Player == null && !isWaiting;
        Search.IsActive = Player == null && isWaiting;
        if (InviteButton == null) return;
        InviteButton.IsActive = !isWaiting;
        InviteButton.SetCaption(() => Player == null ? Trans.Challenge.invite : Trans.Challenge.change);
    }
}
