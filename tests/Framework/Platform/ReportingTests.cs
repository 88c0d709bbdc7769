using Mobbi;
using Mobbi.Analytics;
using Quillmark.Analytics;
using Quillmark.Core;

namespace Toybox.Framework.Tests;

public sealed class ReportingTests
{
    const string FeedingTimeKey = "reporting.Farm/feeding";

    readonly AnalyticsRecorder analytics = new();

    public ReportingTests()
    {
        World.Start();
        ServiceContainer.AddService<AnalyticsService>(analytics);
        Assets.Register("Texts/English", () => """{ "Farm/activity_title": "Big Farm" }""");
        Assets.Register("Texts/German", () => """{ "Farm/feeding": "Tiere füttern" }""");
    }

    [Fact]
    public void Play_time_is_added_up_until_the_collector_is_destroyed()
    {
        var collector = AddCollector();
        collector.StartTiming();
        World.Simulate(40);
        collector.StopTiming();

        World.Simulate(60);
        Assert.Equal(40, Preferences.GetFloat(FeedingTimeKey), .1f);

        collector.StartTiming();
        World.Simulate(21);
        collector.Object.DestroyNow();
        Assert.Equal(40 + 21, Preferences.GetFloat(FeedingTimeKey), .1f);
    }

    [Fact]
    public void Second_start_does_not_restart_the_measurement()
    {
        var collector = AddCollector();
        collector.StartTiming();
        World.Simulate(20);
        collector.StartTiming();
        World.Simulate(20);
        collector.StopTiming();
        Assert.Equal(20 + 20, Preferences.GetFloat(FeedingTimeKey), .1f);
    }

    [Fact]
    public void Measurement_that_was_never_started_stores_nothing()
    {
        AddCollector().StopTiming();
        Assert.False(Preferences.Has(FeedingTimeKey));
    }

    [Fact]
    public void Each_start_is_reported_with_the_english_titles()
    {
        Languages.CurrentName = "German";
        var collector = AddCollector();
        collector.StartTiming();
        collector.StartTiming();
        Assert.Equal(Enumerable.Repeat("pack_scene_view scene_Big_Farm_UNDEFINED", 2), analytics.Views);
    }

    [Fact]
    public void Report_contains_the_play_time_in_started_minutes()
    {
        var farm = CalculateReport().activities[0];

        Assert.Equal([2, 1, 0], farm.sectionData.Select(static section => section.time));
        Assert.Equal(3, farm.totalTime);
    }

    [Fact]
    public void Play_time_of_an_activity_is_compared_with_its_longest_section() =>
        Assert.Equal(2, CalculateReport().activities[0].normalizedTime);

    [Fact]
    public void Activity_without_sections_has_no_play_time()
    {
        var emptyActivity = CalculateReport().activities[1];

        Assert.Equal(0, emptyActivity.totalTime);
        Assert.Equal(float.MinValue, emptyActivity.normalizedTime);
    }

    static ReportingDataCollector AddCollector() => new SceneObject().Add<ReportingDataCollector>(static collector =>
    {
        collector.activityTitleId = "Farm/activity_title";
        collector.activitySectionId = "Farm/feeding";
    });

    // Calculates a report on a farm with three sections, one of which was never visited, and an activity without sections.
    static ReportingData CalculateReport()
    {
        Preferences.Set(FeedingTimeKey, 61f);
        Preferences.Set("reporting.Farm/washing", 60f);
        var data = new ReportingData
        {
            activities =
            [
                new() { sectionData = [new() { title = "Farm/feeding" }, new() { title = "Farm/washing" }, new() { title = "Farm/bed" }] },
                new(),
            ],
        };
        data.CalculateData();
        return data;
    }

    sealed class AnalyticsRecorder : AnalyticsService
    {
        public List<string> Views { get; } = [];

        public override void LogScreenView(string screenName, string className) => Views.Add($"{screenName} {className}");

        public override void Send(AnalyticsEvent item) { }
    }
}
