using Zorvanta.Contract.Match;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Challenges;

static class CustomChallengeWidgetLayout
{
    const float Width = 940, Height = 712, ContentWidth = ChallengeWidgetLayout.ContentWidth;

    public static DisplayObject Build()
    {
        CustomChallengeWidgetView view = null!;
        var player = PlayerInfoView.Card(280);
        var question = new DisplayObject("Question").With(
            player.At(0, 118),
            Texts.Line(() => Trans.Challenge.SELECT_VENUE, Typography.Heading, Palette.Ivory, ContentWidth).At(0, -62));

        const float venuesY = -206, upperY = 150;
        const float formWidth = ContentWidth - ChallengeWidgetLayout.VenueWidth - Measures.Gap;
        const float formX = (ContentWidth - formWidth) / 2;
        DisplayObject[] buttons = [.. VenueConfiguration.Standard.Select(
            venue => ChallengeWidgetLayout.VenueButton(venue, () => view.SelectVenue(venue)))];
        var venues = Layout.Row(Measures.Near, Texts.SetAlike(buttons)).At(0, venuesY);
        var venuesView = new ChallengeVenuesView(
            buttons, new((ChallengeWidgetLayout.VenueWidth - ContentWidth) / 2, upperY - venuesY));

        var form = new FormView { Width = formWidth, OptionTitle = ModeTexts.Title };
        var places = ChallengeSelectPlayerView.Create(place => view.InvitePlayer(place), first => view.SwitchPlayers(first));
        var replace = Choices.CheckBox(() => Trans.Challenge.find_players_in_limbo, isOn: true, width: 480);
        var confirm = Buttons.Primary(() => Trans.Challenge.SEND_CHALLENGE, () => view.ConfirmChallenge(), 340, Icons.Send)
            .With(new ProtectDoubleClickView());

        var modes = new DisplayObject("Modes").With(new CustomChallengeGamesModeView());
        var sentence = Texts.Create(() => "", Typography.Heading, Palette.BrassLight, formWidth);
        var balls = Layout.Row(Measures.Near, Marks.WhiteBall(), Marks.YellowBall(), Marks.RedBall()).With(new BallWave());
        balls.Scale = 0.5f;
        var withdraw = Buttons.Quiet(() => Trans.Challenge.CANCEL_CHALLENGE, () => view.Close(), 340)
            .With(new ProtectDoubleClickView());
        var foot = new DisplayObject("Foot") { Y = -288, Components = { new Stack { IsHorizontal = true, Gap = Measures.Gap } } }
            .With(replace, confirm, withdraw);
        var waiting = new DisplayObject("Waiting").With(
            modes.At(formX, upperY + 62), sentence.At(formX, upperY), balls.At(formX, upperY - 58));

        var hint = HoverTip.Create();
        var configuration = new DisplayObject("Configuration").With(
            new DisplayObject("Form") { X = formX, Y = upperY, Components = { form } },
            places.At(0, -104), foot, waiting);
        view = new()
        {
            VenueQuestion = question,
            StartPlayerInfo = player.Get<PlayerInfoView>()!,
            VenueButtons = buttons,
            Venues = venuesView,
            Configuration = configuration,
            Form = form,
            Hint = hint.Get<HoverTip>()!,
            PlayerContainer = places.Get<ChallengeSelectPlayerView>()!,
            FindLimboPlayersCheckbox = replace.Get<FormOptionView>()!,
            ConfirmChallengeButton = confirm,
            Waiting = waiting,
            GamesModePreview = modes.Get<CustomChallengeGamesModeView>()!,
            Sentence = sentence.Get<LocalizedText>()!,
            RejectChallengeButton = withdraw,
        };
        var panel = Surfaces.PopUp(() => Trans.UserProfile.CUSTOM_CHALLENGE, Width, Height, out var window, isForm: true);
        window.With(question, configuration, venues.With(venuesView), hint);
        return panel.With(view);
    }
}
