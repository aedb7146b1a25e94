using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Tests.Kernel;

/// <summary>A way between scenes on which a test builds those that it needs.</summary>
abstract class NoScenes : ISceneController
{
    public virtual ISceneChangeInfo SceneChangeInfo => throw new NotSupportedException();
    public string SceneBeforeDisconnect => "";

    public virtual bool IsCurrentScene(string? sceneName) => false;

    public virtual void ClearSceneBeforeDisconnect() => throw new NotSupportedException();

    public virtual void GoToSetAtlas() => throw new NotSupportedException();

    public virtual void GoToLogin() => throw new NotSupportedException();

    public virtual void GoToUpgradeApplication() => throw new NotSupportedException();

    public virtual void GoToCompleteRegister() => throw new NotSupportedException();

    public virtual void GoToHome(object? data = null) => throw new NotSupportedException();

    public virtual void GoToReconnecting() => throw new NotSupportedException();

    public virtual void GoToResyncronizer() => throw new NotSupportedException();

    public virtual void GoToMatch() => throw new NotSupportedException();

    public virtual void GoToDebugMatch() => throw new NotSupportedException();

    public virtual void GoToMatchChangeRound() => throw new NotSupportedException();

    public virtual void GoToCustomPlayers() => throw new NotSupportedException();

    public virtual void GoToCustomMatchOnline() => throw new NotSupportedException();

    public virtual void GoToCustomVenue() => throw new NotSupportedException();

    public virtual void GoToCustomMatchOffline() => throw new NotSupportedException();

    public virtual void GoToUsersList() => throw new NotSupportedException();

    public virtual void GoToLimbo() => throw new NotSupportedException();

    public virtual void GoToMoreGames() => throw new NotSupportedException();

    public virtual void GoToAvatarometer() => throw new NotSupportedException();

    public virtual void GoToSlots() => throw new NotSupportedException();

    public virtual void GoToSlotsVenue(string venueName) => throw new NotSupportedException();

    public virtual void ForceChangeScene(string sceneName) => throw new NotSupportedException();
}
