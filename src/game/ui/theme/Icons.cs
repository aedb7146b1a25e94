/*
 * Names the pictures of the icon atlas and builds display objects from them. The constants are
 * plain sprite names, so other code can also assign one to an existing sprite to swap its picture,
 * as Marks.ShowVip does. Create makes a square icon and sends its colour through Tint, which is
 * where the coin is exempted from tinting.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>The small pictures on buttons and marks. They are white, so that they can be tinted in any colour.</summary>
public static class Icons
{
    /// <summary>
    /// The atlas that the names below belong to. A sprite needs both, so code that builds its own
    /// sprite, such as Choices, passes this too.
    /// </summary>
    public const string Atlas = "icons";

    public const string AddFriend = "add-friend";
    public const string RemoveFriend = "remove-friend";
    public const string Apart = "apart";
    public const string Back = "back";
    public const string Block = "block";
    public const string Cards = "cards";
    public const string Cart = "cart";
    public const string Chat = "chat";
    public const string Check = "check";
    public const string Clock = "clock";
    public const string Close = "close";
    /// <summary>
    /// The one name that Tint treats differently: this picture brings its own colours, so it is
    /// drawn with white, which leaves them unchanged.
    /// </summary>
    public const string Coin = "coin";
    public const string CoinPlus = "coin-plus";
    public const string Crown = "crown";
    public const string Cue = "cue";
    public const string Dice = "dice";
    public const string Dot = "dot";
    public const string Down = "down";
    public const string Edit = "edit";
    public const string Exit = "exit";
    public const string Eye = "eye";
    public const string EyeOff = "eye-off";
    public const string Friends = "friends";
    public const string Gem = "gem";
    public const string Gift = "gift";
    public const string Globe = "globe";
    public const string Hand = "hand";
    public const string History = "history";
    public const string Home = "home";
    public const string Info = "info";
    public const string Left = "left";
    public const string Lever = "lever";
    public const string Lock = "lock";
    public const string Menu = "menu";
    public const string Minus = "minus";
    public const string More = "more";
    public const string Music = "music";
    public const string MusicOff = "music-off";
    public const string Offline = "offline";
    public const string Online = "online";
    public const string Play = "play";
    public const string Plus = "plus";
    public const string Ranking = "ranking";
    public const string Replay = "replay";
    public const string Right = "right";
    public const string Search = "search";
    public const string Send = "send";
    public const string Settings = "settings";
    public const string Share = "share";
    public const string Slots = "slots";
    public const string Sound = "sound";
    public const string SoundOff = "sound-off";
    public const string Star = "star";
    public const string StarOutline = "star-outline";
    public const string Swap = "swap";
    public const string Talk = "talk";
    public const string Together = "together";
    public const string Trash = "trash";
    public const string Trophy = "trophy";
    public const string Undo = "undo";
    public const string Up = "up";
    public const string User = "user";
    public const string Warning = "warning";

    /// <summary>
    /// Without a colour the icon stays white. A colour given for the coin is ignored: Create(Coin,
    /// 34, Palette.Red) gives the same gold coin as Create(Coin, 34).
    /// </summary>
    public static DisplayObject Create(string icon, float size, SKColor? color = null) => new("Icon")
    {
        Components =
        {
            new Sprite(Atlas, icon)
            {
                // Width and height are both set to the size, so the icon takes up a square
                // whatever the proportions of its picture.
                Width = size,
                Height = size,
                Color = Tint(icon, color ?? SKColors.White),
            },
        },
    };

    /// <summary>Returns the colour for an icon. Coins always keep their own, which is gold.</summary>
    public static SKColor Tint(string icon, SKColor color) => icon == Coin ? SKColors.White : color;
}
