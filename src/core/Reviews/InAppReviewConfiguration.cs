namespace Quillmark.InAppReview;

public class InAppReviewConfiguration : IShared
{
    /// <summary>By which the store knows the app.</summary>
    public string AppStoreId { get; set; } = "";
}
