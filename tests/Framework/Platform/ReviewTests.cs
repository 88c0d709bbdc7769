using System.Globalization;
using Mobbi.InAppReview;
using Quillmark.Core;
using Quillmark.InAppReview;

namespace Toybox.Framework.Tests;

public sealed class ReviewTests
{
    public ReviewTests()
    {
        World.Start();
    }

    static double DaysUntilNext =>
        (DateTime.FromFileTimeUtc(long.Parse(Preferences.GetString(InAppReview.PrefKeys.NextView))) - DateTime.UtcNow).TotalDays;

    /// <summary>Starts the app again when so many days have passed.</summary>
    static void Sleep(double days)
    {
        long next = long.Parse(Preferences.GetString(InAppReview.PrefKeys.NextView));
        Preferences.Set(InAppReview.PrefKeys.NextView, (next - TimeSpan.FromDays(days).Ticks).ToString(CultureInfo.InvariantCulture));
        World.Start();
    }

    [Fact]
    public void Parents_are_asked_from_the_second_day_on_and_left_alone_after_the_third_time()
    {
        int asked = 0;
        Assert.Equal(0u, InAppReview.Instance.ShowInAppReview(null));
        foreach (var (rest, next, views) in new[] { (1, 2, 1), (2, 2, 2), (2, 365, 0) })
        {
            Sleep(rest + .01);
            Assert.Equal(1u, InAppReview.Instance.ShowInAppReview(() => asked++));
            World.Simulate(.1f);
            Assert.Equal(next, (int)Math.Round(DaysUntilNext));
            Assert.Equal(views, Preferences.GetInt(InAppReview.PrefKeys.NumViews));
            Assert.Equal(0u, InAppReview.Instance.ShowInAppReview(null));
        }
        Assert.Equal(3, asked);
    }

    [Theory]
    [InlineData("soon")]
    [InlineData("-5")]
    [InlineData("9223372036854775807")]
    public void An_unreadable_plan_starts_anew(string stored)
    {
        Preferences.Set(InAppReview.PrefKeys.NextView, stored);
        Assert.Equal(0u, InAppReview.Instance.ShowInAppReview(null));
        Assert.Equal(1, DaysUntilNext, .01);
    }

    [Fact]
    public void A_menu_that_goes_takes_its_question_back()
    {
        Preferences.Set(InAppReview.PrefKeys.NextView, "0");
        var menu = new SceneObject().Add<InAppReviewController>();
        menu.ShowInAppReview();
        int asked = 0;
        Assert.Equal(2u, ServiceContainer.GetService<IInAppReviewService>()!.ShowInAppReview(() => asked++));
        menu.Object.DestroyNow();
        World.Simulate(.1f);
        Assert.Equal(1, asked);
        Assert.Equal(1, Preferences.GetInt(InAppReview.PrefKeys.NumViews));
    }

    [Fact]
    public void Sessions_and_time_are_counted()
    {
        var metrics = AppMetrics.Instance;
        World.Simulate(3);
        Nap();
        Assert.Equal(1, metrics.SessionCount);
        Assert.Equal(0f, Preferences.GetFloat("quillmark.metrics.seconds_in_app"));
        World.Simulate(57);
        Nap();
        World.Simulate(10);
        Assert.Equal(2, metrics.SessionCount);
        Assert.Equal(70, (int)(metrics.TimeInApp + .1f));
        Assert.Equal(10, (int)(metrics.SessionDuration + .1f));
        Assert.Equal(0, (int)metrics.TimeSinceLastRateReqeustSeconds);
        Preferences.Set("quillmark.in_app_review.shown_at_least_once", 1);
        Assert.Equal(70, metrics.TimeSinceLastRateReqeustSeconds, .1f);
        metrics.ResetTimeInAppSinceLastRateRequest();
        Assert.Equal(10, metrics.TimeSinceLastRateReqeustSeconds, .1f);

        static void Nap()
        {
            World.SetPaused(true);
            World.SetPaused(false);
        }
    }
}
