using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Startup;

public sealed class ValidateSystemConfigurationCommand(ApplicationConfiguration appConfig) : RawCommand
{
    public override void Run()
    {
        if (appConfig.DefaultChallengeConfiguration == null)
        {
            throw new InvalidOperationException(
                "DefaultChallengeConfiguration is not defined. Call method SetDefaultChallenge on Class ConfigGame");
        }
    }
}
