/*
 * Answers a client's request for the time at once, within the request handler, with the UTC time
 * of the given TimeProvider, which is serialized before it goes into the response.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Connection;
using Zorvanta.Protocol;

namespace Zorvanta.Server;

/// <summary>Sends clients the server's time.</summary>
sealed class Clock(TimeProvider time) : IFeature
{
    static readonly Serializer Json = new();

    public void Register(Requests requests) => requests.OnZone(
        ExtensionRequestTypes.SERVER_DATETIME_REQUEST,
        (session, _) => session.Respond(
            ExtensionRequestTypes.SERVER_DATETIME_RESPONSE,
            new DatetimeResponse { Datetime = Json.Serialize(time.GetUtcNow().UtcDateTime) }));
}
