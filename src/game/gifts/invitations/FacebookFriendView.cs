/*
 * Shows one invitable friend in a row that can be bound to another friend again and again.
 * BindFriend sets the name and check box and starts a download if the picture's address has
 * changed. The answer is used only if the row still expects that address. A click on the row goes
 * through the check box to ToogleSelect, which stores the choice in the friend and tells the
 * listener. Show owns the loaded image and releases the previous one.
 */
using SkiaSharp;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Gifts;

/// <summary>A friend whom the player can invite: picture, name and a check box.</summary>
public sealed class FacebookFriendView : View
{
    public const float Width = 271, Height = 60;

    const float PictureSize = 44;

    /// <summary>The size limit of a friend's picture, in bytes.</summary>
    const int LargestPicture = 500_000;

    readonly Sprite picture = new() { Width = PictureSize, Height = PictureSize };
    /// <summary>
    /// The width left for the name is 271 - 44 - 76 = 151. It starts at -69.5 and ends at 81.5,
    /// which is 13 before the check mark.
    /// </summary>
    readonly Label name = new()
    {
        Style = Typography.Small,
        Color = Palette.Ivory,
        MaxWidth = Width - PictureSize - 76,
        Align = TextAlign.Left,
        Pivot = Pivots.Left,
    };
    readonly FormOptionView checkbox;

    FacebookInvitableFriend? friend;
    /// <summary>
    /// The address that the current picture, or the running download, belongs to.
    /// </summary>
    string lastTextureUrl = "";
    SKImage? image;

    FacebookFriendView(FormOptionView checkbox) => this.checkbox = checkbox;

    [Inject] public IHttpGateaway Web { get; set; } = null!;
    [Inject] public TaskWaiter Tasks { get; set; } = null!;
    [Inject] public Log Log { get; set; } = null!;

    /// <summary>Called when the player has selected or deselected the friend.</summary>
    public Action? Toggled { get; set; }

    public static DisplayObject Create()
    {
        // Puts the picture 10 from the left edge: 10 + (44 - 271) / 2 = -103.5 is its centre, so
        // it begins at -125.5 in a row that begins at -135.5.
        const float pictureX = 10 + (PictureSize - Width) / 2;
        var ground = new Frame(Width, Height, Measures.RoundSmall) { Color = new(0x48000000) };
        var mark = new Sprite(Icons.Atlas, "") { Width = 30, Height = 30 };
        var checkbox = new FormOptionView(mark, isRadio: false) { Ground = ground };
        var view = new FacebookFriendView(checkbox);
        // Can only be connected now, because the view needs the check box in its constructor.
        checkbox.Changed = view.ToogleSelect;
        var row = Buttons.Surface(ground, checkbox.SimulateClick,
            new DisplayObject("Nobody")
            {
                X = pictureX,
                Components =
                {
                    new Frame(PictureSize, PictureSize, PictureSize / 2) { Color = Palette.Slate, BorderColor = Palette.Edge },
                },
                Children = { Icons.Create(Icons.User, 24, Palette.Faint) },
            },
            new DisplayObject("Picture") { X = pictureX, Components = { view.picture } },
            new DisplayObject("Name") { X = pictureX + PictureSize / 2 + 12, Components = { view.name } },
            new DisplayObject("Mark") { X = Width / 2 - 26, Components = { mark } });
        return row.With(checkbox).With(view);
    }

    /// <param name="friend">Null hides the row.</param>
    public void BindFriend(FacebookInvitableFriend? friend)
    {
        this.friend = friend;
        Object.IsActive = friend != null;
        // A hidden row keeps its picture and address, so showing the same friend again needs no
        // download.
        if (friend == null) return;
        (name.Text, name.ShrinkToFit) = (friend.name, false);
        // The row has space for two lines.
        name.ShrinkToFit = name.LineCount > 2;
        checkbox.IsOn = friend.isSelected;
        if (lastTextureUrl == friend.picture.Url) return;
        // Removes the previous friend's picture at once, so that it doesn't stand beside the new
        // name during the download.
        Show(null);
        lastTextureUrl = friend.picture.Url;
        if (!friend.picture.IsSilhouette && Uri.TryCreate(lastTextureUrl, UriKind.Absolute, out var address)) Download(address);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Releases the image. A download that ends later is dropped by the check for IsDestroyed.
        Show(null);
    }

    void ToogleSelect(bool isSelected)
    {
        friend!.isSelected = isSelected;
        Toggled?.Invoke();
    }

    void Download(Uri address) => Tasks.Await(Web.Fetch(address, LargestPicture), task =>
    {
        // The row may show another friend now.
        if (IsDestroyed || lastTextureUrl != address.OriginalString) return;
        // Result would throw after a failed download, so it is read only on success. Data that
        // can't be decoded gives null as well and ends in the same warning.
        var downloaded = task.IsCompletedSuccessfully ? SKImage.FromEncodedData(task.Result) : null;
        if (downloaded == null)
        {
            Log.Warning($"The picture of a Facebook friend can't be shown. {task.Exception?.InnerException?.Message}");
            return;
        }
        Show(downloaded);
        picture.Object.Alpha = 0;
        picture.Object.FadeTo(1, Motion.Short);
    });

    /// <param name="photo">Null shows the outline of a person.</param>
    void Show(SKImage? photo)
    {
        // The picture goes before the image because its drawing code uses that image.
        picture.Picture?.Dispose();
        image?.Dispose();
        image = photo;
        picture.Picture = photo == null ? null : new Picture(PictureSize, PictureSize, canvas =>
        {
            var box = SKRect.Create(PictureSize, PictureSize);
            canvas.ClipRoundRect(new SKRoundRect(box, PictureSize / 2), antialias: true);
            canvas.DrawImage(photo, box, new SKSamplingOptions(SKCubicResampler.Mitchell));
        });
    }
}
