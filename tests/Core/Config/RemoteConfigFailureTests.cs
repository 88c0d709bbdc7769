using Quillmark.Device;

namespace Toybox.Core.Tests;

public sealed class RemoteConfigFailureTests : IDisposable
{
    readonly TestConfigServer server = new();
    readonly LogRecorder log = new();

    public void Dispose() => server.Dispose();

    [Fact]
    public void Failed_request_is_repeated_when_there_is_a_network()
    {
        const int RetrySeconds = 60;
        server.document = RemoteConfigFile.Create(("a", "1"));
        server.remainingFailures = 1;
        var config = server.RestartApp();
        Connectivity.SimulatedConnection = ConnectionType.None;
        RealTime.WaitUntil(() => log.Lines.Exists(line => line.Contains($"trying again in {RetrySeconds} seconds")));

        World.Simulate(RetrySeconds + 40);
        Connectivity.SimulatedConnection = ConnectionType.Mobile;
        World.Simulate(RetrySeconds - 1);
        Assert.Single(server.requests);

        World.Simulate(2);
        server.WaitUntilStored();
        Assert.True(config.TryGetValue("a", out int _));
    }

    [Theory]
    [InlineData("<AppRemoteConfig><ConfigVar")]
    [InlineData("<A><ConfigVar Name='a' Value='2'/><ConfigVar Name='a' Value='3'/></A>")]
    [InlineData("<!DOCTYPE A [<!ENTITY e SYSTEM 'file:///etc/hostname'>]><A><ConfigVar Name='a' Value='2'/></A>")]
    [InlineData("")]
    public void Damaged_configuration_is_ignored(string damaged)
    {
        string copy = RemoteConfigFile.Create(("a", "1"));
        File.WriteAllText(RemoteConfigFile.Path, copy);
        server.document = damaged;
        var config = server.RestartApp();
        TestConfigServer.WaitUntilHandled();

        Assert.Equal(2, server.requests.Count);
        Assert.True(config.TryGetValue("a", out int value));
        Assert.Equal(1, value);
        Assert.Equal(copy, File.ReadAllText(RemoteConfigFile.Path));
        Assert.False(Preferences.Has(TestConfigServer.TagKey));
    }

    [Fact]
    public void Entity_tag_is_saved_only_with_its_configuration()
    {
        server.document = RemoteConfigFile.Create(("a", "1"));
        Directory.CreateDirectory(RemoteConfigFile.Path);
        try
        {
            var config = server.RestartApp();
            RealTime.WaitUntil(() => config.TryGetValue("a", out int _));
            RealTime.WaitUntil(() => log.Lines.Exists(line => line.Contains("IOException") || line.Contains("UnauthorizedAccess")));
            World.Simulate(1);
            Assert.False(Preferences.Has(TestConfigServer.TagKey));
        }
        finally { Directory.Delete(RemoteConfigFile.Path); }
    }
}
