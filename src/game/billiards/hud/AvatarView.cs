/*
 * Presents the player of one seat and keeps the plate in step with the turn. Init subscribes to
 * the shot state and to received talk, then draws the identity once. The player is looked up in
 * Seats at each use and not stored, so a change of seat shows at the next render. ShowTurn handles
 * the start of a shot, while RenderTimer reads the elapsed share when it is called, so the ring
 * moves only as often as that happens.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Chat;
using Zorvanta.Game.Match;
using Zorvanta.Game.Profiles;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// A player's plate with name, level, turn timer and speech bubble. It is highlighted during the player's turn.
/// </summary>
public sealed class AvatarView(PlayerType playerType) : View
{
    /// <summary>The share of the turn's time after which a warning sound is played.</summary>
    const float Late = 0.8f;

    public const float NameY = 14;

    const float WaitingAlpha = 0.5f;

    /// <summary>
    /// Whether the turn was this player's at the last ShowTurn. It lets the bubble speak when the
    /// turn arrives, and not again at each further shot of the same run.
    /// </summary>
    bool wasOn;

    [Inject] public PlayerManager PlayerManager { get; set; } = null!;
    [Inject] public Seats Seats { get; set; } = null!;
    [Inject] public TurnManager TurnManager { get; set; } = null!;
    [Inject] public TurnTimeManager TurnTimeManager { get; set; } = null!;
    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public StateMachine StateMachine { get; set; } = null!;
    [Inject] public MatchTalk Talk { get; set; } = null!;
    [Inject] public MatchManager MatchManager { get; set; } = null!;
    [Inject] public PlayerActions PlayerActions { get; set; } = null!;

    public required Label UsernameLabel { get; init; }
    public required Label LevelLabel { get; init; }
    public required AvatarDisplayView Portrait { get; init; }
    public required DisplayObject Vip { get; init; }
    public required TouchArea Touch { get; init; }
    public required TimerRing Timer { get; init; }
    public required Frame Plate { get; init; }
    public required SpeechBubble Bubble { get; init; }

    [PostConstruct]
    public void Init()
    {
        Listen(StateMachine.Entered<ShotCommand>(), ShowTurn);
        Listen(Talk.Received, Hear);
        RenderPlayer();
    }

    public PoolPlayer? Player => Seats.Get(playerType);

    void RenderPlayer()
    {
        // While the seat is empty the plate keeps what it showed before.
        if (Player is not { } player) return;
        UsernameLabel.Text = player.ShownName();
        Portrait.BindAvatar(player.Avatar);
        // Guests who share a computer have no level.
        LevelLabel.Text = player.Level > 0 ? $"{Trans.Labels.LEVEL} {player.Level}" : "";
        // Without a level the other line is empty, so the name moves from 14 to 0, the middle of
        // the plate.
        UsernameLabel.Object.Y = player.Level > 0 ? NameY : 0;
        Vip.ShowVip(player);
        // A click is accepted only in an online match with at least one action to offer.
        // TogglePlayerOptions, the click handler, relies on this and makes no such test itself.
        Touch.IsEnabled = MatchManager.Match?.IsOnline() == true && PlayerActions.AtTable(player).Any();
    }

    /// <summary>Shows what the player can do with an opponent without leaving the table.</summary>
    public void TogglePlayerOptions() => PlayerActions.Offer(Player!, PlayerActions.AtTable(Player!));

    void ShowTurn()
    {
        bool isOn = TurnManager.GetTurnPlayer() == Player;
        // If two people share the computer, this tells them to hand over the mouse.
        if (isOn && !wasOn && !Bubble.Object.IsActive && PlayerManager.Players.All(player => player.IsHuman()))
            Bubble.Say(TransGame.Match.It_is_my_turn);
        wasOn = isOn;
        Portrait.Object.SetInShadow(!isOn);
        foreach (var text in (Label[])[UsernameLabel, LevelLabel]) text.Object.FadeTo(isOn ? 1 : WaitingAlpha, Motion.Short);
        Plate.BorderColor = isOn ? Palette.BrassLight : Palette.Edge;
        Plate.BorderWidth = isOn ? 2.5f : 1.5f;
        // Each shot starts with an empty ring, which RenderTimer then fills.
        Timer.Fill = 0;
    }

    public void RenderTimer()
    {
        var turnPlayer = TurnManager.GetTurnPlayer();
        // Clears the ring once the shot state ends or the turn is someone else's. The null test
        // matters: with an empty seat and no turn player, the last comparison alone would find
        // null equal to null.
        if (!StateMachine.Is<ShotCommand>() || turnPlayer == null || turnPlayer != Player)
        {
            Timer.Fill = 0;
            return;
        }
        float ratio = TurnTimeManager.ElapsedRatio();
        // In a turn of 30 seconds the warning starts after 24. The condition stays true until the
        // turn ends, so the sound is requested at each call, marked as unique.
        if (ratio > Late && turnPlayer.IsHuman()) FxManager.Play(FXConst.TIME_RUNNING_OUT, 0.5f, unique: true);
        Timer.Fill = ratio;
    }

    void Hear(ChatMessage message)
    {
        // Both plates can receive the same message, and only its sender's plate speaks. A message
        // without a seat is dropped first, as it would otherwise match an empty seat.
        if (message.Seat != null && message.Seat == Player) Bubble.Say(message.Message);
    }
}
