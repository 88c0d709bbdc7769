namespace AssetLabels;

/// <summary>Downloads the assets that belong to an asset label, and reports whether they are already cached on the device.</summary>
public static class AssetLabelManager
{
    const string LOG_TAG = "Zelt AssetLabelManager: ";

    public static void IsCachedOnDevice(string key, Action<bool> resultCallback) => resultCallback(IsCached(key));

    public static Task<bool> IsCachedOnDevice(string key) => Task.FromResult(IsCached(key));

    /// <summary>Downloads the missing content of an asset label. The download continues even if the calling scene is unloaded.</summary>
    /// <param name="resultCallback">Called at the end of the download. The argument is whether the download has succeeded.</param>
    /// <param name="progressCallback">Called once per frame with the progress, from 0 to 1.</param>
    public static void Download(string key, Action<bool>? resultCallback, Action<float>? progressCallback = null) =>
        RoutineService.Service.InitializeRoutine(DownloadBundle(key, resultCallback, progressCallback));

    public static Task<bool> Download(string key)
    {
        var done = new TaskCompletionSource<bool>();
        Download(key, done.SetResult);
        return done.Task;
    }

    /// <summary>Unloads all assets of an asset label from memory. The downloaded files stay on the device.</summary>
    public static void Release(string key) => Bundles.Release(key);

    /// <summary>Registers callbacks for the end of an asset load.</summary>
    public static void RegisterAsyncCallback<T>(AssetLoad<T> operation, Action<T>? onComplete, Action<Exception>? onFail = null)
        where T : class =>
        RoutineService.Service.InitializeRoutine(Follow(operation, onComplete, onFail));

    static IEnumerator<Wait> Follow<T>(AssetLoad<T> operation, Action<T>? onComplete, Action<Exception>? onFail) where T : class
    {
        if (!operation.IsDone) yield return Wait.For(operation);
        if (operation.Asset is { } asset) onComplete?.Invoke(asset);
        else if (operation.Error is { } error) onFail?.Invoke(error);
    }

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
            Fail(error);
            return false;
        }
    }

    static IEnumerator<Wait> DownloadBundle(string key, Action<bool>? resultCallback, Action<float>? progressCallback)
    {
        var fetch = Bundles.Download(key);
        Log.Info(LOG_TAG + "Starting to download assets");
        while (!fetch.IsDone)
        {
            progressCallback?.Invoke(fetch.Progress);
            yield return Wait.NextFrame;
        }
        if (fetch.HasSucceeded) Log.Info(LOG_TAG + "Operation completed with success");
        else Fail(fetch.Error);
        resultCallback?.Invoke(fetch.HasSucceeded);
    }

    static void Fail(Exception? error) => Log.Error($"{LOG_TAG}Operation failed\nException: {error}");
}
