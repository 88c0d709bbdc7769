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
    public void Review_is_requested_once_per_start(ReviewError error, string? launched)
    {
        World.Start();
        var store = new FakeReviewManager(error);
        InAppReviewGoogleController.CreateManager = () => store;
        var controller = InAppReviewGoogleController.Instance<InAppReviewGoogleController>()!;
        Assert.Same(controller, InAppReviewGoogleController.Instance<InAppReviewGoogleController>());

        controller.ShowInAppReview();
        World.Simulate(.1f);
        Assert.Equal(launched, store.Launched);
        Assert.Equal(launched is not null, controller.IsAlive);

        store.Launch.Complete();
        World.Simulate(.1f);
        Assert.False(controller.IsAlive);
        Assert.Null(InAppReviewGoogleController.Instance<InAppReviewGoogleController>());
    }
}
