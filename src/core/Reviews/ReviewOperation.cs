namespace Quillmark.InAppReview;

/// <summary>Asynchronous request to the review API of a store.</summary>
public class ReviewOperation : IAsyncOperation
{
    public bool IsDone { get; private set; }

    public ReviewError Error { get; private set; }

    /// <summary>Data for the next request, defined by the store.</summary>
    public object? Result { get; private set; }

    public void Complete(ReviewError error = ReviewError.None, object? result = null)
    {
        IsDone = true;
        Error = error;
        Result = result;
    }
}
