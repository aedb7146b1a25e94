/*
 * Tests the store that keeps a player's values in values.json, mostly by opening it again on the
 * same folder, as the next run or a second window would. Saving goes through a neighbouring file
 * ending in .new, and damaged files are set aside under names with .damaged. The tests block these
 * names, or hold the file open, to provoke each failure. Values that could not be written stay in
 * memory until SaveRest.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Headless;

namespace Zorvanta.Game.Tests.Kernel;

public sealed class LocalStoreTest : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("store").FullName;
    readonly ErrorLog log = new();

    string StoreFile => Path.Combine(folder, "values.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    EngineLocalStoreDriver Open() => new(folder, new Log(log));

    [Fact]
    public void KeepsValuesForTheNextRunReadableByTheOwnerOnly()
    {
        var store = Open();
        Assert.False(store.Exists("p"));
        Assert.Equal("", store.Get("p"));
        store.Persist("p", "ñandú");
        store.Persist("c", "");
        store.Persist("g", "guest");
        store.Delete("g");

        var next = Open();
        Assert.Equal(("ñandú", true, false), (next.Get("p"), next.Exists("c"), next.Exists("g")));
        Assert.False(next.WasDamaged);
        // Windows has no Unix file modes, and asking for them there throws.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(StoreFile));
    }

    [Fact]
    public void TwoWindowsLeaveEachOthersValuesAlone()
    {
        EngineLocalStoreDriver[] windows = [Open(), Open()];
        // Both windows write to one file at the same time. A window that saved just its own view
        // would wipe out the other's keys.
        Parallel.For(0, windows.Length, number =>
        {
            var window = windows[number];
            for (int i = 0; i < 50; i++) window.Persist($"{number} {i}", "mine");
            window.Delete($"{number} 0");
        });
        // One after the other, because each waits only a few seconds for the file.
        foreach (var window in windows) window.SaveRest(waits: true);
        string[] keys = [.. Enumerable.Range(0, 50).SelectMany(i => (string[])[$"0 {i}", $"1 {i}"])];
        // The keys alternate between the windows: "0 0", "1 0", "0 1" and so on. The first two are
        // those that each window deleted, so exactly the rest has to exist.
        Assert.Equal(keys[2..], keys.Where(Open().Exists));
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void TwoWindowsThatStoreAFirstValueAtOnceAgreeOnOne()
    {
        EngineLocalStoreDriver[] windows = [Open(), Open()];
        string[] values = new string[windows.Length];
        // Update has to read and write as one step. Whichever window comes second then finds the
        // first one's value and returns it instead of its own.
        Parallel.For(0, windows.Length, number =>
            values[number] = windows[number].Update("g", present => present.Length > 0 ? present : $"guest {number}"));
        Assert.Equal(Open().Get("g"), Assert.Single(values.Distinct()));
    }

    [Fact]
    public void AValueThatCouldNotBeSavedIsSavedAtTheEnd()
    {
        var store = Open();
        // A folder with the name of the temporary file makes the save fail.
        string blocked = Directory.CreateDirectory(StoreFile + ".new").FullName;
        store.Persist("p", "value");
        Directory.Delete(blocked);
        // The obstacle is gone, but nothing has tried again yet; SaveRest does that.
        Assert.False(Open().Exists("p"));
        store.SaveRest(waits: true);
        Assert.Equal("value", Open().Get("p"));
    }

    [Fact]
    public void ACrashWhileWritingLosesNothing()
    {
        Open().Persist("p", "old");
        // What a crash in the middle of writing leaves behind. The store has to ignore it when
        // reading and replace it at the next save.
        File.WriteAllText(StoreFile + ".new", "{\"p\":\"hal");
        var store = Open();
        Assert.Equal("old", store.Get("p"));
        store.Persist("p", "new");
        Assert.Equal("new", Open().Get("p"));
    }

    [Fact]
    public void ADamagedFileIsKeptAsideAndTheStoreStartsAnew()
    {
        // Valid JSON, but a null is no value, so the file counts as damaged.
        File.WriteAllText(StoreFile, "{\"p\":null}");
        Assert.True(Open().WasDamaged);
        File.WriteAllText(StoreFile, "{\"p\":");
        var store = Open();
        Assert.True(store.WasDamaged);
        Assert.All(log.Warnings, warning => Assert.Contains(StoreFile, warning));
        store.Persist("p", "new");
        Assert.Equal("new", Open().Get("p"));
        // The first damaged file was set aside before, so this one gets a number.
        Assert.Equal("{\"p\":", File.ReadAllText(StoreFile + ".damaged-2"));
    }

    [Fact]
    public void ADamagedFileThatCannotBeMovedAsideIsNotOverwritten()
    {
        File.WriteAllText(StoreFile, "{\"p\":");
        // A folder takes the name to which the damaged file would be moved. The new value then
        // lives in memory alone, and the file keeps its content.
        Directory.CreateDirectory(StoreFile + ".damaged");
        var store = Open();
        store.Persist("p", "new");
        Assert.Equal(("new", "{\"p\":"), (store.Get("p"), File.ReadAllText(StoreFile)));
    }

    /// <summary>Reading this file fails even for an administrator, who may read the files of all users.</summary>
    [Fact]
    public void AFileThatCannotBeReadStaysWhereItIs()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Other systems have no such file.");
        File.CreateSymbolicLink(StoreFile, "/proc/self/mem");
        Assert.ThrowsAny<IOException>(Open);
        // A read error is not damage: opening fails, and no file is moved or added.
        Assert.Equal([StoreFile], Directory.GetFiles(folder));
    }

    [Fact]
    public void AFileThatAnotherProgramHasOpenIsWaitedFor()
    {
        Open().Persist("p", "mine");
        // Opening starts while the other program holds the file and has to succeed once it lets
        // go.
        var store = OtherProgram.HoldForAMoment(StoreFile, Open);
        Assert.Equal(("mine", false), (store.Get("p"), store.WasDamaged));

        // Held for the whole time, the file makes opening give up with an error that can be told
        // apart as "in use".
        using (OtherProgram.Hold(StoreFile)) Assert.True(OwnFiles.IsInUse(Assert.ThrowsAny<IOException>(Open)));
        Assert.Equal("mine", Open().Get("p"));

        // Persist does not throw while the file is held; the value waits for SaveRest.
        using (OtherProgram.Hold(StoreFile)) store.Persist("p", "changed");
        store.SaveRest();
        Assert.Equal("changed", Open().Get("p"));
    }

    [Fact]
    public void WithoutAWritableFolderValuesAreKeptUntilTheGameEnds()
    {
        File.WriteAllText(Path.Combine(folder, "taken"), "");
        var store = new EngineLocalStoreDriver(Path.Combine(folder, "taken"), new Log(log));
        store.Persist("p", "value");
        Assert.Equal("value", store.Get("p"));
        // A file stands where the folder should be, yet the whole session logs one error.
        Assert.Contains("taken", Assert.Single(log.Errors));
    }

    [Theory]
    [InlineData("")]
    [InlineData("Señor 台球 {x}")]
    public void EncodedTextsComeBack(string text)
    {
        var encripter = new Encripter();
        Assert.Equal(text, encripter.Decode(encripter.Encode(text)));
        Assert.Throws<FormatException>(() => encripter.Decode(text + "!"));
    }
}
