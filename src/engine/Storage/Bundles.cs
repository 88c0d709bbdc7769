using System.Collections.Concurrent;

namespace Toybox;

/// <summary>Downloads asset bundles on demand, and caches them on disk.</summary>
public static class Bundles
{
    // A concurrent dictionary, since assets are requested on any thread.
    static readonly ConcurrentDictionary<string, Bundle> registered = [];
    static readonly Dictionary<string, BundleDownload> downloads = [];

    internal static string Folder => Path.Combine(Files.DataFolder, "bundles");

    internal static IEnumerable<BundleFile> AllFiles => registered.Values.SelectMany(bundle => bundle.Files);

    /// <summary>Registers a bundle, replacing any bundle with the same label.</summary>
    public static void Add(Bundle bundle)
    {
        foreach (var file in bundle.Files) file.Validate();
        if (bundle.Files.Count > 0 && Web.ParseWebAddress(bundle.Source) is null)
            throw new ArgumentException($"\"{bundle.Source}\" is no address of a web server.");
        registered[bundle.Label] = bundle;
        Assets.Refresh();
    }

    public static bool Contains(string label) => registered.ContainsKey(label);

    /// <summary>Returns the total size of a bundle's missing files in bytes, or 0 if all files exist.</summary>
    public static long GetDownloadSize(string label) => Find(label).Files.Where(file => !file.Exists).Sum(file => file.Size);

    /// <summary>
    /// Downloads the missing files of a bundle, resuming an interrupted download. If the bundle is already being downloaded, returns the
    /// running download.
    /// </summary>
    public static BundleDownload Download(string label)
    {
        if (downloads.TryGetValue(label, out var running) && !running.IsDone) return running;
        var download = registered.TryGetValue(label, out var bundle) ? new BundleDownload(bundle) : new(CreateUnknownLabelError(label));
        downloads[label] = download;
        return download;
    }

    /// <summary>Removes all assets of a bundle from the memory cache. The files remain on disk.</summary>
    public static void Release(string label)
    {
        foreach (var file in Find(label).Files) Assets.Release(file.Name);
    }

    /// <summary>Deletes all downloaded files. Returns false if a download is running or a file is in use.</summary>
    public static bool ClearCache()
    {
        if (downloads.Values.Any(download => !download.IsDone)) return false;
        try
        {
            if (Directory.Exists(Folder)) Directory.Delete(Folder, recursive: true);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[Bundles] {Folder} cannot be cleared: {error.Message}");
            return false;
        }
        finally { Assets.Refresh(); }
    }

    internal static void Reset()
    {
        foreach (var download in downloads.Values) download.Cancel();
        downloads.Clear();
        registered.Clear();
    }

    static Bundle Find(string label) => registered.GetValueOrDefault(label) ?? throw CreateUnknownLabelError(label);

    static KeyNotFoundException CreateUnknownLabelError(string label) => new($"There is no bundle with the label \"{label}\".");
}
