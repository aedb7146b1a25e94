using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Slots;

/// <summary>What a bonus card shows when it lies face up.</summary>
/// <param name="CreatePicture">Creates the picture, which must not be larger than <see cref="BonusCardLayout.Picture"/>.</param>
public sealed record BonusCardFace(string Title, string Description, Func<DisplayObject> CreatePicture);
