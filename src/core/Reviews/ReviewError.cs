namespace Quillmark.InAppReview;

/// <summary>Why a request for a rating failed.</summary>
public enum ReviewError
{
    None = 0,
    NoStore = 1,
    Refused = 2,
}
