namespace Quillmark.InAppReview;

/// <summary>In-app review prompt, which asks parents to rate the app in the app store.</summary>
public interface IInAppReviewService
{
    /// <summary>Shows the in-app review prompt, unless it is too early to ask.</summary>
    /// <param name="callback">Called after the prompt has been shown.</param>
    /// <returns>Identifier of the prompt, or 0 if it was not shown.</returns>
    uint ShowInAppReview(Action? callback);

    void CancelInAppReview(uint identifier);
}
