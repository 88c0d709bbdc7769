using System.Diagnostics.CodeAnalysis;
using Quillmark.Configuration.Local;
using Quillmark.Core;
using Quillmark.Device;
using Quillmark.UI;
using Quillmark.Utils;

namespace Quillmark.Configuration.Remote;

/// <summary>Fetches the values from a web server when they have changed there, and keeps a copy for the next start.</summary>
public class S3RemoteConfig : Component, IRemoteConfig
{
    // Seconds.
    const int downloadTimeout = 60;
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

    protected static string remoteConfigPath => Path.Combine(Files.Folder, remoteConfigFileName);

    /// <summary>Values have been read at least once.</summary>
    protected bool IsReady { get; private set; }

    public virtual bool TryGetValue<T>(string key, [MaybeNullWhen(false)] out T value)
    {
        bool isThere = configVars.TryGetValue(key, out object? found) && found is T;
        value = isThere ? (T)found! : default;
        return isThere;
    }

    public override string ToString() => configVars.Count > 0
        ? string.Join('\n', configVars.Select(entry => $"[{entry.Key}: {entry.Value} ({entry.Value.GetType().Name})]"))
        : IsReady ? "Empty remote config." : "Remote config not ready.";

    protected override void OnCreated()
    {
        Object.KeepAcrossScenes();
        if (ServiceContainer.GetService<IConfigurationService>()?.TryGetValue(baseAddressKey, out string? start) == true && start != "")
            remoteConfigUrl = $"{start}{AppInfo.Identifier}.{Uri.EscapeDataString(Environment)}.remoteconfig/{remoteConfigFileName}";
        ConsoleView.RegisterCommand("remote_cfg_info", _ => PrintInfo());
        ConsoleView.RegisterCommand("remote_cfg_add", AddTemporaryValue);
        Log.Info($"Remote Config URL: {remoteConfigUrl}");
        Run(Update());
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
        isOnDisk = text != "" && Parse(text);
        if (text != "" && !isOnDisk) Log.Error("[RemoteConfig] Local remoteconfig.xml is invalid!");
    }

    IEnumerator<Wait> Update()
    {
        yield return Wait.For(Run(ReadFromDisk()));
        if (remoteConfigUrl == "") yield break;
        WebRequest? answer = null;
        yield return Wait.For(Run(RequestWithRetry(() => Web.Head(remoteConfigUrl, timeOut: downloadTimeout), Log.Warning,
            request => answer = request)));
        StoreETag(answer!);
        if (isOnDisk && Preferences.GetString(remoteConfigETagKey) == remoteETag) yield break;

        yield return Wait.For(Run(RequestWithRetry(() => Web.Get(remoteConfigUrl, timeOut: downloadTimeout), Log.Error,
            request => answer = request)));
        StoreETag(answer!);
        if (remoteETag is null || answer!.Text is not { Length: > 0 } text || !Parse(text)) yield break;
        var writing = ThreadWrapper.CreateThread(() => Files.WriteAtomic(remoteConfigPath, answer.Bytes));
        yield return Wait.For(writing);
        if (writing.Error is { } error)
        {
            // Without the new tag the next start fetches it again.
            Log.Exception(error);
            yield break;
        }
        Preferences.Set(remoteConfigETagKey, remoteETag);
        isOnDisk = true;
    }

    /// <summary>Asks until there is an answer.</summary>
    static IEnumerator<Wait> RequestWithRetry(Func<WebRequest> ask, Action<string> report, Action<WebRequest> take)
    {
        var request = ask();
        yield return Wait.For(request);
        while (!request.HasSucceeded)
        {
            report($"[RemoteConfig] Error downloading remote config:{request.Error}, trying again in {downloadRetryWaitTime} seconds");
            yield return Wait.Until(static () => Connectivity.IsReachable);
            yield return downloadRetryTimer;
            request = ask();
            yield return Wait.For(request);
        }
        take(request);
    }

    void StoreETag(WebRequest answer)
    {
        remoteETag = answer.EntityTag;
        if (remoteETag is null) Log.Error($"[RemoteConfig] ETag not found for url: {remoteConfigUrl}");
    }

    bool Parse(string text)
    {
        try
        {
            configVars = RemoteConfigDocument.Read(text);
            IsReady = true;
            updated?.Invoke(this);
            return true;
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return false;
        }
    }

    void PrintInfo() => ConsoleView.Echo(
        $"{new string('∨', 22)}\nremote config url: {remoteConfigUrl}\nremote config local path: {remoteConfigPath}\n"
        + $"remote config vars:\n{this}\n{new string('∧', 22)}", Log.Level.Info);

    void AddTemporaryValue(string[] words)
    {
        if (words is not [var key, var text])
        {
            ConsoleView.Echo("Expecting arguments in the form \"<key> <value>\".", Log.Level.Error);
            return;
        }
        object value = RemoteConfigDocument.ParseValue(text);
        string what = configVars.ContainsKey(key) ? "Temporarily replacing existing key" : "Temporarily added new key";
        configVars[key] = value;
        ConsoleView.Echo($"{what} \"{key}\" with value \"{value}\" of type \"{value.GetType().Name}\"", Log.Level.Info);
        updated?.Invoke(this);
    }
}
