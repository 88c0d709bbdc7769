namespace AssetLabels;

/// <summary>Downloads and unloads groups of assets by asset label, and checks whether they are cached on the device.</summary>
public static class AssetLabelManager
{
    const string LOG_TAG = "Zelt AssetLabelManager: ";

    public static void IsCachedOnDevice(string key, Action<bool> resultCallback) => resultCallback(IsCached(key));

    public static Task<bool> IsCachedOnDevice(string key) => Task.FromResult(IsCached(key));

    static bool IsCached(string key)
    {
        try
        {
            long size = Bundles.GetDownloadSize(key);
            Log.Info(LOG_TAG + "Operation completed with success");
            return size == 0;
        }
        catch (KeyNotFoundException error)
        {
            LogFailure(error);
            return false;
        }
    }

    /// <summary>
    /// Downloads all assets with the given label that are not on the device yet. The download continues even if the calling scene is
    /// unloaded.
    /// </summary>
    /// <param name="resultCallback">Called when the download has ended, with true if it succeeded.</param>
    /// <param name="progressCallback">Called once per frame with the progress, from 0 to 1.</param>
    public static void Download(string key, Action<bool>? resultCallback, Action<float>? progressCallback = null) =>
        RoutineService.Service.InitializeRoutine(DownloadBundle(key, resultCallback, progressCallback));

    public static Task<bool> Download(string key)
    {
        var completion = new TaskCompletionSource<bool>();
        Download(key, completion.SetResult);
        return completion.Task;
    }

    static IEnumerator<Wait> DownloadBundle(string key, Action<bool>? resultCallback, Action<float>? progressCallback)
    {
        var download = Bundles.Download(key);
        Log.Info(LOG_TAG + "Starting to download assets");
        while (!download.IsDone)
        {
            progressCallback?.Invoke(download.Progress);
            yield return Wait.NextFrame;
        }
        if (download.HasSucceeded) Log.Info(LOG_TAG + "Operation completed with success");
        else LogFailure(download.Error);
        resultCallback?.Invoke(download.HasSucceeded);
    }

    static void LogFailure(Exception? error) => Log.Error($"{LOG_TAG}Operation failed\nException: {error}");

    /// <summary>Unloads all assets with the given label from memory. The downloaded files stay on the device.</summary>
    public static void Release(string key) => Bundles.Release(key);

    /// <summary>Registers completion and failure callbacks for an asset load.</summary>
    public static void RegisterAsyncCallback<T>(AssetLoad<T> operation, Action<T>? onComplete, Action<Exception>? onFail = null)
        where T : class =>
        RoutineService.Service.InitializeRoutine(NotifyWhenLoaded(operation, onComplete, onFail));

    static IEnumerator<Wait> NotifyWhenLoaded<T>(AssetLoad<T> load, Action<T>? onComplete, Action<Exception>? onFail) where T : class
    {
        if (!load.IsDone) yield return Wait.For(load);
        if (load.Asset is { } asset) onComplete?.Invoke(asset);
        else if (load.Error is { } error) onFail?.Invoke(error);
    }
}
