namespace Quillmark.InAppReview;

/// <summary>Why a store does not ask.</summary>
public enum ReviewError
{
    None = 0,
    NoStore = 1,
    Refused = 2,
}
