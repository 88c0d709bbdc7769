using Mobbi;
using Mobbi.Analytics;
using Quillmark.Analytics;
using Quillmark.Core;

namespace Toybox.Framework.Tests;

public sealed class ReportingTests
{
    readonly AnalyticsRecorder analytics = new();

    public ReportingTests()
    {
        World.Start();
        ServiceContainer.AddService<AnalyticsService>(analytics);
        Assets.Register("Texts/English", () => """{ "Farm/activity_title": "Big Farm" }""");
        Assets.Register("Texts/German", () => """{ "Farm/feeding": "Tiere füttern" }""");
    }

    sealed class AnalyticsRecorder : AnalyticsService
    {
        public List<string> Views { get; } = [];
        public override void LogScreenView(string screenName, string className) => Views.Add($"{screenName} {className}");
        public override void Send(AnalyticsEvent item) { }
    }

    [Fact]
    public void Play_time_is_added_up_until_the_collector_is_destroyed()
    {
        Languages.CurrentName = "German";
        var collector = new SceneObject().Add<ReportingDataCollector>(collector =>
        {
            collector.activityTitleId = "Farm/activity_title";
            collector.activitySectionId = "Farm/feeding";
        });

        collector.StopTiming();
        Assert.False(Preferences.Has("reporting.Farm/feeding"));

        collector.StartTiming();
        World.Simulate(20);
        collector.StartTiming();
        World.Simulate(20);
        collector.StopTiming();
        World.Simulate(60);
        collector.StartTiming();
        World.Simulate(21);
        collector.Object.DestroyNow();
        Assert.Equal(61, Preferences.GetFloat("reporting.Farm/feeding"), .1f);
        Assert.Equal(3, analytics.Views.Count);
        Assert.Equal("pack_scene_view scene_Big_Farm_UNDEFINED", analytics.Views[0]);
    }

    [Fact]
    public void Report_contains_the_play_time_in_started_minutes()
    {
        Preferences.Set("reporting.Farm/feeding", 61f);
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

        var farm = data.activities[0];
        Assert.Equal([2, 1, 0], farm.sectionData.Select(section => section.time));
        Assert.Equal(3, farm.totalTime);
        Assert.Equal(2, farm.normalizedTime);
        Assert.Equal(0, data.activities[1].totalTime);
        Assert.Equal(float.MinValue, data.activities[1].normalizedTime);
    }
}
