using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Wardrobe;

/// <summary>
/// The look that the player is trying on: a copy of their avatar, until they save it. It is kept when the connection is lost.
/// </summary>
public sealed class AvatarConfigurator(
    ISession session, ProductManager products, ISmartfoxServerMediator server, ISerializer serializer,
    ILoaderPanelLauncher loader, Random random)
{
    readonly Stack<AvatarProxy> before = [];
    AvatarProxy original = new(new());

    /// <summary>The look that the player has saved, until the server has answered.</summary>
    (AvatarProxy Look, Action Saved)? sent;

    public Signal Changed { get; } = new();

    public AvatarProxy Avatar { get; private set; } = new(new());

    VipStatusDto Status => session.Player?.VipStatus ?? new();

    /// <summary>Starts with the player's current avatar, unless they are already trying something on.</summary>
    public void Begin()
    {
        var own = FindOwn();
        bool isTryingOn = HasAvatarChanged() && Avatar.Sex == own.Sex;
        (original, sent) = (own, null);
        if (!isTryingOn) Forget();
        Changed.Send();
    }

    /// <summary>Handles a new record of the player from the server, which also tells whether a look has been saved.</summary>
    public void Renew()
    {
        var answered = sent;
        Begin();
        if (answered is not var (look, saved)) return;
        loader.Hide();
        if (original.LooksLike(look)) saved();
        // The record may be older than the save. The next one can still have the look.
        else sent = answered;
    }

    public bool HasAvatarChanged() => !Avatar.LooksLike(original);

    public bool CanUndo => before.Count > 0;

    /// <summary>Undoes the last change, whatever it was.</summary>
    public void Undo()
    {
        if (!before.TryPop(out var last)) return;
        Avatar = last;
        Changed.Send();
    }

    /// <summary>Returns to the saved look. This can be undone.</summary>
    public void RestoreAvatar() => Change(() => Avatar = original.Clone());

    /// <summary>Discards the look that the player is trying on.</summary>
    public void Forget()
    {
        sent = null;
        Avatar = original.Clone();
        before.Clear();
    }

    /// <summary>Puts on a random look from pieces that the player may wear.</summary>
    public void Surprise() => Change(() => Avatar = HouseAvatar.Create(random, Avatar.Sex, MayWear));

    public void Wear(Product piece) => Change(() => Avatar.ChangeComponent(new(piece.Category.Name, piece.Name)));

    public bool CanTakeOff(Product piece) => IsWorn(piece) && !AvatarConfiguration.FindCategory(piece.Category.Name)!.IsMandatory;

    public void TakeOff(Product piece) => Change(() => Avatar.ChangeComponent(new(piece.Category.Name, null)));

    public bool IsWorn(Product piece) => Avatar.IsComponentActived(piece.Category.Name, piece.Name);

    /// <summary>
    /// Takes off a piece that the player doesn't want to buy. If they may still wear the saved one, it is put on instead.
    /// </summary>
    public void GiveBack(Product piece) => Change(() =>
    {
        string type = piece.Category.Name;
        var own = original.GetComponent(type);
        Avatar.ChangeComponent(MayWear(own) ? own : new(type, null));
        AvatarFactory.SanetizeAvatar(Avatar);
    });

    public void ChangeColor(string type, AvatarColor color) => Change(() =>
    {
        switch (AvatarConfiguration.FindCategory(type)!.Tint)
        {
            case AvatarTint.Skin: Avatar.ChangeColorSkin(color); break;
            case AvatarTint.Hair: Avatar.ChangeColorHair(color); break;
            default:
                // Creates an entry if nothing is worn, so that the next piece gets the colour.
                Avatar.ChangeComponent(Avatar.GetComponent(type));
                Avatar.ChangeComponentColor(type, color);
                break;
        }
    });

    /// <param name="x">Steps outwards, for pieces that come in pairs.</param>
    /// <param name="y">Steps upwards.</param>
    public void Move(string type, int x, int y) => Change(() =>
    {
        var place = Avatar.GetComponent(type);
        Avatar.ChangeComponentOffsetX(type, Limit(place.OffsetX + x));
        Avatar.ChangeComponentOffsetY(type, Limit(place.OffsetY + y));

        static int Limit(int steps) => Math.Clamp(steps, -AvatarValidator.MaxOffset, AvatarValidator.MaxOffset);
    });

    public bool MayWear(AvatarComponent component) => AvatarValidator.MayWear(component, products.Products, Status);

    /// <summary>
    /// Returns the worn pieces that the player may not wear: those that must be bought, and those that are only for VIPs.
    /// </summary>
    public IReadOnlyList<Product> FindUnpaid() => FindWorn(worn => !MayWear(worn));

    /// <summary>Returns the newly chosen pieces, and all others that the player may not wear.</summary>
    public IReadOnlyList<Product> FindOrder() =>
        FindWorn(worn => !MayWear(worn) || !original.IsComponentActived(worn.Type, worn.Id));

    public IReadOnlyList<Product> FindWorn(Func<AvatarComponent, bool> isWanted) =>
    [
        .. from worn in Avatar.GetComponents()
           where worn.IsActived && isWanted(worn)
           select products.Products.Catalogue.FindCategory(ProductCatalogue.AVATAR_FAMILY, worn.Type)!.FindProduct(worn.Id!)!,
    ];

    /// <summary>
    /// Saves the look on the server, which shows it to other players. Does nothing while the last one is being saved.
    /// </summary>
    /// <param name="saved">Called when the server has the look.</param>
    public void SaveAvatar(Action saved)
    {
        if (loader.IsShown) return;
        sent = (Avatar.Clone(), saved);
        loader.Show();
        Send(Avatar);
    }

    /// <summary>
    /// Saves a look again if the connection was lost before the server's answer, unless the player has meanwhile saved another
    /// one on another computer.
    /// </summary>
    public void SaveAgain()
    {
        if (sent is not { } lost) return;
        // Not a third time, because the look could be the reason for the disconnect.
        sent = null;
        if (FindOwn().LooksLike(original)) Send(lost.Look);
    }

    AvatarProxy FindOwn()
    {
        var own = session.Player?.Avatar.Clone() ?? HouseAvatar.Create("");
        AvatarFactory.SanetizeAvatar(own);
        return own;
    }

    /// <summary>The request has no answer, so the game also asks for the player's record.</summary>
    void Send(AvatarProxy look)
    {
        server.RequestAvatarSave(new() { SerializedAvatar = serializer.Serialize(look.AvatarDto) });
        server.RequestSyncSessionPlayer();
    }

    void Change(Action change)
    {
        var last = Avatar.Clone();
        change();
        if (!last.LooksLike(Avatar)) before.Push(last);
        Changed.Send();
    }
}
