using System.Globalization;
using SkiaSharp;
using Zorvanta.Contract;
using Zorvanta.Contract.Bundles;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Game.Kernel;

/// <summary>
/// Downloads the pictures that a server replaces, and keeps them in the player's data folder by the server's version number.
/// </summary>
public sealed class KeptBundles(ISFSConfig config, GameSettings settings, IHttpGateaway web, Log log)
{
    /// <summary>The longer side of a picture that replaces none of the game's own, in UI units.</summary>
    const float NewPicture = 100;

    /// <summary>
    /// The side of the surface on which each picture is drawn as a test, in pixels. Most pictures are shown at about this size.
    /// </summary>
    const int Trial = 256;

    /// <summary>The time limit for drawing all pictures of a bundle once. If it takes longer, none of them is shown.</summary>
    static readonly TimeSpan LongestReading = TimeSpan.FromSeconds(10);

    readonly string folder = Path.Combine(settings.DataFolder, "bundles");

    /// <summary>Returns the address from which a bundle is downloaded.</summary>
    public Uri AddressOf(string bundle) => new(config.AssetsBundleUrl().TrimEnd('/')
        + BundleFile.PathOf(bundle, ApplicationConfiguration.EngineVersion, config.ZoneName()));

    /// <summary>
    /// Loads a bundle from the disk or from the server, on any thread. Fails unless every picture can be drawn.
    /// </summary>
    /// <param name="own">The game's own pictures, which determine the sizes of those that replace them.</param>
    public async Task<Atlas> Load(string bundle, int version, Atlas own, IProgress<float> progress)
    {
        string file = Path.Combine(FolderOf(version), bundle);
        if (File.Exists(file))
        {
            try
            {
                return await Read(File.ReadAllBytes(file), own).ConfigureAwait(false);
            }
            catch (Exception error)
            {
                log.Warning($"{file} was damaged, and is fetched again: {error.Message}");
            }
        }
        byte[] packed = await web.Fetch(AddressOf(bundle), BundleFile.Largest, progress).ConfigureAwait(false);
        var pictures = await Read(packed, own).ConfigureAwait(false);
        OwnFiles.CreateFolder(folder);
        OwnFiles.CreateFolder(FolderOf(version));
        OwnFiles.Write(file, kept => kept.Write(packed));
        return pictures;
    }

    /// <param name="version">The version to keep; null to delete all.</param>
    public void ForgetOthers(int? version = null)
    {
        try
        {
            if (!Directory.Exists(folder)) return;
            foreach (string other in Directory.GetDirectories(folder))
                if (version == null || other != FolderOf(version.Value)) Directory.Delete(other, recursive: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log.Warning($"Old pictures stay in {folder}: {error.Message}");
        }
    }

    /// <summary>
    /// Reads a bundle on a thread of its own. Drawing a picture can't be interrupted, so after <see cref="LongestReading"/> the
    /// caller gets an error while the thread finishes its current picture.
    /// </summary>
    static async Task<Atlas> Read(byte[] packed, Atlas own)
    {
        using var late = new CancellationTokenSource();
        var isLate = late.Token;
        try
        {
            return await Task.Factory.StartNew(ReadInTime, TaskCreationOptions.LongRunning).WaitAsync(isLate)
                .ConfigureAwait(false);
        }
        catch (OperationCanceledException error)
        {
            throw new InvalidDataException("Its pictures take too long to draw.", error);
        }

        // The time limit starts here: a busy computer may start the thread late, which is not the pictures' fault.
        Atlas ReadInTime()
        {
            late.CancelAfter(LongestReading);
            return Read(packed, own, isLate);
        }
    }

    static Atlas Read(byte[] packed, Atlas own, CancellationToken isLate)
    {
        var pictures = new Atlas();
        using var trial = SKSurface.Create(new SKImageInfo(Trial, Trial));
        foreach (var (file, content) in BundleFile.Unpack(packed))
        {
            isLate.ThrowIfCancellationRequested();
            string name = Path.GetFileNameWithoutExtension(file);
            var picture = Fit(Picture.FromSvg(new MemoryStream(OperatorPicture.Check(content))), own[name]);
            trial.Canvas.SetMatrix(SKMatrix.CreateScale(Trial / picture.Width, Trial / picture.Height));
            picture.PaintOn(trial.Canvas);
            pictures.Add(name, () => picture);
        }
        return pictures;
    }

    /// <summary>Scales and centres a picture so that it fits into the place of the game's own one.</summary>
    static Picture Fit(Picture drawn, Picture? own)
    {
        if (!(drawn.Width > 0 && drawn.Height > 0 && float.IsFinite(drawn.Width * drawn.Height)))
            throw new InvalidDataException("A picture has no size.");
        float toNew = NewPicture / Math.Max(drawn.Width, drawn.Height);
        float width = own?.Width ?? drawn.Width * toNew, height = own?.Height ?? drawn.Height * toNew;
        float scale = Math.Min(width / drawn.Width, height / drawn.Height);
        return new Picture(width, height, canvas =>
        {
            canvas.Translate((width - drawn.Width * scale) / 2, (height - drawn.Height * scale) / 2);
            canvas.Scale(scale);
            drawn.PaintOn(canvas);
        })
        { IsDear = true };
    }

    string FolderOf(int version) => Path.Combine(folder, version.ToString(CultureInfo.InvariantCulture));
}
