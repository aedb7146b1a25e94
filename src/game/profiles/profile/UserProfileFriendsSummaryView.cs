/*
 * Shows how many friends a player has and the faces of up to six, on a bed that acts as a button.
 * Create builds it, and BindFriends sets the count at once and the faces when their data arrives.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>The number of a player's friends, and the faces of the first ones. A click shows all of them.</summary>
public sealed class UserProfileFriendsSummaryView : View
{
    const int Faces = 6;
    const float FaceSize = 44;

    readonly DisplayObject number =
        Texts.Line(() => Trans.UserProfile.FRIENDS, Typography.Heading, Palette.Ivory, 240, TextAlign.Left);

    readonly DisplayObject faces =
        new DisplayObject("Faces").With(new Stack { IsHorizontal = true, Gap = 6, Pivot = Pivots.Right });

    /// <summary>
    /// Read at the moment of a click, so the callback gets the list bound last.
    /// </summary>
    IReadOnlyList<string> ids = [];

    UserProfileFriendsSummaryView() { }

    [Inject] public PlayerInfoProvider Players { get; set; } = null!;

    public static DisplayObject Create(float width, float height, Action<IReadOnlyList<string>> show)
    {
        var view = new UserProfileFriendsSummaryView();
        return Buttons.Bed(width, height, () => show(view.ids)).Named("Friends").With(view).With(
            view.number.At(Measures.Gap - width / 2, 0),
            view.faces.At(width / 2 - Measures.Gap, 0));
    }

    public void BindFriends(IReadOnlyList<string> friendIds)
    {
        ids = friendIds;
        number.Get<LocalizedText>()!.Text = () =>
            Trans.Vars(Trans.UserProfile.friends_count, ("count", MyUtils.NumberToPoints(ids.Count)));
        // Only the faces to be shown are requested: with 15 friends the text says 15, but six
        // players are loaded.
        Players.RequestPlayerInfoList([.. ids.Take(Faces)], players =>
        {
            // Compares references, not contents, so an answer for a list that has since been
            // replaced is dropped. The old faces stay until the new ones can take their place.
            if (IsDestroyed || ids != friendIds) return;
            foreach (var face in faces.Children.ToArray()) face.Destroy();
            foreach (var player in players) faces.Add(Portraits.Face(FaceSize, player.Avatar));
        });
    }
}
