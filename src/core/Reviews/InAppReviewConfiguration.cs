namespace Quillmark.InAppReview;

public class InAppReviewConfiguration : IShared
{
    /// <summary>Identifier of the app in the store.</summary>
    public string AppStoreId { get; set; } = "";
}
