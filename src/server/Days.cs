namespace Zorvanta.Server;

static class Days
{
    extension(TimeProvider time)
    {
        /// <summary>
        /// The number of the day where the server stands: who comes each evening must not find a day missing because it ends
        /// earlier elsewhere.
        /// </summary>
        public int Today => (int)(time.GetLocalNow().DateTime - DateTime.UnixEpoch).TotalDays;
    }
}
