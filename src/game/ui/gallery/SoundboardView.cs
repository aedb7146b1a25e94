/*
 * Lays out a button for each sound name and three more for the music. They all go through the
 * local function Add, so the order of the calls is the order in the grid.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>A button for each sound of the game.</summary>
public sealed class SoundboardView : View
{
    const int Columns = 5;
    const float Width = 980, Height = 640, CellWidth = 186, CellHeight = 47;

    [Inject] public IFXManager FxManager { get; set; } = null!;

    public static DisplayObject Create()
    {
        var view = new SoundboardView();
        var board = Surfaces.Panel(() => "Sounds", Width, Height).With(view);
        int index = 0;
        foreach (string name in Sounds.Names)
        {
            Add(name, ButtonLook.Secondary, () => view.FxManager.Play(name, 1));
        }
        Add("Music", ButtonLook.Primary, () => view.FxManager.PlayMusic(EveningMusic.Name, EveningMusic.Compose, 0.5f));
        Add("Music softer", ButtonLook.Quiet, () => view.FxManager.AttenuateMusicVolume());
        Add("Music back", ButtonLook.Quiet, () => view.FxManager.RestoreMusicVolume());
        Texts.SetAlike(board);
        return board;

        // The calls share index, which rises only in the expression for Y, after X has been
        // computed. Index 6 gives column 1 and row 1, so X is (1 - 2) * 186 = -186.
        void Add(string caption, ButtonLook look, Action clicked) =>
            board.Add(Buttons.Create(look, () => caption, clicked, CellWidth - 8, CellHeight - 8).Named(caption).At(
                (index % Columns - (Columns - 1) / 2f) * CellWidth,
                Height / 2 - Measures.TitleBar - Measures.Margin - (index++ / Columns + 0.5f) * CellHeight));
    }
}
