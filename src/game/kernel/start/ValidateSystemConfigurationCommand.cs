using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

public sealed class ValidateSystemConfigurationCommand : RawCommand
{
    [Inject] public ApplicationConfiguration AppConfig { get; set; } = null!;

    public override void Run()
    {
        if (AppConfig.DefaultChallengeConfiguration == null)
        {
            throw new InvalidOperationException(
                "DefaultChallengeConfiguration is not defined. Call method SetDefaultChallenge on Class ConfigGame");
        }
    }
}
