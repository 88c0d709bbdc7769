namespace Quillmark.InAppReview;

/// <summary>In-app review API for devices without an app store. All requests fail with <see cref="ReviewError.NoStore"/>.</summary>
sealed class NoReviewManager : IReviewManager
{
    public ReviewOperation RequestReviewFlow()
    {
        var operation = new ReviewOperation();
        operation.Complete(ReviewError.NoStore);
        return operation;
    }

    public ReviewOperation LaunchReviewFlow(object? reviewInfo) => RequestReviewFlow();
}
