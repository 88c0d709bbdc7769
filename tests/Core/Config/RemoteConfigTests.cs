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
    readonly List<string> lines = [];
    string document = "";
    string tag = "\"1\"";
    int failures;

    public RemoteConfigTests()
    {
        server = new(async (request, response) =>
        {
            lock (requests) requests.Add($"{request.HttpMethod} {request.RawUrl}");
            if (failures-- > 0)
            {
                response.StatusCode = 503;
                return;
            }
            response.Headers["ETag"] = tag;
            if (request.HttpMethod == "GET") await response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes(document));
        });
        Preferences.Delete(TagKey);
        File.Delete(CopyPath);
        Log.LineWritten += AddLine;
    }

    static string CopyPath => Path.Combine(Files.DataFolder, "app.remoteconfig.xml");

    public void Dispose()
    {
        World.End();
        Log.LineWritten -= AddLine;
        server.Dispose();
    }

    void AddLine(Log.Line line)
    {
        lock (lines) lines.Add(line.Text);
    }

    /// <summary>As after each start of the app.</summary>
    IRemoteConfig Start(string environment = "production")
    {
        World.Start();
        Connectivity.Override = ConnectionType.Local;
        string url = $"<Meta Key='App.RemoteConfigAddress' Value='{server.Url}'/>";
        Assets.Register("Data/Config/AppConfig", () => $"<Configuration>{url}</Configuration>");
        ServiceContainer.AddService<IConfigurationService>(ConfigurationService.Instance);
        lock (requests) requests.Clear();
        return RemoteConfigFactory.Create(environment);
    }

    static void WaitUntil(Func<bool> condition)
    {
        for (var end = DateTime.UtcNow.AddSeconds(LocalServer.TimeoutSeconds); !condition(); Thread.Sleep(1))
        {
            World.Step();
            Assert.True(DateTime.UtcNow < end, "It takes too long.");
        }
    }

    // The document is written on another thread, which must not outlast its test.
    void WaitUntilStored() => WaitUntil(() => Preferences.GetString(TagKey) == tag);

    // Once its routines have ended, nothing more comes of the answers.
    static void WaitUntilDone() => WaitUntil(() => Coroutine.Count == 0);

    static string CreateDocument(params (string Name, string Value)[] values)
    {
        var vars = values.Select(value => $"<ConfigVar Name='{value.Name}' Value='{value.Value}'/>");
        return $"<AppRemoteConfig><ConfigVars>{string.Concat(vars)}</ConfigVars></AppRemoteConfig>";
    }

    [Fact]
    public void Values_are_fetched_when_they_have_changed_and_read_from_disk_else()
    {
        document = CreateDocument(("a", "1"));
        var config = Start("a/b");
        int told = 0;
        config.RemoteConfigUpdatedEvent += _ => told++;
        Assert.Equal("Remote config not ready.", config.ToString());
        WaitUntilStored();
        const string path = "/quillmark.toybox.a%2Fb.remoteconfig/app.remoteconfig.xml";
        Assert.Equal([$"HEAD {path}", $"GET {path}"], requests);
        Assert.Equal(1, told);
        Assert.Equal(document, File.ReadAllText(CopyPath));
        Assert.Equal(tag, Preferences.GetString(TagKey));
        config.RemoteConfigUpdatedEvent += _ => told++;
        Assert.Equal(2, told);

        config = Start();
        WaitUntilDone();
        Assert.True(config.TryGetValue("a", out int _));
        Assert.Single(requests);

        document = CreateDocument(("a", "2"));
        tag = "\"2\"";
        config = Start();
        WaitUntilStored();
        Assert.True(config.TryGetValue("a", out int value) && value == 2);
    }

    [Fact]
    public void A_server_that_fails_is_asked_again_once_there_is_a_network()
    {
        document = CreateDocument(("a", "1"));
        failures = 1;
        var config = Start();
        Connectivity.Override = ConnectionType.None;
        WaitUntil(() => lines.Exists(line => line.Contains("trying again in 60 seconds")));
        World.Simulate(100);
        Connectivity.Override = ConnectionType.Mobile;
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
    public void A_damaged_document_changes_nothing(string damaged)
    {
        string good = CreateDocument(("a", "1"));
        File.WriteAllText(CopyPath, good);
        document = damaged;
        var config = Start();
        WaitUntilDone();
        Assert.Equal(2, requests.Count);
        Assert.True(config.TryGetValue("a", out int value) && value == 1);
        Assert.Equal(good, File.ReadAllText(CopyPath));
        Assert.False(Preferences.Has(TagKey));
    }

    [Fact]
    public void The_tag_is_kept_only_with_its_document()
    {
        document = CreateDocument(("a", "1"));
        Directory.CreateDirectory(CopyPath);
        try
        {
            var config = Start();
            WaitUntil(() => config.TryGetValue("a", out int _));
            WaitUntil(() => lines.Exists(line => line.Contains("IOException") || line.Contains("UnauthorizedAccess")));
            World.Simulate(1);
            Assert.False(Preferences.Has(TagKey));
        }
        finally { Directory.Delete(CopyPath); }
    }

    [Fact]
    public void Each_value_has_the_type_that_its_text_reads_as()
    {
        File.WriteAllText(CopyPath,
            CreateDocument(("day", "12:30;24:05:17"), ("yes", " True"), ("whole", "-1"), ("part", "1.0"), ("text", "5.1.0"),
            ("huge", "1e99"), ("", "1"), ("none", "")));
        var config = Start();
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

        new ConsolePrefab().Instantiate();
        int told = 0;
        config.RemoteConfigUpdatedEvent += _ => told++;
        ConsoleView.ExecuteCommand("remote_cfg_add", ["part"]);
        ConsoleView.ExecuteCommand("remote_cfg_add", ["part", "3"]);
        Assert.Equal("[Console] Temporarily replacing existing key \"part\" with value \"3\" of type \"Int32\"", lines[^1]);
        Assert.True(config.TryGetValue("part", out int part) && (part, told) == (3, 2));
    }

    [Fact]
    public void Who_works_on_the_values_sees_each_change_of_the_file()
    {
        File.WriteAllText(CopyPath, S3RemoteConfigEditor.Sample);
        File.SetLastWriteTimeUtc(CopyPath, new DateTime(2020, 1, 1));
        World.Start();
        IRemoteConfig config = new SceneObject("Values").Add<S3RemoteConfigEditor>();
        WaitUntil(() => config.TryGetValue("Common.killswitch.Application.Enabled", out bool isEnabled) && isEnabled);
        Files.WriteAtomic(CopyPath, Encoding.UTF8.GetBytes(CreateDocument(("SampleVar", "2"))));
        WaitUntil(() => config.TryGetValue("SampleVar", out int _));
    }
}
