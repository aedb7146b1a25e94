/*
 * Runs the game on a headless machine in simulated time and measures the sound it makes. Record
 * starts a stage with a manual clock, a local server in a temporary folder and a RecordedAudio,
 * then lets PlayMatch or PlaySlots act as the player. Both get a Wait that moves clock, game and
 * recording on together; between calls to it nothing happens in the game. Report then gives the
 * loudness of the whole recording and of each sound at the volumes it was played.
 */
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Contract;
using Zorvanta.Desktop;
using Zorvanta.Engine;
using Zorvanta.Engine.Audio;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;
using Zorvanta.Game;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Slots;
using Zorvanta.Game.Ui;
using Zorvanta.Headless;
using Zorvanta.Physics;

namespace Zorvanta.Benchmarks;

/// <summary>
/// Compares how loud all sounds are. Plays and records a match and the slot machines, as files to listen to and in numbers.
/// </summary>
static class SoundBenchmark
{
    public static void Run(bool quick)
    {
        var match = Record("match", GameZone.EightBall, MatchScenes.DebugMatch, PlayMatch);
        Report("match", match);
        var slots = Record("slots", GameZone.Carambole, "",
            (stage, wait) => PlaySlots(stage, wait, quick ? 60 : 600));
        Report("slots", slots);
    }

    static RecordedAudio Record(string name, string zone, string scene, Action<Stage, Action<double>> play)
    {
        var clock = new ManualClock();
        var audio = new RecordedAudio();
        string folder = Directory.CreateTempSubdirectory("sound-benchmark").FullName;
        var services = new StageServices(
            clock, NullLogger.Instance, FolderAssets.BesideProgram, audio, new HeadlessMachine())
        {
            Random = new Random(1),
        };
        var stage = new Stage(services) { Screen = new(1280, 720) };
        ZorvantaGame.Start(stage, new GameSettings { Zone = zone, FirstScene = scene, DataFolder = folder },
            new LocalServer(folder, clock, NullLogger.Instance));
        play(stage, Wait);
        // The stage goes before its data folder, so that the game no longer works with files that
        // are being deleted.
        stage.Dispose();
        Directory.Delete(folder, recursive: true);
        string file = Path.Combine(Path.GetTempPath(), $"sound-{name}.wav");
        audio.SaveWav(file);
        Console.WriteLine($"{name}: {audio.Samples.Length / 2.0 / Clip.Rate:F0} s in {file}");
        return audio;

        void Wait(double seconds)
        {
            // Rounds down to whole steps. The recording comes last in each step, so a sound that
            // the stage starts is heard from that same step on.
            for (int steps = (int)(seconds / Stage.FixedStep); steps > 0; steps--)
            {
                clock.Advance(Stage.FixedStep);
                stage.Advance(Stage.FixedStep);
                audio.Advance();
            }
        }
    }

    static void PlayMatch(Stage stage, Action<double> wait)
    {
        while (stage.SceneName != MatchScenes.Match) wait(0.1);
        wait(2);
        var random = new Random(2);
        // The wait belongs to the loop header because it must also run after each continue: it is
        // what lets the opponent play and the balls come to rest. Skipped rounds don't count as
        // shots, and the summary ends the loop early.
        for (int shots = 0; shots < 60 && !stage.Root.GetInTree<MatchSummaryView>().Any(); wait(0.5))
        {
            var services = stage.Scene!.Get<ContextView>()!.Context!.Injector;
            if (!services.Get<StateMachine>().Is<ShotCommand>()) continue;
            if (!services.Get<TurnManager>().IsHumanTurn) continue;
            var board = services.Get<PoolBoardManager>();
            var cue = board.GetCueBall().Ball.pos;
            // Leaves out the cue ball, which has number 0, and balls on layer 0.
            var aims = board.Balls.Where(ball => ball.number != 0 && !ball.Ball.HasLayer(0)).ToList();
            var aim = aims[random.Next(aims.Count)].Ball.pos;
            // Aims straight at the centre of a random ball, without regard to pockets or balls in
            // between.
            new Vec2(aim.x - cue.x, aim.y - cue.y).Unit().Clone(board.NextAim);
            // Full power for the break, otherwise 0.3 to 0.7.
            board.SetNextPower(board.IsBreakShot ? 1 : 0.3 + 0.4 * random.NextDouble());
            board.ComunicateShot();
            shots++;
        }
        // Keeps recording, so that the sounds at the end of the match are included.
        wait(10);
    }

    static void PlaySlots(Stage stage, Action<double> wait, double seconds)
    {
        var services = stage.RootContext!.Injector;
        while (stage.SceneName != LobbyScenes.Home) wait(0.1);
        wait(3);
        services.Get<ISceneController>().Go(SlotsScenes.Home);
        wait(20);
        services.Get<ISceneController>().Go(SlotsScenes.VenueOf(SlotsThemes.All[^1].Name));
        wait(3);
        // One spin every five seconds: 12 in 60 seconds, 120 in 600.
        for (double passed = 0; passed < seconds; passed += 5)
        {
            stage.Root.GetInTree<SlotsController>().Single().Spin();
            wait(5);
        }
    }

    static void Report(string what, RecordedAudio audio)
    {
        // A peak above 1 means that voices added up beyond full scale, which the saved file cuts
        // off.
        float peak = 0;
        foreach (float sample in audio.Samples) peak = Math.Max(peak, Math.Abs(sample));
        Console.WriteLine($"{what}: loudest sample {peak:F2}, {Loudness.Of(audio.Samples):F0} LUFS");
        foreach (var (name, volumes) in audio.Volumes.OrderBy(sound => sound.Key))
        {
            // Skips sounds that were only played at volume 0 and names for which no clip can be
            // created.
            if (volumes.Count == 0 || Sounds.Create(name) is not { } clip) continue;
            volumes.Sort();
            // The loudness of the clip at full volume; At lowers it by the volume used.
            double loudest = Loudness.Of(Array.ConvertAll(clip.Samples, sample => (float)sample / short.MaxValue));
            Console.WriteLine($"  {name,-28} middle {At(0.5):F0}, loud {At(0.8):F0}, loudest {At(1):F0} LUFS, "
                + $"{volumes.Count} times");

            // Needs the sorted volumes: of 11, a share of 0.8 takes index 8. A volume of 0.5
            // lowers the loudness by about 6 dB. Zero volumes were never recorded, so the
            // logarithm stays finite.
            double At(double share) => loudest + 20 * Math.Log10(volumes[(int)(share * (volumes.Count - 1))]);
        }
    }
}
