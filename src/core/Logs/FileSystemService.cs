using System.Net.Http.Headers;
using Quillmark.Configuration.Remote;
using Quillmark.Core;
using Quillmark.Device;
using R3;

namespace Quillmark.Logs;

/// <summary>
/// Uploads the log file to customer support. Check <see cref="IFileSystemService.IsEnabled"/> first, which the remote configuration sets.
/// </summary>
public class FileSystemService : Singleton<FileSystemService>, IFileSystemService
{
    // Message of the error that an upload reports if there is no connection or the server does not respond.
    const string ConnectionErrorMessage = "Internet Error";

    const string _sKey_FileSystemLogEnabled = "Common.Support.FileSystemLog.Enabled";

    const long MaxLogBytes = 2 << 20;

    // Maximum time for which the upload of the log waits for the remote configuration, in seconds.
    const float TimeoutSeconds = 10;

    string identifier = "";
    bool mEnabled;
    bool remoteConfigReady;
    IRemoteConfig? remoteConfig;

    public virtual string Uuid
    {
        get
        {
            if (identifier.Length == 0) identifier = SupportIdentifierService.GetUUID();
            return identifier;
        }
    }

    // An explicit implementation, since Component.IsEnabled has another meaning.
    bool IFileSystemService.IsEnabled { get => mEnabled; set => mEnabled = value; }

    public virtual bool IsSandbox { get; set; }

    public virtual string baseUri { get; set; } = "";

    /// <summary>URL scheme for log uploads. Tests use "http", which needs no certificate.</summary>
    internal string Scheme { get; set; } = "https";

    bool HasUuid => Uuid is not ("" or "unknown");

    // The server expects the last part directly after the identifier and "&", without a question mark.
    string UploadUrl
    {
        get
        {
            string environment = IsSandbox ? "Sandbox" : "PROD";
            return $"{Scheme}://{baseUri}/filesys/{Uri.EscapeDataString(Uuid)}&{environment}";
        }
    }

    public virtual Observable<bool> UploadBugReport() => Observable.Create<bool>(receiver =>
    {
        RunCoroutine(Upload(receiver));
        return Disposable.Empty;
    });

    protected override void OnStarted()
    {
        remoteConfig = ServiceContainer.GetService<IRemoteConfig>();
        if (remoteConfig is not null) remoteConfig.RemoteConfigUpdatedEvent += HandleRemoteConfig;
        SetUp();
    }

    protected override void OnDestroyed()
    {
        if (remoteConfig is not null) remoteConfig.RemoteConfigUpdatedEvent -= HandleRemoteConfig;
        base.OnDestroyed();
    }

    void HandleRemoteConfig(IRemoteConfig config)
    {
        remoteConfig = config;
        remoteConfigReady = true;
        SetUp();
    }

    void SetUp()
    {
        if (!remoteConfigReady)
        {
            Log.Warning("Unable to read FileSystemService config. Invalid Remote service.");
            return;
        }
        mEnabled = !remoteConfig!.TryGetValue(_sKey_FileSystemLogEnabled, out bool isEnabled) || isEnabled;
        if (mEnabled && HasUuid) Log.Info($"FileSystemService::OnInitialize - initializing with UUID: {Uuid}.");
    }

    IEnumerator<Wait> Upload(Observer<bool> receiver)
    {
        if (FindUploadProblem() is { } problem)
        {
            Fail(receiver, problem);
            yield break;
        }
        double startTime = Time.UnscaledNow;
        yield return Wait.Until(() => remoteConfigReady || Time.UnscaledNow - startTime > TimeoutSeconds);
        if (!remoteConfigReady)
        {
            Fail(receiver, ConnectionErrorMessage);
            yield break;
        }
        string filename = $"file-{AppInfo.Identifier}{Archiver.Archiver.Extension}";
        if (LogArchive.Create($"{Files.DataFolder}/{filename}") is not { } archive)
        {
            Fail(receiver, "File Error");
            yield break;
        }
        RunCoroutine(Send(archive, filename, receiver));
    }

    IEnumerator<Wait> Send(byte[] archive, string filename, Observer<bool> receiver)
    {
        string url = UploadUrl;
        Log.Info($"FileSystemService::PrepareFile sending verify data to {url}");
        var request = Web.Post(url, CreateForm(archive, filename));
        yield return Wait.For(request);
        if (!request.HasSucceeded)
        {
            Log.Error($"FileSystemService::PrepareFile Network Error - {request.Error}");
            Fail(receiver, ConnectionErrorMessage);
            yield break;
        }
        Log.Info("FileSystemService::PrepareFile - Uploaded log file Successfully");
        receiver.OnNext(true);
        receiver.OnCompleted();
    }

    /// <summary>Returns why the log cannot be uploaded, or null if it can.</summary>
    string? FindUploadProblem()
    {
        if (!Connectivity.IsConnected) return ConnectionErrorMessage;
        if (baseUri == "") return "Invalid URL";
        if (!HasUuid) return "Invalid UUID";
        return MeasureLog() > MaxLogBytes ? "File Size too big" : null;
    }

    // Returns the size of the log file in bytes, and writes it to the log.
    static long MeasureLog()
    {
        var log = new FileInfo(FileSystemLog.Path);
        long size = log.Exists ? log.Length : 0;
        Log.Info($"FileSystemService::PrepareFile - GetFile from location {log.FullName} and Size {FormatSize(size)}");
        return size;
    }

    static MultipartFormDataContent CreateForm(byte[] archive, string filename)
    {
        var file = new ByteArrayContent(archive) { Headers = { ContentType = new MediaTypeHeaderValue("application/zip") } };
        return new() { { file, "file", filename } };
    }

    static void Fail(Observer<bool> receiver, string message) => receiver.OnCompleted(Result.Failure(new IOException(message)));

    /// <summary>Formats a file size in the largest suitable unit, such as "12KB".</summary>
    internal static string FormatSize(long bytes) => bytes switch
    {
        < 1 << 10 => $"{bytes}B",
        < 1 << 20 => $"{bytes >> 10}KB",
        _ => $"{bytes >> 20}MB",
    };
}
