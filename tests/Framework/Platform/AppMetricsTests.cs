using Quillmark.InAppReview;

namespace Toybox.Framework.Tests;

public sealed class AppMetricsTests
{
    readonly AppMetrics metrics;

    public AppMetricsTests()
    {
        World.Start();
        metrics = AppMetrics.Instance;
    }

    [Fact]
    public void Pause_right_after_the_start_does_not_end_the_session()
    {
        World.Simulate(3);
        PauseAndResume();
        Assert.Equal(1, metrics.SessionCount);
        Assert.Equal(0f, Preferences.GetFloat("quillmark.metrics.seconds_in_app"));
    }

    [Fact]
    public void Sessions_and_play_time_are_counted()
    {
        PlayTwoSessions();
        Assert.Equal(2, metrics.SessionCount);
        Assert.Equal(70, metrics.TimeInApp, .1f);
        Assert.Equal(10, metrics.SessionDuration, .1f);
    }

    [Fact]
    public void Play_time_since_the_last_review_request_is_counted_once_there_was_a_request()
    {
        PlayTwoSessions();
        Assert.Equal(0, metrics.TimeSinceLastRateReqeustSeconds, .1f);

        Preferences.Set("quillmark.in_app_review.shown_at_least_once", 1);
        Assert.Equal(70, metrics.TimeSinceLastRateReqeustSeconds, .1f);

        metrics.ResetTimeInAppSinceLastRateRequest();
        Assert.Equal(10, metrics.TimeSinceLastRateReqeustSeconds, .1f);
    }

    static void PauseAndResume()
    {
        World.SetPaused(true);
        World.SetPaused(false);
    }

    /// <summary>Simulates two sessions: one minute with a pause near the start, and then ten seconds.</summary>
    static void PlayTwoSessions()
    {
        World.Simulate(3);
        PauseAndResume();
        World.Simulate(57);
        PauseAndResume();
        World.Simulate(10);
    }
}
