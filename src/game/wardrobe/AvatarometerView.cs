using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Account;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Wardrobe;

/// <summary>
/// The avatar editor. The portrait shows each choice at once, but the avatar changes only when the player saves it.
/// </summary>
public sealed class AvatarometerView : View, IFrameUpdated
{
    AvatarometerDesk? desk;
    string category = AvatarTypes.HAIR;
    bool isWardrobeOnly;

    [Inject] public AvatarConfigurator Configurator { get; set; } = null!;
    [Inject] public AvatarEditor Editor { get; set; } = null!;
    [Inject] public ProductManager Products { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;
    [Inject] public LiveRegisterLauncher LiveRegister { get; set; } = null!;
    [Inject] public IFXManager FxManager { get; set; } = null!;

    AvatarProxy Avatar => Configurator.Avatar;

    [PostConstruct]
    public void Init()
    {
        PanelLoader.SetBaseDisplayObject(Object);
        PanelLoader.SetCallback(Leave);
        Configurator.Begin();
        Build();
        Listen(Configurator.Changed, Refresh);
        Listen(Session.PlayerChanged, Refresh);
        Listen(Products.Changed, Refresh);
        Listen(Session.PlayerSaved, Configurator.Renew);
    }

    void Refresh()
    {
        var (type, parts) = (category, desk!);
        parts.Portrait.BindAvatar(Avatar);
        parts.Categories.Show(type, Avatar.Sex);
        var pieces = FindPieces();
        if (pieces.SequenceEqual(parts.Pieces.Pieces)) parts.Pieces.Refresh();
        else parts.Pieces.Show(pieces);
        parts.NoPieces.IsActive = pieces.Count == 0;
        var worn = Avatar.GetComponent(type);
        var known = AvatarConfiguration.FindCategory(type);
        bool takesColor = known != null && pieces.Count > 0
            && (known.Tint != AvatarTint.Own || !worn.IsActived || AvatarPainter.ShowsColor(type, worn.Id!));
        parts.Colors.Show(known?.ColorType ?? ColorTypes.OBJECTS, takesColor ? Avatar.GetColor(type) : null);
        parts.Moves.Show(known != null && worn.IsActived ? known.Offset : AvatarOffset.None);
        bool isPaid = Configurator.FindUnpaid().Count == 0, hasChanged = Configurator.HasAvatarChanged();
        parts.Save.SetCaption(() => isPaid ? Trans.Avatarometer.SAVE_AVATAR : Trans.Avatarometer.VIEW_CART);
        parts.Save.SetEnabled(hasChanged || !isPaid);
        parts.Undo.SetEnabled(Configurator.CanUndo);
        parts.Restore.SetEnabled(hasChanged);
    }

    public void SelectCategory(string type)
    {
        category = type;
        desk!.Pieces.AreNamed = type == CategoryList.Worn;
        Refresh();
    }

    /// <param name="isOn">Whether to show only pieces that the player may already wear.</param>
    public void FilterWardrobe(bool isOn)
    {
        isWardrobeOnly = isOn;
        Refresh();
    }

    public void Choose(Product piece)
    {
        if (Configurator.CanTakeOff(piece)) Configurator.TakeOff(piece);
        else if (!Configurator.IsWorn(piece)) Configurator.Wear(piece);
        else if (category == CategoryList.Worn) SelectCategory(piece.Category.Name);
    }

    public void Surprise() => Configurator.Surprise();

    public void ChangeColor(AvatarColor color) => Configurator.ChangeColor(category, color);

    public void Move(int x, int y) => Configurator.Move(category, x, y);

    public void Save()
    {
        if (Session.Player?.IamGuest() != false)
        {
            LiveRegister.LaunchLiveRegister();
        }
        else if (Configurator.FindUnpaid().Count > 0)
        {
            PanelLoader.Go(new PopUpPanelLoaderModel(AvatarCartView.RESOURCES_NAME));
        }
        else
        {
            Configurator.SaveAvatar(() =>
            {
                Notifications.Prompt(Trans.Avatarometer.avatar_save_success);
                FxManager.Play(FXConst.LEVEL_UP, 1);
            });
        }
    }

    public void Leave()
    {
        if (!Configurator.HasAvatarChanged())
        {
            Editor.Leave();
            return;
        }
        Notifications.ConfirmLoss(Trans.Avatarometer.exit_notification_message, () =>
        {
            Configurator.Forget();
            Editor.Leave();
        });
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (desk!.Width != Stage.Screen.UnitWidth) Build();
        var input = Stage.Input;
        // The keys do nothing while a panel covers the editor.
        if (input.Focus != null || Stage.Find(desk.Surprise.StagePosition)?.Object != desk.Surprise) return;
        if (input.WentDown(Key.Left)) desk.Pieces.ChooseNext(-1);
        if (input.WentDown(Key.Right)) desk.Pieces.ChooseNext(1);
        if (input.WentDown(Key.Tab)) SelectCategory(desk.Categories.Next(category));
        if (input.WentDown(Key.Enter) && desk.Save.Get<Button>()!.IsEnabled) Save();
    }

    /// <summary>Builds the layout for the current screen width.</summary>
    void Build()
    {
        desk?.Object.Destroy();
        desk = AvatarometerLayout.BuildDesk(this, Stage.Screen.UnitWidth, isWardrobeOnly);
        Object.Add(desk.Object);
        SelectCategory(category);
    }

    IReadOnlyList<Product> FindPieces()
    {
        if (category == CategoryList.Worn) return Configurator.FindWorn(worn => worn.Type != AvatarTypes.BACKGROUND);
        return
        [
            .. from piece in Products.Products.Catalogue.FindCategory(ProductCatalogue.AVATAR_FAMILY, category)!.Products
               let component = AvatarConfiguration.GetComponent(category, piece.Name)!
               where component.Suits(Avatar.Sex)
               where !isWardrobeOnly || Configurator.MayWear(new(category, piece.Name))
               orderby Avatar.Sex == Sex.Man ? 0 : component.WomanPosition
               select piece,
        ];
    }
}
