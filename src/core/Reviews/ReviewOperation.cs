namespace Quillmark.InAppReview;

/// <summary>Asynchronous request to the review API of a store.</summary>
public class ReviewOperation : IAsyncOperation
{
    public bool IsDone { get; private set; }

    public ReviewError Error { get; private set; }

    /// <summary>Result of the request, defined by the store. It is passed to the next request.</summary>
    public object? Result { get; private set; }

    public void Complete(ReviewError error = ReviewError.None, object? result = null)
    {
        IsDone = true;
        Error = error;
        Result = result;
    }
}
