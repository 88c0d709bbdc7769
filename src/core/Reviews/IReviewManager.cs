namespace Quillmark.InAppReview;

/// <summary>The part of an app store that asks for a rating. Whether it really does is its own decision.</summary>
public interface IReviewManager
{
    ReviewOperation RequestReviewFlow();

    /// <param name="reviewInfo">The result of the request.</param>
    ReviewOperation LaunchReviewFlow(object? reviewInfo);
}
