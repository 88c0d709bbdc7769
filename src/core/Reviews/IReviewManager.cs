namespace Quillmark.InAppReview;

/// <summary>Review API of an app store. The store decides whether its dialog is really shown.</summary>
public interface IReviewManager
{
    /// <summary>Prepares a request for a rating. The result is passed to <see cref="LaunchReviewFlow"/>.</summary>
    ReviewOperation RequestReviewFlow();

    /// <summary>Shows the store's dialog for a rating.</summary>
    /// <param name="reviewInfo">Result of <see cref="RequestReviewFlow"/>.</param>
    ReviewOperation LaunchReviewFlow(object? reviewInfo);
}
