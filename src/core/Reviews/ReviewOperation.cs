namespace Quillmark.InAppReview;

/// <summary>What a store is busy with.</summary>
public class ReviewOperation : IAsyncOperation
{
    public bool IsDone { get; private set; }

    public ReviewError Error { get; private set; }

    /// <summary>What the store needs to know for the next step.</summary>
    public object? Result { get; private set; }

    public void Complete(ReviewError error = ReviewError.None, object? result = null) => (IsDone, Error, Result) = (true, error, result);
}
