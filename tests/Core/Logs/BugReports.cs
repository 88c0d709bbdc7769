using Quillmark.Configuration.Remote;
using Quillmark.Core;
using Quillmark.Device;
using Quillmark.Logs;
using R3;

namespace Toybox.Core.Tests;

/// <summary>Test fixture for the service that sends bug reports, with a simulated network connection.</summary>
sealed class BugReports
{
    public BugReports()
    {
        World.Start();
        Connectivity.SimulatedConnection = ConnectionType.Local;
        FileSystemLog.Instance.Initialize();
        Service = FileSystemService.Instance;
        Service.Scheme = "http";
    }

    public FileSystemService Service { get; }

    /// <summary>Registers a remote configuration and notifies its listeners.</summary>
    /// <param name="isLogEnabled">Value of the setting that enables bug reports. Null if the setting is missing.</param>
    public static void SetRemoteConfig(bool? isLogEnabled = null)
    {
        var config = new FakeRemoteConfig();
        if (isLogEnabled is { } flag) config.Values["Common.Support.FileSystemLog.Enabled"] = flag;
        ServiceContainer.AddService<IRemoteConfig>(config);
        World.Step();
        config.RaiseUpdated();
    }

    /// <summary>
    /// Uploads a bug report. Returns the values emitted by the upload's observable, followed by "done" or the error message.
    /// </summary>
    public string Upload()
    {
        var results = new List<string>();
        Service.UploadBugReport().Subscribe(
            isSent => results.Add($"{isSent}"),
            end => results.Add(end.IsSuccess ? "done" : end.Exception.Message));
        RealTime.WaitUntil(() => results.Count > 0);
        return string.Join(", ", results);
    }
}
