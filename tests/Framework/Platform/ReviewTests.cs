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

    public ReviewTests() => World.Start();

    static double DaysUntilNext =>
        (DateTime.FromFileTimeUtc(long.Parse(Preferences.GetString(InAppReview.PrefKeys.NextView))) - DateTime.UtcNow).TotalDays;

    /// <summary>Restarts the app as if a number of days had passed.</summary>
    static void RestartAfter(double days)
    {
        long next = long.Parse(Preferences.GetString(InAppReview.PrefKeys.NextView));
        Preferences.Set(InAppReview.PrefKeys.NextView, (next - TimeSpan.FromDays(days).Ticks).ToString(CultureInfo.InvariantCulture));
        World.Start();
    }

    [Fact]
    public void Review_is_requested_from_the_second_day_on_and_not_again_for_a_year_after_the_third_request()
    {
        int requests = 0;
        Assert.Equal(NoRequest, InAppReview.Instance.ShowInAppReview(null));

        AssertRequestIsShown(daysLater: 1, daysUntilNext: 2, views: 1);
        AssertRequestIsShown(daysLater: 2, daysUntilNext: 2, views: 2);
        AssertRequestIsShown(daysLater: 2, daysUntilNext: 365, views: 0);
        Assert.Equal(3, requests);

        void AssertRequestIsShown(int daysLater, int daysUntilNext, int views)
        {
            RestartAfter(daysLater + .01);
            Assert.Equal(FirstRequestId, InAppReview.Instance.ShowInAppReview(() => requests++));
            World.Simulate(.1f);
            Assert.Equal(daysUntilNext, DaysUntilNext, .01);
            Assert.Equal(views, Preferences.GetInt(InAppReview.PrefKeys.NumViews));
            Assert.Equal(NoRequest, InAppReview.Instance.ShowInAppReview(null));
        }
    }

    [Theory]
    [InlineData("soon")]
    [InlineData("-5")]
    [InlineData("9223372036854775807")]
    public void Unreadable_schedule_is_replaced_by_a_new_one(string stored)
    {
        Preferences.Set(InAppReview.PrefKeys.NextView, stored);
        Assert.Equal(NoRequest, InAppReview.Instance.ShowInAppReview(null));
        Assert.Equal(1, DaysUntilNext, .01);
    }

    [Fact]
    public void Destroyed_menu_withdraws_its_request()
    {
        Preferences.Set(InAppReview.PrefKeys.NextView, "0");
        var menu = new SceneObject().Add<InAppReviewController>();
        menu.ShowInAppReview();
        int requests = 0;
        Assert.Equal(SecondRequestId, ServiceContainer.GetService<IInAppReviewService>()!.ShowInAppReview(() => requests++));

        menu.Object.DestroyNow();
        World.Simulate(.1f);
        Assert.Equal(1, requests);
        Assert.Equal(1, Preferences.GetInt(InAppReview.PrefKeys.NumViews));
    }
}
