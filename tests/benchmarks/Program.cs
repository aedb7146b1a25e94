/*
 * Chooses what to run from the first argument: a helper command with its own arguments, or a
 * benchmark looked up by its exact name.
 */
using Zorvanta.Benchmarks;

if (args is [Troublemaker.Command, var port, var habit]) Troublemaker.Run(int.Parse(port), habit);
if (args is [MatchCrowd.Command, var server, var seconds]) MatchCrowd.Run(int.Parse(server), int.Parse(seconds));

var benchmarks = new Dictionary<string, Action<bool>>
{
    ["frame"] = FrameBenchmark.Run,
    ["match"] = MatchBenchmark.Run,
    ["faces"] = FacesBenchmark.Run,
    ["start"] = StartBenchmark.Run,
    ["idle"] = IdleBenchmark.Run,
    ["mini-slots"] = MiniSlotsBenchmark.Run,
    ["physics"] = PhysicsBenchmark.Run,
    ["opponent"] = OpponentBenchmark.Run,
    ["server"] = ServerBenchmark.Run,
    ["matches"] = MatchesBenchmark.Run,
    ["database"] = DatabaseBenchmark.Run,
    ["slots"] = SlotsBenchmark.Run,
    ["tour"] = TourBenchmark.Run,
    ["sound"] = SoundBenchmark.Run,
};

// A missing or unknown name lists the choices on the error stream and gives exit code 1.
if (args.Length == 0 || !benchmarks.TryGetValue(args[0], out var run))
{
    Console.Error.WriteLine($"Name a benchmark: {string.Join(", ", benchmarks.Keys)}. With --quick it takes seconds.");
    return 1;
}
// The switch may stand anywhere among the arguments.
run(args.Contains("--quick"));
return 0;
