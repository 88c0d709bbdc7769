namespace Toybox;

/// <summary>Download of the missing files of an asset bundle. A coroutine can wait for it.</summary>
public sealed class BundleDownload : IAsyncOperation
{
    // Only one bundle is downloaded at a time, since bundles may share files.
    static readonly SemaphoreSlim downloadLock = new(1);

    readonly CancellationTokenSource cancel = new();
    readonly long size;
    long downloadedBytes;
    volatile bool isDone;

    internal BundleDownload(Bundle bundle)
    {
        var missing = bundle.Files.Where(file => !file.Exists).DistinctBy(file => file.LocalPath).ToArray();
        size = missing.Sum(file => file.Size);
        isDone = missing.Length == 0;
        if (!isDone) _ = Task.Run(() => Run(bundle.Source, missing));
    }

    /// <summary>Creates a download that has already failed.</summary>
    internal BundleDownload(Exception error)
    {
        Error = error;
        isDone = true;
    }

    /// <summary>Whether the download has succeeded or failed.</summary>
    public bool IsDone => isDone;

    public bool HasSucceeded => isDone && Error is null;

    public Exception? Error { get; private set; }

    /// <summary>Download progress, from 0 to 1.</summary>
    public float Progress => size == 0 ? 1 : (float)((double)Interlocked.Read(ref downloadedBytes) / size);

    /// <summary>Cancels the download. Received data is kept, so that a later download can resume.</summary>
    public void Cancel() => cancel.Cancel();

    /// <summary>Timeout for a download attempt: the maximum time without new data, in seconds.</summary>
    internal static float TimeoutSeconds { get; set; } = 30;

    async Task Run(string source, BundleFile[] missing)
    {
        try
        {
            await downloadLock.WaitAsync(cancel.Token);
            try { await DownloadAll(source, missing); }
            finally { downloadLock.Release(); }
        }
        catch (Exception error) { Error = error; }
        Assets.Refresh();
        isDone = true;
    }

    async Task DownloadAll(string source, BundleFile[] missing)
    {
        Directory.CreateDirectory(Bundles.Folder);
        long previousBytes = 0;
        foreach (var file in missing)
        {
            await new FileDownload(file, source, ReportProgress, cancel.Token).Run();
            previousBytes += file.Size;
        }

        void ReportProgress(long receivedBytes) => Interlocked.Exchange(ref downloadedBytes, previousBytes + receivedBytes);
    }
}
