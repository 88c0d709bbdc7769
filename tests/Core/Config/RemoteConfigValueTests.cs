using Quillmark.UI;

namespace Toybox.Core.Tests;

public sealed class RemoteConfigValueTests : IDisposable
{
    readonly TestConfigServer server = new();
    readonly LogRecorder log = new();

    public void Dispose() => server.Dispose();

    [Fact]
    public void Type_of_a_value_is_determined_by_its_text()
    {
        File.WriteAllText(RemoteConfigFile.Path, RemoteConfigFile.Create(
            ("day", "12:30;24:05:17"),
            ("yes", " True"),
            ("whole", "-1"),
            ("part", "1.0"),
            ("text", "5.1.0"),
            ("huge", "1e99"),
            ("", "1"),
            ("none", "")));

        var config = server.RestartApp();
        RealTime.WaitUntil(() => config.TryGetValue("none", out string? none) && none == "");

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
        File.WriteAllText(RemoteConfigFile.Path, RemoteConfigFile.Create(("part", "1.0")));
        var config = server.RestartApp();
        RealTime.WaitUntil(() => config.TryGetValue("part", out float _));
        new ConsolePrefab().Instantiate();
        int updates = 0;
        config.RemoteConfigUpdatedEvent += _ => updates++;

        ConsoleView.ExecuteCommand("remote_cfg_add", ["part"]);
        ConsoleView.ExecuteCommand("remote_cfg_add", ["part", "3"]);

        Assert.Equal("[Console] Temporarily replacing existing key \"part\" with value \"3\" of type \"Int32\"", log.Lines[^1]);
        Assert.True(config.TryGetValue("part", out int part));
        Assert.Equal(3, part);
        Assert.Equal(2, updates);
    }
}
