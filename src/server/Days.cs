namespace Zorvanta.Server;

static class Days
{
    extension(TimeProvider time)
    {
        /// <summary>
        /// The number of the current day in the server's time zone. With UTC, the day could end in the evening, and players who
        /// come each evening would miss one.
        /// </summary>
        public int Today => (int)(time.GetLocalNow().DateTime - DateTime.UnixEpoch).TotalDays;
    }
}
