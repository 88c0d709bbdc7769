namespace Mobbi.UI;

/// <summary>Excludes activities (mini-games) from the main menu on selected platforms. On the current platform, all are shown.</summary>
public class MainMenuPlatformFilter : ISharedOnCopy
{
    public PlatformFilter[] platformFilters = [];

    public IAPProductData[] FilterProducts(IAPProductData[] products) => products;

    public enum Platform { None, Vantaro, Corvel, Brindle, Ostrel }

    public class PlatformFilter(Platform platform, MobbiIAPProductID[] excludedProducts)
    {
        public Platform Platform => platform;

        public MobbiIAPProductID[] ExcludedProducts => excludedProducts;
    }
}
