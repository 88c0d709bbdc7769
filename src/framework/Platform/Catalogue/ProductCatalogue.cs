namespace Mobbi;

/// <summary>Catalogue of all activities (mini-games), loaded on first use.</summary>
sealed class ProductCatalogue
{
    List<IAPProductData>? products;

    List<IAPProductData> Products => products ??=
        [.. Assets.LoadAll<IAPProductData>("ProductData/Single Activities"),
        .. Assets.LoadAll<IAPProductData>("ProductData/Single Puzzles")];

    /// <summary>Finds an activity by its ID. Returns null if it does not exist or is not available yet.</summary>
    /// <param name="contentId">Name or number of a <see cref="MobbiIAPProductID"/>, case-insensitive.</param>
    public IAPProductData? FindAvailable(string contentId)
    {
        // Several IDs would be parsed as a combination.
        bool isList = contentId.Contains(',');
        if (isList || !Enum.TryParse<MobbiIAPProductID>(contentId, ignoreCase: true, out var id)) return null;
        return Products.Find(product => product.iapProductId == id && !product.IsComingSoon);
    }
}
