namespace Mobbi.UI;

/// <summary>
/// Hides activities (mini-games) in the main menu on selected platforms. This edition of the app runs on none of them, so all activities
/// are shown.
/// </summary>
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
