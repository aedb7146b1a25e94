using Zorvanta.Engine.Display;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Wardrobe;

/// <summary>Builds the avatar editor: the large portrait with its buttons on the left, and the choices on the right.</summary>
static class AvatarometerLayout
{
    const float Margin = 34, Gap = 20, Inset = 12, PortraitWidth = 372, FrameWidth = PortraitWidth + 8;

    /// <summary>The layout doesn't get wider than this, so that everything stays close together.</summary>
    const float Widest = 1560;

    const float Top = 300, Bottom = -360, CornerY = 340, BarWidth = 28, ColorsHeight = 72, TileWidth = 132;
    const float ToolsY = Bottom + 94, SmallWidth = 76, SurpriseWidth = FrameWidth - 2 * (SmallWidth + Measures.Near);

    public static DisplayObject Build() =>
        new DisplayObject(AvatarEditor.Scene).With(new DisplayObject("Editor").With(new AvatarometerView()));

    public static AvatarometerDesk BuildDesk(AvatarometerView view, float screenWidth, bool isWardrobeOnly)
    {
        float width = Math.Min(screenWidth, Widest) - 2 * Margin, left = -width / 2, right = width / 2;
        float portraitX = left + FrameWidth / 2, shelfLeft = left + FrameWidth + Gap, shelfWidth = right - shelfLeft;
        float height = Top - Bottom, middle = (Top + Bottom) / 2;

        var portrait = Portraits.Whole(PortraitWidth);
        float portraitY = Top - portrait.Widget!.Height / 2;
        var moves = MoveButtons.Create(view.Move);
        var surprise = Buttons.Create(
            ButtonLook.Secondary, () => Trans.Avatarometer.SURPRISE, view.Surprise, SurpriseWidth, Measures.SmallButtonHeight,
            Icons.Dice).Sounding(FXConst.DICE);
        var undo = Small(Icons.Undo, view.Configurator.Undo);
        var restore = Small(Icons.Replay, view.Configurator.RestoreAvatar);
        var save = Buttons.Primary(() => Trans.Avatarometer.SAVE_AVATAR, view.Save, FrameWidth);

        float gridLeft = shelfLeft + 2 * Inset + CategoryList.Width, gridWidth = right - BarWidth - gridLeft;
        float gridX = gridLeft + gridWidth / 2;
        var categories = CategoryList.Create(view.SelectCategory);
        var colors = new ColorStrip(gridWidth, view.ChangeColor);
        var pieces = new PieceGrid(
            gridWidth, height - ColorsHeight - Inset, (int)MathF.Round(gridWidth / TileWidth), view.Choose,
            view.Configurator.CanTakeOff);
        var noPieces = Texts.Line(() => Trans.Avatarometer.EMPTY_WARDROBE, Typography.Body, Palette.Mist, gridWidth - 2 * Inset);

        var desk = new DisplayObject("Desk").With(
            PlayerCoinsView.Create().At(left + 85, CornerY),
            portrait.At(portraitX, portraitY),
            moves.At(portraitX + 124, portraitY - 186),
            surprise.At(left + SurpriseWidth / 2, ToolsY),
            undo.At(portraitX + FrameWidth / 2 - SmallWidth * 1.5f - Measures.Near, ToolsY),
            restore.At(portraitX + (FrameWidth - SmallWidth) / 2, ToolsY),
            save.At(portraitX, Bottom + Measures.ButtonHeight / 2),
            Surfaces.Card(shelfWidth, height).At(shelfLeft + shelfWidth / 2, middle),
            Choices.CheckBox(() => Trans.Avatarometer.MY_CLOSET, isWardrobeOnly, view.FilterWardrobe, 250)
                .At(shelfLeft + 125, CornerY),
            categories.At(shelfLeft + Inset + CategoryList.Width / 2, Top - Inset),
            new DisplayObject("Colours") { X = gridX, Y = Top - ColorsHeight / 2, Components = { colors } },
            new DisplayObject("Pieces") { X = gridX, Y = middle - ColorsHeight / 2, Components = { pieces } },
            noPieces.At(gridX, middle),
            Buttons.Icon(Icons.Back, view.PanelLoader.Back).At(right - Measures.IconButton / 2, CornerY));
        return new AvatarometerDesk(screenWidth, desk)
        {
            Portrait = portrait.Get<AvatarDisplayView>()!,
            Categories = categories.Get<CategoryList>()!,
            Pieces = pieces,
            NoPieces = noPieces,
            Colors = colors,
            Moves = moves.Get<MoveButtons>()!,
            Save = save,
            Surprise = surprise,
            Undo = undo,
            Restore = restore,
        };
    }

    static DisplayObject Small(string icon, Action clicked) => Buttons.Create(
        ButtonLook.Secondary, clicked, SmallWidth, Measures.SmallButtonHeight, Icons.Create(icon, 22, Palette.Ivory));
}
