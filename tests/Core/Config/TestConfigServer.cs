using System.Text;
using Quillmark.Configuration.Local;
using Quillmark.Configuration.Remote;
using Quillmark.Core;
using Quillmark.Device;

namespace Toybox.Core.Tests;

/// <summary>Test double for the server that provides the remote configuration.</summary>
sealed class TestConfigServer : IDisposable
{
    /// <summary>Preference key under which the entity tag (ETag) of the last downloaded configuration is stored.</summary>
    public const string TagKey = "Quillmark.RemoteConfigETag";

    public readonly List<string> requests = [];
    public string document = "";
    public string entityTag = "\"1\"";

    /// <summary>Number of upcoming requests that the server rejects before it works normally.</summary>
    public int remainingFailures;

    readonly LocalServer server;

    public TestConfigServer() => server = new(async (request, response) =>
    {
        lock (requests) requests.Add($"{request.HttpMethod} {request.RawUrl}");
        if (remainingFailures > 0)
        {
            remainingFailures--;
            response.StatusCode = 503;
            return;
        }
        response.Headers["ETag"] = entityTag;
        if (request.HttpMethod == "GET") await response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes(document));
    });

    public void Dispose()
    {
        World.End();
        server.Dispose();
    }

    /// <summary>Restarts the app with a configuration client that uses this server, and clears the list of requests.</summary>
    public IRemoteConfig RestartApp(string environment = "production")
    {
        World.Start();
        Connectivity.SimulatedConnection = ConnectionType.Local;
        string addressSetting = $"<Meta Key='App.RemoteConfigAddress' Value='{server.Url}'/>";
        Assets.Register("Data/Config/AppConfig", () => $"<Configuration>{addressSetting}</Configuration>");
        ServiceContainer.AddService<IConfigurationService>(ConfigurationService.Instance);
        lock (requests) requests.Clear();
        return RemoteConfigFactory.Create(environment);
    }

    /// <summary>Waits until the downloaded configuration has been saved on another thread.</summary>
    public void WaitUntilStored() => RealTime.WaitUntil(() => Preferences.GetString(TagKey) == entityTag);

    /// <summary>Waits until the app has handled all responses, and no coroutine is running any more.</summary>
    public static void WaitUntilHandled() => RealTime.WaitUntil(static () => Coroutine.Count == 0);
}
