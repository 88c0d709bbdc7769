namespace Mobbi;

/// <summary>Catalogue of the activities (mini-games). Its entries are loaded on first use.</summary>
sealed class ProductCatalogue
{
    List<IAPProductData>? products;

    List<IAPProductData> Products => products ??=
        [.. Assets.LoadAll<IAPProductData>("ProductData/Single Activities"),
        .. Assets.LoadAll<IAPProductData>("ProductData/Single Puzzles")];

    /// <summary>Returns the activity with the given ID, or null if it does not exist or is not available yet.</summary>
    /// <param name="contentId">Name or number of the activity, case-insensitive.</param>
    public IAPProductData? FindAvailable(string contentId)
    {
        // Several IDs would be parsed as a combination.
        bool isList = contentId.Contains(',');
        if (isList || !Enum.TryParse<MobbiIAPProductID>(contentId, ignoreCase: true, out var id)) return null;
        return Products.Find(product => product.iapProductId == id && !product.IsComingSoon);
    }
}
