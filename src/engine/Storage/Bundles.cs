using System.Collections.Concurrent;

namespace Toybox;

/// <summary>Knows what each part of the app needs, fetches what is missing, and keeps it for the next time.</summary>
public static class Bundles
{
    // Assets look here from any thread.
    static readonly ConcurrentDictionary<string, Bundle> known = [];
    static readonly Dictionary<string, BundleFetch> running = [];

    internal static string Folder => Path.Combine(Files.Folder, "bundles");

    internal static IEnumerable<BundleFile> AllFiles => known.Values.SelectMany(bundle => bundle.Files);

    /// <summary>Makes a bundle known, in place of an earlier one with its label.</summary>
    public static void Add(Bundle bundle)
    {
        foreach (var file in bundle.Files) file.Check();
        if (bundle.Files.Count > 0 && Web.Parse(bundle.Source) is null)
            throw new ArgumentException($"\"{bundle.Source}\" is no address of a web server.");
        known[bundle.Label] = bundle;
        Assets.Refresh();
    }

    public static bool Contains(string label) => known.ContainsKey(label);

    /// <summary>The bytes that are still to be fetched; 0 when all is there.</summary>
    public static long SizeToFetch(string label) => Find(label).Files.Where(file => !file.Exists).Sum(file => file.Size);

    /// <summary>
    /// Fetches what is missing. An earlier fetch that has broken off goes on where it was; one that is under way is shared.
    /// </summary>
    public static BundleFetch Fetch(string label)
    {
        if (running.TryGetValue(label, out var fetch) && !fetch.IsDone) return fetch;
        return running[label] = new(known.GetValueOrDefault(label), label);
    }

    /// <summary>Lets go of all assets that have been loaded from a bundle. Its files stay.</summary>
    public static void Release(string label)
    {
        foreach (var file in Find(label).Files) Assets.Release(file.Name);
    }

    /// <summary>Deletes all that has ever been fetched. False if something is in use.</summary>
    public static bool ClearCache()
    {
        if (running.Values.Any(fetch => !fetch.IsDone)) return false;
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

    internal static void Forget()
    {
        foreach (var fetch in running.Values) fetch.Cancel();
        running.Clear();
        known.Clear();
    }

    static Bundle Find(string label) =>
        known.GetValueOrDefault(label) ?? throw new KeyNotFoundException($"There is no bundle with the label \"{label}\".");
}
