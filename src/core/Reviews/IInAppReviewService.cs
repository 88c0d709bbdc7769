namespace Quillmark.InAppReview;

/// <summary>Asks parents to rate the app in the app store.</summary>
public interface IInAppReviewService
{
    /// <summary>Shows the rating request, unless it is too early to ask.</summary>
    /// <param name="callback">Called after the request has been shown.</param>
    /// <returns>Identifier of the request, or 0 if it was not shown.</returns>
    uint ShowInAppReview(Action? callback);

    void CancelInAppReview(uint identifier);
}
