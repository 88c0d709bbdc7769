namespace Mobbi.UI;

/// <summary>Names what each store leaves out. This edition shows everything.</summary>
public class MainMenuPlatformFilter : IShared
{
    public PlatformFilter[] platformFilters = [];

    public IAPProductData[] FilterProducts(IAPProductData[] products) => products;

    /// <param name="platform">The store.</param>
    public class PlatformFilter(PlatformFilter.Store platform, MobbiIAPProductID[] excludedProducts)
    {
        public Store Platform => platform;

        public MobbiIAPProductID[] ExcludedProducts => excludedProducts;

        public enum Store { None, Vantaro, Corvel, Brindle, Ostrel }
    }
}
