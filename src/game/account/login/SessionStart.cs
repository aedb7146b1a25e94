using Zorvanta.Contract.Account;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>Begins the session of a player with the data from the server's answer to the log-in.</summary>
public sealed class SessionStart(
    Session session, Settings settings, LoginParts parts, ApplicationConfiguration appConfig, IZoneConfiguration zone)
{
    public void Begin(PlayerDto record, LoginResult result)
    {
        // The server reports each missed match once. The player may not have seen it before the last connection ended.
        if (session.Player is { } before && before.UserId == record.userId)
            result.MissedMatches.InsertRange(0, before.MissedMatches);
        session.SavePlayer(new SessionPlayer(record, zone.AppZone, result)
        {
            SortedPhrases = [.. parts.Read<List<PhraseDto>>(result.SortPhrases)
                .Where(phrase => PhraseSet.Find(appConfig.Products, phrase.n) != null)],
        });
        settings.Begin(result.IsGuest
            ? new() { language = Trans.Localizer.Language } : parts.Read<SessionSettingsDto>(result.Settings));
        session.Began.Send(result);
        if (!result.IsGuest) session.LoggedIn.Send(result);
    }
}
