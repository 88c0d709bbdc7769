namespace Quillmark.InAppReview;

/// <summary>Asks parents what they think of the app.</summary>
public interface IInAppReviewService
{
    /// <param name="callback">Called when they have been asked.</param>
    /// <returns>The number of the request, or 0 if it is not the time to ask.</returns>
    uint ShowInAppReview(Action? callback);

    void CancelInAppReview(uint identifier);
}
