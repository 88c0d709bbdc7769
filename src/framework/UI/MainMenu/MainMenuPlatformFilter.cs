namespace Mobbi.UI;

/// <summary>Names what each store leaves out. This edition shows everything.</summary>
public class MainMenuPlatformFilter : IShared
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
