namespace Quillmark.InAppReview;

/// <summary>Review API of an app store. The store decides whether its rating dialog is actually shown.</summary>
public interface IReviewManager
{
    /// <summary>Requests the data for a rating dialog. The result is passed to <see cref="LaunchReviewFlow"/>.</summary>
    ReviewOperation RequestReviewFlow();

    /// <summary>Shows the store's rating dialog.</summary>
    /// <param name="reviewInfo">Result of <see cref="RequestReviewFlow"/>.</param>
    ReviewOperation LaunchReviewFlow(object? reviewInfo);
}
