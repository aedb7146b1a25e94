using System.Security.Cryptography;
using System.Text;
using Microsoft.Extensions.Logging;
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Bundles;

namespace Zorvanta.Server.Bundles;

/// <summary>
/// The pictures with which an operator replaces the game's own. Each folder of them is a bundle, which clients download from the
/// <see cref="WebPort"/>. They get the current list of bundles at each log-in.
/// </summary>
public sealed class OperatorBundles(string folder, TimeProvider time, ILogger log) : IFeature
{
    static readonly TimeSpan BetweenLooks = TimeSpan.FromSeconds(1);

    /// <summary>Replaced as a whole, never changed, as the web port reads it on other threads.</summary>
    volatile Dictionary<string, byte[]> bundles = [];

    int version;
    string? seen;
    long? lastLook;

    public void Register(Requests requests) => Look();

    public void OnLogin(Session session, LoginResult answer)
    {
        if (lastLook is not { } last || time.GetElapsedTime(last) >= BetweenLooks) Look();
        answer.AssetsVersion = version;
        answer.AssetsBundles = [.. bundles.Keys];
    }

    /// <summary>Returns a bundle in the format for clients, or null when the operator has none of this name.</summary>
    public byte[]? Find(string name) => bundles.GetValueOrDefault(name);

    void Look()
    {
        lastLook = time.GetTimestamp();
        try
        {
            FileInfo[] files =
            [
                .. new DirectoryInfo(folder).EnumerateDirectories().SelectMany(bundle => bundle.EnumerateFiles())
                    .OrderBy(file => file.FullName, StringComparer.Ordinal),
            ];
            string now = string.Join('\n', files.Select(file => $"{file.FullName} {file.Length} {file.LastWriteTimeUtc.Ticks}"));
            if (now == seen) return;
            Take(files);
            seen = now;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log.LogWarning("The pictures in {Folder} can't be read: {Reason}", folder, error.Message);
        }
    }

    void Take(FileInfo[] files)
    {
        var found = new Dictionary<string, byte[]>();
        using var content = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var bundle in files.GroupBy(file => file.Directory!.Name))
        {
            var pictures = new Dictionary<string, byte[]>();
            foreach (var file in bundle)
            {
                if (Read(file) is not { } picture) continue;
                pictures.Add(file.Name, picture);
                content.AppendData(Encoding.UTF8.GetBytes($"{bundle.Key}/{file.Name} {picture.Length}\n"));
                content.AppendData(picture);
            }
            try
            {
                if (pictures.Count > 0) found.Add(bundle.Key, BundleFile.Pack(pictures));
            }
            catch (InvalidDataException error)
            {
                log.LogWarning("The pictures of {Bundle} are left out: {Reason}", bundle.Key, error.Message);
            }
        }
        bundles = found;
        version = found.Count == 0 ? 0 : BitConverter.ToInt32(content.GetHashAndReset()) & int.MaxValue | 1;
        if (found.Count > 0)
            log.LogInformation("Players see this server's own pictures of: {Bundles}", string.Join(", ", found.Keys));
        else
            log.LogWarning("{Folder} has no pictures for players; they belong in folders such as \"flags\"", folder);
    }

    /// <summary>Reads a picture. If clients couldn't show it, the log tells the operator why.</summary>
    byte[]? Read(FileInfo file)
    {
        try
        {
            if (!BundleFile.IsPicture(file.Name)) throw new InvalidDataException("Pictures are SVG files with plain names.");
            if (file.Length > BundleFile.LargestPicture) throw new InvalidDataException("It is too large.");
            byte[] picture = File.ReadAllBytes(file.FullName);
            OperatorPicture.Check(picture);
            return picture;
        }
        catch (Exception error) when (
            error is InvalidDataException or IOException or UnauthorizedAccessException && !OwnFiles.IsInUse(error))
        {
            log.LogWarning("{File} is left out: {Reason}", file.FullName, error.Message);
            return null;
        }
    }
}
