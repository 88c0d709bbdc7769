using System.Diagnostics.CodeAnalysis;
using Quillmark.Configuration.Local;
using Quillmark.Core;
using Quillmark.Device;
using Quillmark.Utils;

namespace Quillmark.Configuration.Remote;

/// <summary>
/// Remote configuration client. Downloads the configuration from a web server when it has changed, and caches it on disk.
/// </summary>
public class S3RemoteConfig : Component, IRemoteConfig
{
    // Timeout of a request for the remote configuration, in seconds.
    const int downloadTimeout = 60;

    // Delay before a failed request for the remote configuration is repeated, in seconds.
    const float downloadRetryWaitTime = 60;

    const string remoteConfigFileName = "app.remoteconfig.xml";
    const string remoteConfigETagKey = "Quillmark.RemoteConfigETag";
    const string baseAddressKey = "App.RemoteConfigAddress";

    static readonly Wait downloadRetryTimer = Wait.Seconds(downloadRetryWaitTime);

    bool isOnDisk;
    string? remoteETag;
    string remoteConfigUrl = "";
    Dictionary<string, object> configVars = [];
    Action<IRemoteConfig>? updated;

    public virtual event Action<IRemoteConfig> RemoteConfigUpdatedEvent
    {
        add
        {
            if (IsReady) value(this);
            updated += value;
        }
        remove => updated -= value;
    }

    public virtual string Environment { get; set; } = "production";

    /// <summary>URL of the remote configuration, or an empty string if none is set.</summary>
    internal string Url => remoteConfigUrl;

    protected internal static string remoteConfigPath => Path.Combine(Files.DataFolder, remoteConfigFileName);

    /// <summary>Whether the remote configuration has been loaded at least once.</summary>
    protected bool IsReady { get; private set; }

    public virtual bool TryGetValue<T>(string key, [MaybeNullWhen(false)] out T value)
    {
        if (configVars.TryGetValue(key, out object? found) && found is T typed)
        {
            value = typed;
            return true;
        }
        value = default;
        return false;
    }

    public override string ToString()
    {
        if (configVars.Count == 0) return IsReady ? "Empty remote config." : "Remote config not ready.";
        return string.Join('\n', configVars.Select(entry => $"[{entry.Key}: {entry.Value} ({entry.Value.GetType().Name})]"));
    }

    internal bool HasValue(string key) => configVars.ContainsKey(key);

    /// <summary>Overrides a remote configuration value until the next download, without notifying listeners.</summary>
    internal void SetValue(string key, object value) => configVars[key] = value;

    internal void NotifyListeners() => updated?.Invoke(this);

    protected override void OnCreated()
    {
        Object.KeepAcrossScenes();
        var configuration = ServiceContainer.GetService<IConfigurationService>();
        if (configuration?.TryGetValue(baseAddressKey, out string? baseAddress) == true && baseAddress != "")
            remoteConfigUrl = CreateConfigUrl(baseAddress);
        new RemoteConfigCommands(this).Register();
        Log.Info($"Remote Config URL: {remoteConfigUrl}");
        RunCoroutine(LoadConfig());
    }

    protected IEnumerator<Wait> ReadFromDisk()
    {
        string text = "";
        var reading = ThreadWrapper.CreateThread(() =>
        {
            if (File.Exists(remoteConfigPath)) text = File.ReadAllText(remoteConfigPath);
        });
        yield return Wait.For(reading);
        if (reading.Error is { } error) Log.Exception(error);
        bool hasFile = text != "";
        isOnDisk = hasFile && TryApply(text);
        if (hasFile && !isOnDisk) Log.Error("[RemoteConfig] Local remoteconfig.xml is invalid!");
    }

    string CreateConfigUrl(string? baseAddress) =>
        $"{baseAddress}{AppInfo.Identifier}.{Uri.EscapeDataString(Environment)}.remoteconfig/{remoteConfigFileName}";

    /// <summary>
    /// Coroutine that loads the remote configuration from the disk cache, then downloads it if the server has a newer version.
    /// </summary>
    IEnumerator<Wait> LoadConfig()
    {
        yield return Wait.For(RunCoroutine(ReadFromDisk()));
        if (remoteConfigUrl == "") yield break;

        var head = new PersistentRequest(SendHead, downloadRetryTimer, error => Log.Warning(DescribeFailure(error)));
        yield return Wait.For(RunCoroutine(head.Run()));
        StoreETag(head.Response!);
        bool isCopyCurrent = isOnDisk && Preferences.GetString(remoteConfigETagKey) == remoteETag;
        if (isCopyCurrent) yield break;

        var download = new PersistentRequest(SendGet, downloadRetryTimer, error => Log.Error(DescribeFailure(error)));
        yield return Wait.For(RunCoroutine(download.Run()));
        StoreETag(download.Response!);
        if (remoteETag is not null && TryApplyDownload(download.Response!)) RunCoroutine(SaveToDisk(download.Response!, remoteETag));
    }

    /// <summary>Coroutine that caches the downloaded configuration and its ETag on disk, for the next start of the app.</summary>
    IEnumerator<Wait> SaveToDisk(WebRequest download, string eTag)
    {
        var writing = ThreadWrapper.CreateThread(() => Files.WriteAtomic(remoteConfigPath, download.Bytes));
        yield return Wait.For(writing);
        if (writing.Error is { } error)
        {
            // The old ETag is kept, so that the next start downloads the file again.
            Log.Exception(error);
            yield break;
        }
        Preferences.Set(remoteConfigETagKey, eTag);
        isOnDisk = true;
    }

    WebRequest SendHead() => Web.Head(remoteConfigUrl, timeoutSeconds: downloadTimeout);

    WebRequest SendGet() => Web.Get(remoteConfigUrl, timeoutSeconds: downloadTimeout);

    static string DescribeFailure(string? error) =>
        $"[RemoteConfig] Error downloading remote config:{error}, trying again in {downloadRetryWaitTime} seconds";

    void StoreETag(WebRequest request)
    {
        remoteETag = request.EntityTag;
        if (remoteETag is null) Log.Error($"[RemoteConfig] ETag not found for url: {remoteConfigUrl}");
    }

    // An empty document is ignored.
    bool TryApplyDownload(WebRequest download)
    {
        string text = download.Text;
        return text != "" && TryApply(text);
    }

    // Replaces all values with those of an XML document, and notifies the listeners. Returns false if the document is invalid.
    bool TryApply(string text)
    {
        try
        {
            configVars = RemoteConfigDocument.Read(text);
            IsReady = true;
            NotifyListeners();
            return true;
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return false;
        }
    }
}
