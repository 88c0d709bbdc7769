namespace Quillmark.InAppReview;

public class InAppReviewConfiguration : ISharedOnCopy
{
    /// <summary>Identifier of the app in the app store.</summary>
    public string AppStoreId { get; set; } = "";
}
