/*
 * Builds the objects of the challenge panel and connects them to the ChallengeWidgetView that
 * drives them. Build lays the venue choice and the challenge itself over the same area, and the
 * view activates one of them at a time. The buttons call the view, which in turn needs the
 * finished widgets, so it is created last. VenueButton makes the button of a single venue and
 * reports a click through its callback.
 */
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Challenges;

static class ChallengeWidgetLayout
{
    public const float ContentWidth = 860, VenueWidth = 165, VenueHeight = 228;

    const float Width = 940, Height = 560, PictureWidth = 400, PictureHeight = 240;

    public static DisplayObject Build()
    {
        // The button callbacks capture this variable, not its present value. They work once the
        // view is assigned below, so none of them may run during Build.
        ChallengeWidgetView view = null!;
        var opponent = PlayerInfoView.Row(ContentWidth);
        // StartChallenge pairs these buttons by index with AppConfig.VenueConfiguration. Both need
        // the same venues in the same order, or a button would be enabled for one venue and select
        // another.
        DisplayObject[] venues =
            [.. VenueConfiguration.Standard.Select(venue => VenueButton(venue, () => view.SelectVenue(venue)))];
        var choice = new DisplayObject("Choice").With(
            Texts.Line(() => Trans.Challenge.SELECT_VENUE, Typography.Heading, Palette.Ivory, ContentWidth).At(0, 50),
            Layout.Row(Measures.Near, Texts.SetAlike(venues)).At(0, -104));

        const float textX = 230, textWidth = 400;
        // The picture, the bet and the texts start empty. The view's Show fills in the venue, mode
        // and bet, and the sentence is set separately for each state.
        var picture = new Sprite(VenueAtlas.Name, "") { Width = PictureWidth, Height = PictureHeight };
        var bet = Marks.Coins("", 180, out var betLabel);
        DisplayObject venueName = Texts.Line(() => "", Typography.Title, Palette.Ivory, textWidth),
            modeName = Texts.Line(() => "", Typography.Body, Palette.Mist, textWidth),
            sentence = Texts.Create(() => "", Typography.Heading, Palette.BrassLight, textWidth);
        const float buttonsY = -216;
        var accept = Buttons.Primary(
            () => Trans.Challenge.CONFIRM_CHALLENGE, () => view.ConfirmCurrentChallenge(), 340, Icons.Check)
            .With(new ProtectDoubleClickView { IsUnasked = true });
        var refuse = Buttons.Quiet(() => Trans.Challenge.REFUSE_CHALLENGE, () => view.Close(), 260)
            .With(new ProtectDoubleClickView { IsUnasked = true });
        // The answers share their height with the cancel button of the waiting group, so the view
        // must activate at most one of the two groups.
        var answers = Layout.Row(Measures.Gap, Texts.SetAlike(refuse, accept)).At(0, buttonsY);
        var balls = Layout.Row(Measures.Near, Marks.WhiteBall(), Marks.YellowBall(), Marks.RedBall()).With(new BallWave());
        balls.Scale = 0.5f;
        var waiting = new DisplayObject("Waiting").With(
            balls.At(textX, -152),
            Buttons.Quiet(() => Trans.Challenge.CANCEL_CHALLENGE, () => view.Close(), 340)
                .With(new ProtectDoubleClickView()).At(0, buttonsY));
        // The picture's centre is at (400 - 860) / 2 = -230, so it spans -430 to -30, flush with
        // the left edge of the content. The texts are centred at 230 with a width of 400 and span
        // 30 to 430.
        var challenge = new DisplayObject("Challenge").With(
            new DisplayObject("Room") { X = (PictureWidth - ContentWidth) / 2, Y = -32, Components = { picture } },
            venueName.At(textX, 62), modeName.At(textX, 24), bet.At(textX, -24), sentence.At(textX, -100), answers, waiting);

        view = new()
        {
            Opponent = opponent.Get<PlayerInfoView>()!,
            SelectVenueWidget = choice,
            VenueButtons = venues,
            ChallengeWidget = challenge,
            VenuePicture = picture,
            VenueName = venueName.Get<LocalizedText>()!,
            ModeName = modeName.Get<LocalizedText>()!,
            Bet = betLabel,
            Sentence = sentence.Get<LocalizedText>()!,
            AnswerButtons = answers,
            AcceptButton = accept,
            WaitingWidget = waiting,
        };
        var panel = Surfaces.PopUp(() => Trans.UserProfile.CHALLENGE, Width, Height, out var window, isForm: true);
        window.With(opponent.At(0, 148), choice, challenge);
        return panel.With(view);
    }

    public static DisplayObject VenueButton(Venue venue, Action chosen)
    {
        // At 165 by 228, the picture is 151 wide and 90.6 high. Its Y is (228 - 90.6) / 2 - 10 =
        // 58.7, which leaves 10 above it.
        const float width = VenueWidth, height = VenueHeight, pictureWidth = width - 14, pictureHeight = pictureWidth * 0.6f;
        var picture = new Sprite(VenueAtlas.Name, VenueAtlas.RoomOf(venue.Name))
        {
            Width = pictureWidth,
            Height = pictureHeight,
        };
        var button = Buttons.Create(ButtonLook.Secondary, chosen, width, height,
            new DisplayObject("Room") { Y = (height - pictureHeight) / 2 - 10, Components = { picture } },
            Texts.Line(() => Trans.Get($"Venues/{venue.Name}"), Typography.Heading with { Size = 18 }, Palette.Ivory, width - 16)
                .At(0, -14),
            Texts.Line(() => CustomVenueLayout.Condition(venue), Typography.Caption, Palette.Ivory, width - 16).At(0, -39),
            Marks.Coins(MyUtils.NumberToPoints(venue.Bet), width - 20).At(0, -78));
        button.Get<Button>()!.DisabledAlpha = 0.6f;
        return button.Named(venue.Name).With(new ProtectDoubleClickView());
    }
}
