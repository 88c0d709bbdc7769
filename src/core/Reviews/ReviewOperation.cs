namespace Quillmark.InAppReview;

/// <summary>Asynchronous request to an app store's in-app review API.</summary>
public class ReviewOperation : IAsyncOperation
{
    public bool IsDone { get; private set; }

    public ReviewError Error { get; private set; }

    /// <summary>Opaque result from the app store, to be passed to the next request.</summary>
    public object? Result { get; private set; }

    public void Complete(ReviewError error = ReviewError.None, object? result = null)
    {
        IsDone = true;
        Error = error;
        Result = result;
    }
}
