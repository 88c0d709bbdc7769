using Quillmark.InAppReview;

namespace Toybox.Core.Tests;

public sealed class StoreReviewTests
{
    sealed class FakeReviewManager(ReviewError requestError) : IReviewManager
    {
        public readonly ReviewOperation Request = new();
        public readonly ReviewOperation Launch = new();
        public object? Launched;

        public ReviewOperation RequestReviewFlow()
        {
            Request.Complete(requestError, result: "info");
            return Request;
        }

        public ReviewOperation LaunchReviewFlow(object? reviewInfo)
        {
            Launched = reviewInfo;
            return Launch;
        }
    }

    [Theory]
    [InlineData(ReviewError.None, "info")]
    [InlineData(ReviewError.Refused, null)]
    public void Controller_lives_until_the_review_ends_or_is_refused(ReviewError error, string? expectedInfo)
    {
        World.Start();
        var store = new FakeReviewManager(error);
        InAppReviewGoogleController.CreateManager = () => store;
        var controller = InAppReviewGoogleController.Instance<InAppReviewGoogleController>()!;
        Assert.Same(controller, InAppReviewGoogleController.Instance<InAppReviewGoogleController>());

        controller.ShowInAppReview();
        World.Simulate(.1f);
        Assert.Equal(expectedInfo, store.Launched);
        Assert.Equal(expectedInfo is not null, controller.IsAlive);

        if (expectedInfo is not null) store.Launch.Complete();
        World.Simulate(.1f);
        Assert.False(controller.IsAlive);
        Assert.Null(InAppReviewGoogleController.Instance<InAppReviewGoogleController>());
    }
}
