namespace Toybox.Core.Tests;

public sealed class RemoteConfigDownloadTests : IDisposable
{
    readonly TestConfigServer server = new();

    public void Dispose() => server.Dispose();

    [Fact]
    public void Configuration_is_downloaded_and_saved()
    {
        const string Path = "/quillmark.toybox.a%2Fb.remoteconfig/app.remoteconfig.xml";
        server.document = RemoteConfigFile.Create(("a", "1"));
        var config = server.RestartApp(environment: "a/b");
        Assert.Equal("Remote config not ready.", config.ToString());

        server.WaitUntilStored();

        Assert.Equal([$"HEAD {Path}", $"GET {Path}"], server.requests);
        Assert.Equal(server.document, File.ReadAllText(RemoteConfigFile.Path));
        Assert.Equal(server.entityTag, Preferences.GetString(TestConfigServer.TagKey));
    }

    [Fact]
    public void Late_listener_is_notified_immediately()
    {
        server.document = RemoteConfigFile.Create(("a", "1"));
        var config = server.RestartApp();
        int updates = 0;
        config.RemoteConfigUpdatedEvent += _ => updates++;
        server.WaitUntilStored();
        Assert.Equal(1, updates);

        config.RemoteConfigUpdatedEvent += _ => updates++;
        Assert.Equal(2, updates);
    }

    [Fact]
    public void Configuration_is_downloaded_again_only_if_it_has_changed()
    {
        server.document = RemoteConfigFile.Create(("a", "1"));
        server.RestartApp();
        server.WaitUntilStored();

        var unchanged = server.RestartApp();
        TestConfigServer.WaitUntilHandled();
        Assert.True(unchanged.TryGetValue("a", out int _));
        Assert.Single(server.requests);

        server.document = RemoteConfigFile.Create(("a", "2"));
        server.entityTag = "\"2\"";
        var changed = server.RestartApp();
        server.WaitUntilStored();
        Assert.True(changed.TryGetValue("a", out int value));
        Assert.Equal(2, value);
    }
}
