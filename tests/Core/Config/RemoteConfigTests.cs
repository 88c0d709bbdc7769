using System.Text;
using Quillmark.Configuration.Local;
using Quillmark.Configuration.Remote;
using Quillmark.Core;
using Quillmark.Device;
using Quillmark.UI;

namespace Toybox.Core.Tests;

public sealed class RemoteConfigTests : IDisposable
{
    const string TagKey = "Quillmark.RemoteConfigETag";

    readonly LocalServer server;
    readonly List<string> requests = [];
    readonly List<string> logLines = [];
    string document = "";
    string entityTag = "\"1\"";

    // Number of requests that the test server still has to reject.
    int remainingFailures;

    public RemoteConfigTests()
    {
        server = new(async (request, response) =>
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
        Preferences.Delete(TagKey);
        File.Delete(CopyPath);
        Log.LineWritten += AddLine;
    }

    /// <summary>Path of the local copy of the remote configuration.</summary>
    static string CopyPath => Path.Combine(Files.DataFolder, "app.remoteconfig.xml");

    public void Dispose()
    {
        World.End();
        Log.LineWritten -= AddLine;
        server.Dispose();
    }

    void AddLine(Log.Line line)
    {
        lock (logLines) logLines.Add(line.Text);
    }

    /// <summary>Restarts the app with a configuration client for the test server, and clears the list of requests.</summary>
    IRemoteConfig StartAndCreateConfig(string environment = "production")
    {
        World.Start();
        Connectivity.SimulatedConnection = ConnectionType.Local;
        string addressSetting = $"<Meta Key='App.RemoteConfigAddress' Value='{server.Url}'/>";
        Assets.Register("Data/Config/AppConfig", () => $"<Configuration>{addressSetting}</Configuration>");
        ServiceContainer.AddService<IConfigurationService>(ConfigurationService.Instance);
        lock (requests) requests.Clear();
        return RemoteConfigFactory.Create(environment);
    }

    static void WaitUntil(Func<bool> condition)
    {
        var deadline = DateTime.UtcNow.AddSeconds(LocalServer.TimeoutSeconds);
        while (!condition())
        {
            World.Step();
            Assert.True(DateTime.UtcNow < deadline, "The condition has not become true in time.");
            Thread.Sleep(1);
        }
    }

    // Waits until the downloaded configuration has been saved, which happens on another thread.
    void WaitUntilStored() => WaitUntil(() => Preferences.GetString(TagKey) == entityTag);

    // Waits until the remote configuration has handled all responses, so that no coroutine is running any more.
    static void WaitUntilDone() => WaitUntil(() => Coroutine.Count == 0);

    static string CreateDocument(params (string Name, string Value)[] values)
    {
        var elements = values.Select(static value => $"<ConfigVar Name='{value.Name}' Value='{value.Value}'/>");
        return $"<AppRemoteConfig><ConfigVars>{string.Concat(elements)}</ConfigVars></AppRemoteConfig>";
    }

    [Fact]
    public void Configuration_is_downloaded_and_saved()
    {
        const string Path = "/quillmark.toybox.a%2Fb.remoteconfig/app.remoteconfig.xml";
        document = CreateDocument(("a", "1"));
        var config = StartAndCreateConfig(environment: "a/b");
        Assert.Equal("Remote config not ready.", config.ToString());

        WaitUntilStored();

        Assert.Equal([$"HEAD {Path}", $"GET {Path}"], requests);
        Assert.Equal(document, File.ReadAllText(CopyPath));
        Assert.Equal(entityTag, Preferences.GetString(TagKey));
    }

    [Fact]
    public void Late_listener_is_notified_immediately()
    {
        document = CreateDocument(("a", "1"));
        var config = StartAndCreateConfig();
        int updates = 0;
        config.RemoteConfigUpdatedEvent += _ => updates++;
        WaitUntilStored();
        Assert.Equal(1, updates);

        config.RemoteConfigUpdatedEvent += _ => updates++;
        Assert.Equal(2, updates);
    }

    [Fact]
    public void Configuration_is_downloaded_again_only_if_it_has_changed()
    {
        document = CreateDocument(("a", "1"));
        StartAndCreateConfig();
        WaitUntilStored();

        var unchanged = StartAndCreateConfig();
        WaitUntilDone();
        Assert.True(unchanged.TryGetValue("a", out int _));
        Assert.Single(requests);

        document = CreateDocument(("a", "2"));
        entityTag = "\"2\"";
        var changed = StartAndCreateConfig();
        WaitUntilStored();
        Assert.True(changed.TryGetValue("a", out int value));
        Assert.Equal(2, value);
    }

    [Fact]
    public void Failed_request_is_repeated_when_there_is_a_network()
    {
        document = CreateDocument(("a", "1"));
        remainingFailures = 1;
        var config = StartAndCreateConfig();
        Connectivity.SimulatedConnection = ConnectionType.None;
        WaitUntil(() => logLines.Exists(line => line.Contains("trying again in 60 seconds")));

        World.Simulate(100);
        Connectivity.SimulatedConnection = ConnectionType.Mobile;
        World.Simulate(59);
        Assert.Single(requests);

        World.Simulate(2);
        WaitUntilStored();
        Assert.True(config.TryGetValue("a", out int _));
    }

    [Theory]
    [InlineData("<AppRemoteConfig><ConfigVar")]
    [InlineData("<A><ConfigVar Name='a' Value='2'/><ConfigVar Name='a' Value='3'/></A>")]
    [InlineData("<!DOCTYPE A [<!ENTITY e SYSTEM 'file:///etc/hostname'>]><A><ConfigVar Name='a' Value='2'/></A>")]
    [InlineData("")]
    public void Damaged_configuration_is_ignored(string damaged)
    {
        string copy = CreateDocument(("a", "1"));
        File.WriteAllText(CopyPath, copy);
        document = damaged;
        var config = StartAndCreateConfig();
        WaitUntilDone();

        Assert.Equal(2, requests.Count);
        Assert.True(config.TryGetValue("a", out int value));
        Assert.Equal(1, value);
        Assert.Equal(copy, File.ReadAllText(CopyPath));
        Assert.False(Preferences.Has(TagKey));
    }

    [Fact]
    public void Entity_tag_is_saved_only_with_its_configuration()
    {
        document = CreateDocument(("a", "1"));
        Directory.CreateDirectory(CopyPath);
        try
        {
            var config = StartAndCreateConfig();
            WaitUntil(() => config.TryGetValue("a", out int _));
            WaitUntil(() => logLines.Exists(line => line.Contains("IOException") || line.Contains("UnauthorizedAccess")));
            World.Simulate(1);
            Assert.False(Preferences.Has(TagKey));
        }
        finally { Directory.Delete(CopyPath); }
    }

    [Fact]
    public void Type_of_a_value_is_determined_by_its_text()
    {
        File.WriteAllText(CopyPath, CreateDocument(
            ("day", "12:30;24:05:17"),
            ("yes", " True"),
            ("whole", "-1"),
            ("part", "1.0"),
            ("text", "5.1.0"),
            ("huge", "1e99"),
            ("", "1"),
            ("none", "")));

        var config = StartAndCreateConfig();
        WaitUntil(() => config.TryGetValue("none", out string? none) && none == "");

        Assert.Equal("""
            [day: 05/17/2024 12:30:00 (DateTime)]
            [yes: True (Boolean)]
            [whole: -1 (Int32)]
            [part: 1 (Single)]
            [text: 5.1.0 (String)]
            [huge: 1e99 (String)]
            [none:  (String)]
            """, config.ToString());
        Assert.False(config.TryGetValue("part", out int _));
    }

    [Fact]
    public void Console_command_replaces_a_value_temporarily()
    {
        File.WriteAllText(CopyPath, CreateDocument(("part", "1.0")));
        var config = StartAndCreateConfig();
        WaitUntil(() => config.TryGetValue("part", out float _));
        new ConsolePrefab().Instantiate();
        int updates = 0;
        config.RemoteConfigUpdatedEvent += _ => updates++;

        ConsoleView.ExecuteCommand("remote_cfg_add", ["part"]);
        ConsoleView.ExecuteCommand("remote_cfg_add", ["part", "3"]);

        Assert.Equal("[Console] Temporarily replacing existing key \"part\" with value \"3\" of type \"Int32\"", logLines[^1]);
        Assert.True(config.TryGetValue("part", out int part));
        Assert.Equal(3, part);
        Assert.Equal(2, updates);
    }

    [Fact]
    public void Editor_reloads_the_file_after_every_change()
    {
        File.WriteAllText(CopyPath, S3RemoteConfigEditor.SampleXml);
        File.SetLastWriteTimeUtc(CopyPath, new DateTime(2020, 1, 1));

        World.Start();
        IRemoteConfig config = new SceneObject(name: "Values").Add<S3RemoteConfigEditor>();
        WaitUntil(() => config.TryGetValue("Common.killswitch.Application.Enabled", out bool isEnabled) && isEnabled);
        Files.WriteAtomic(CopyPath, Encoding.UTF8.GetBytes(CreateDocument(("SampleVar", "2"))));
        WaitUntil(() => config.TryGetValue("SampleVar", out int _));
    }
}
