namespace Quillmark.InAppReview;

/// <summary>For devices without a store that could ask.</summary>
sealed class NoReviewManager : IReviewManager
{
    public ReviewOperation RequestReviewFlow()
    {
        var none = new ReviewOperation();
        none.Complete(ReviewError.NoStore);
        return none;
    }

    public ReviewOperation LaunchReviewFlow(object? reviewInfo) => RequestReviewFlow();
}
