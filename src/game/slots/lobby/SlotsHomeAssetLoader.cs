using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Slots;

/// <summary>The slots lobby needs its pictures; its sounds come later, while the player looks around.</summary>
sealed class SlotsHomeAssetLoader : AbstractAssetsLoaderHandle
{
    protected override IReadOnlyList<string> ScenesToHandle => [SceneController.SLOTS_SCENE_NAME];

    protected override IReadOnlyList<string> GetBundles() => ["slots-home"];
}
