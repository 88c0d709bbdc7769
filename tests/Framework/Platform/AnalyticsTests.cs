using System.Text.Json;
using Mobbi.Analytics;
using Quillmark.Analytics;
using Vantaro.Games;
using Vantaro.Games.Performance.Telemetry;

namespace Toybox.Framework.Tests;

public sealed class AnalyticsTests
{
    static string EventFile => Path.Combine(Files.DataFolder, "telemetry.jsonl");

    readonly AnalyticsService analytics = new VantaroAnalyticsService();

    public AnalyticsTests()
    {
        World.Start();
        File.Delete(EventFile);
    }

    static string[] SentEvents => [.. File.ReadLines(EventFile).Select(static line =>
    {
        using var entry = JsonDocument.Parse(line);
        return $"{entry.RootElement.GetProperty("name")} {entry.RootElement.GetProperty("data")}";
    })];

    [Fact]
    public void Events_are_stored_in_a_file_of_the_app()
    {
        analytics.Send(AnalyticsEventId.main_menu_banner_scroll);
        analytics.Send(AnalyticsEventId.main_menu_banner_tap, "playpack_id", "\"Farm\"\n");
        analytics.LogScreenView("screen_main_menu", "MainMenu");
        var item = new AnalyticsEvent("order");
        foreach (var (key, value) in new[] { ("b", "1"), ("a", "2"), ("b", "3") }) item.Add(key, value);
        analytics.Send(item);

        Assert.Equal(
            [
                "main_menu_banner_scroll {}",
                """main_menu_banner_tap {"playpack_id":"\"Farm\"\n"}""",
                """ScreenView {"className":"MainMenu"}""",
                """order {"b":"3","a":"2"}""",
            ], SentEvents);
    }

    [Theory]
    [InlineData(-1, "<5_seconds")]
    [InlineData(5, "<5_seconds")]
    [InlineData(5.01, "5-30_seconds")]
    [InlineData(30, "5-30_seconds")]
    [InlineData(60, "30-60_seconds")]
    [InlineData(120, "1-2_minutes")]
    [InlineData(300, "2-5_minutes")]
    [InlineData(600, "5-10_minutes")]
    [InlineData(600.5, ">10_minutes")]
    [InlineData(double.NaN, ">10_minutes")]
    public void Play_time_is_reported_as_a_range(double seconds, string range)
    {
        analytics.ActivityExited("Farm", seconds);
        Assert.Equal([$$"""pack_exited {"activity_name":"Farm","timespent":"{{range}}"}"""], SentEvents);
    }

    [Fact]
    public void Full_file_is_renamed_and_a_new_one_is_started()
    {
        File.WriteAllText(EventFile, new string('\n', 1 << 20));
        analytics.ActivityEntered("Farm");
        Assert.Single(SentEvents);
        Assert.Equal(1 << 20, new FileInfo(EventFile + ".old").Length);
    }

    [Fact]
    public void Events_go_to_the_platform_instead_of_the_file_if_there_is_one()
    {
        var platform = new FakePlatform();
        VantaroGamesSdk.Instance = platform;
        analytics.Send(AnalyticsEventId.pack_entered);
        Assert.Equal("pack_entered {}", Assert.Single(platform.Events));
        Assert.False(File.Exists(EventFile));
    }

    sealed class FakePlatform : IVantaroGamesSdk, ITelemetryApi
    {
        public List<string> Events { get; } = [];
        public IAccessApi? AccessApi => null;
        public IProfilesApi ProfilesApi => throw new NotSupportedException();
        public ITelemetryApi TelemetryApi => this;
        public void LogEvent(InGameEvent gameEvent) => Events.Add($"{gameEvent.name} {gameEvent.ToJson()}");
    }
}
