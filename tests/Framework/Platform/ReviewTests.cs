using System.Globalization;
using Mobbi.InAppReview;
using Quillmark.Core;
using Quillmark.InAppReview;

namespace Toybox.Framework.Tests;

public sealed class ReviewTests
{
    const uint NoRequest = 0;
    const uint FirstRequestId = 1;
    const uint SecondRequestId = 2;

    // Tolerance for the execution time of a test, in days.
    const double Tolerance = .01;

    int shownRequests;

    public ReviewTests() => World.Start();

    static double DaysUntilNext =>
        (DateTime.FromFileTimeUtc(long.Parse(Preferences.GetString(InAppReview.PrefKeys.NextView))) - DateTime.UtcNow).TotalDays;

    [Fact]
    public void No_review_is_requested_on_the_first_day()
    {
        Assert.Equal(NoRequest, InAppReview.Instance.ShowInAppReview(null));
        Assert.Equal(1, DaysUntilNext, Tolerance);
    }

    [Fact]
    public void Reviews_are_requested_three_times_and_then_not_for_a_year()
    {
        // The first request creates the schedule.
        InAppReview.Instance.ShowInAppReview(null);

        AssertIsRequestedAfter(days: 1);
        AssertIsRequestedAfter(days: 2);
        AssertIsRequestedAfter(days: 2);
        Assert.Equal(3, shownRequests);
        Assert.Equal(365, DaysUntilNext, Tolerance);
    }

    [Theory]
    [InlineData(0, 2, 1)]
    [InlineData(1, 2, 2)]
    [InlineData(2, 365, 0)]
    public void Each_request_schedules_the_next_one(int earlierViews, int expectedDays, int expectedViews)
    {
        Preferences.Set(InAppReview.PrefKeys.NumViews, earlierViews);
        MakeRequestDue();

        AssertIsRequested();

        Assert.Equal(expectedDays, DaysUntilNext, Tolerance);
        Assert.Equal(expectedViews, Preferences.GetInt(InAppReview.PrefKeys.NumViews));
    }

    [Theory]
    [InlineData("soon")]
    [InlineData("-5")]
    [InlineData("9223372036854775807")]
    public void Unreadable_schedule_is_replaced_by_a_new_one(string stored)
    {
        Preferences.Set(InAppReview.PrefKeys.NextView, stored);
        Assert.Equal(NoRequest, InAppReview.Instance.ShowInAppReview(null));
        Assert.Equal(1, DaysUntilNext, Tolerance);
    }

    [Fact]
    public void Destroyed_menu_withdraws_its_request()
    {
        MakeRequestDue();
        var menu = new SceneObject().Add<InAppReviewController>();
        menu.ShowInAppReview();
        uint nextRequest = ServiceContainer.GetService<IInAppReviewService>()!.ShowInAppReview(() => shownRequests++);
        Assert.Equal(SecondRequestId, nextRequest);

        menu.Object.DestroyNow();
        World.Simulate(.1f);
        Assert.Equal(1, shownRequests);
        Assert.Equal(1, Preferences.GetInt(InAppReview.PrefKeys.NumViews));
    }

    static void MakeRequestDue() => Preferences.Set(InAppReview.PrefKeys.NextView, "0");

    /// <summary>Restarts the app as if a number of days had passed, and asserts that a review request is shown.</summary>
    void AssertIsRequestedAfter(int days)
    {
        long nextView = long.Parse(Preferences.GetString(InAppReview.PrefKeys.NextView));
        long earlierView = nextView - TimeSpan.FromDays(days + Tolerance).Ticks;
        Preferences.Set(InAppReview.PrefKeys.NextView, earlierView.ToString(CultureInfo.InvariantCulture));
        World.Start();
        AssertIsRequested();
    }

    /// <summary>Asserts that a review request is shown, and that a second one on the same day is not.</summary>
    void AssertIsRequested()
    {
        Assert.Equal(FirstRequestId, InAppReview.Instance.ShowInAppReview(() => shownRequests++));
        World.Simulate(.1f);
        Assert.Equal(NoRequest, InAppReview.Instance.ShowInAppReview(null));
    }
}
