using System.Globalization;
using SkiaSharp;
using Zorvanta.Contract;
using Zorvanta.Contract.Bundles;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Game.Kernel;

/// <summary>
/// Fetches the pictures of a house, and keeps them in the player's folder under the version that the house gives them.
/// </summary>
public sealed class KeptBundles(ISFSConfig config, GameSettings settings, IHttpGateaway web, Log log)
{
    /// <summary>The longer side of a picture that stands in no other's place, in UI units.</summary>
    const float NewPicture = 100;

    /// <summary>In pixels: about as large as most are shown.</summary>
    const int Trial = 256;

    /// <summary>The pictures of a bundle can all be drawn in so long, or none is shown.</summary>
    static readonly TimeSpan LongestReading = TimeSpan.FromSeconds(10);

    readonly string folder = Path.Combine(settings.DataFolder, "bundles");

    /// <summary>Where the house offers a bundle.</summary>
    public Uri AddressOf(string bundle) => new(config.AssetsBundleUrl().TrimEnd('/')
        + BundleFile.PathOf(bundle, ApplicationConfiguration.EngineVersion, config.ZoneName()));

    /// <summary>Runs beside the game, and fails unless every picture can be drawn.</summary>
    /// <param name="own">The game's pictures in whose places they will stand.</param>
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

    /// <param name="version">The one that stays; none to forget them all.</param>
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

    /// <summary>Nothing can break off the work on a picture, but nobody waits for its end.</summary>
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

        // The threads that all share may be busy for longer than that, and it is not the pictures' fault.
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
            var picture = Fit(Picture.FromSvg(new MemoryStream(HousePicture.Check(content))), own[name]);
            trial.Canvas.SetMatrix(SKMatrix.CreateScale(Trial / picture.Width, Trial / picture.Height));
            picture.PaintOn(trial.Canvas);
            pictures.Add(name, () => picture);
        }
        return pictures;
    }

    /// <summary>Whatever size it was drawn in, it fits into the place of the game's own picture.</summary>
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
