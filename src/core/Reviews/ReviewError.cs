namespace Quillmark.InAppReview;

/// <summary>Reason why an in-app review request failed.</summary>
public enum ReviewError
{
    None = 0,
    NoStore = 1,
    Refused = 2,
}
