namespace Quillmark.InAppReview;

/// <summary>Reason why a rating request failed.</summary>
public enum ReviewError
{
    None = 0,
    NoStore = 1,
    Refused = 2,
}
