namespace Zorvanta.Headless;

/// <summary>Another program, such as a virus scanner, that keeps a file open and doesn't share it.</summary>
public static class OtherProgram
{
    /// <summary>Keeps the file open until the given function waits for it.</summary>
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
