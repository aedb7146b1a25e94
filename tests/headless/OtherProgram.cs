namespace Zorvanta.Headless;

/// <summary>A virus scanner, say, that nobody may disturb at its file.</summary>
public static class OtherProgram
{
    /// <summary>Has the file open until whoever needs it waits for it.</summary>
    public static T HoldForAMoment<T>(string file, Func<T> use)
    {
        var result = default(T);
        var user = new Thread(() => result = use());
        using (Hold(file))
        {
            user.Start();
            SpinWait.SpinUntil(() => !user.IsAlive || user.ThreadState.HasFlag(ThreadState.WaitSleepJoin));
        }
        user.Join();
        return result!;
    }

    public static IDisposable Hold(string file) => File.Open(file, FileMode.Open, FileAccess.Read, FileShare.None);
}
