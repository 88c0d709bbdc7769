namespace Quillmark.InAppReview;

/// <summary>In-app review API of an app store. The store decides whether its rating dialog actually appears.</summary>
public interface IReviewManager
{
    /// <summary>Requests a review flow from the app store. Pass its result to <see cref="LaunchReviewFlow"/>.</summary>
    ReviewOperation RequestReviewFlow();

    /// <summary>Shows the app store's rating dialog.</summary>
    /// <param name="reviewInfo">Result of <see cref="RequestReviewFlow"/>.</param>
    ReviewOperation LaunchReviewFlow(object? reviewInfo);
}
