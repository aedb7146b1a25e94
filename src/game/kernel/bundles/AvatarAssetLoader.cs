namespace Zorvanta.Game.Kernel;

/// <summary>The avatar editor needs the small pictures of all that an avatar can wear.</summary>
sealed class AvatarAssetLoader : AbstractAssetsLoaderHandle
{
    protected override IReadOnlyList<string> ScenesToHandle => [SceneController.AVATAROMETER_SCENE_NAME];

    protected override IReadOnlyList<string> GetBundles() => ["avatarometerminuatures"];
}
