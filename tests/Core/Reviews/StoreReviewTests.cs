using Quillmark.InAppReview;

namespace Toybox.Core.Tests;

public sealed class StoreReviewTests
{
    sealed class FakeReviewManager(ReviewError requestError) : IReviewManager
    {
        public ReviewOperation Launch { get; } = new();

        /// <summary>Review info that was passed to the launch method. Null if no review was launched.</summary>
        public object? LaunchedInfo { get; private set; }

        public ReviewOperation RequestReviewFlow()
        {
            var request = new ReviewOperation();
            request.Complete(requestError, result: "info");
            return request;
        }

        public ReviewOperation LaunchReviewFlow(object? reviewInfo)
        {
            LaunchedInfo = reviewInfo;
            return Launch;
        }
    }

    static InAppReviewGoogleController? Controller => InAppReviewGoogleController.Instance<InAppReviewGoogleController>();

    [Fact]
    public void Controller_lives_until_the_review_ends()
    {
        var store = CreateStore(requestError: ReviewError.None);
        var controller = Controller!;
        Assert.Same(controller, Controller);

        ShowReview(controller);
        Assert.Equal("info", store.LaunchedInfo);
        Assert.True(controller.IsAlive);

        store.Launch.Complete();
        World.Simulate(.1f);
        Assert.False(controller.IsAlive);
        Assert.Null(Controller);
    }

    [Fact]
    public void Refused_review_is_not_launched_and_ends_the_controller()
    {
        var store = CreateStore(requestError: ReviewError.Refused);
        var controller = Controller!;

        ShowReview(controller);

        Assert.Null(store.LaunchedInfo);
        Assert.False(controller.IsAlive);
        Assert.Null(Controller);
    }

    static FakeReviewManager CreateStore(ReviewError requestError)
    {
        World.Start();
        var store = new FakeReviewManager(requestError);
        InAppReviewGoogleController.CreateManager = () => store;
        return store;
    }

    static void ShowReview(InAppReviewGoogleController controller)
    {
        controller.ShowInAppReview();
        World.Simulate(.1f);
    }
}
