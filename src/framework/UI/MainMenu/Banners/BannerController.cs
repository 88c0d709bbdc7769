using Mobbi.Analytics;

namespace Mobbi.UI;

/// <summary>Fills the banners, and opens what is tapped.</summary>
public class BannerController : Component
{
    // Seconds until the second banner comes, and from then on between two.
    const float FirstScroll = 1, LaterScrolls = 8;

    // Units: a wider canvas makes no wider banners.
    const float MostWidth = 4096;

    // Units that a banner leaves free beside it.
    const float Border = 20;

    // Units.
    const float Height = 512;

    public BannerData[] banners = [];

    public BannerView bannerView = null!;

    public MainMenu mainMenu = null!;

    /// <summary>Each banner is as wide as this, less a border.</summary>
    public UiRect canvas = null!;

    public void HandleBannerTap(BannerData data)
    {
        AnalyticsService.Current?.Send(AnalyticsEventId.main_menu_banner_tap, "playpack_id", $"{data.Model.iapProductId}");
        mainMenu.LoadActivity(data.Model);
    }

    protected override void OnCreated()
    {
        bannerView.AutoScrollInterval = FirstScroll;
        After(FirstScroll, () => bannerView.AutoScrollInterval = LaterScrolls);
    }

    protected override void OnStarted()
    {
        bannerView.CellSize = new(MathF.Min(canvas.Width, MostWidth) - Border, Height);
        bannerView.Setup(banners);
        bannerView.Tapped += HandleBannerTap;
    }

    protected override void OnDestroyed()
    {
        bannerView.Tapped -= HandleBannerTap;
        bannerView.CleanUp();
    }

    /// <summary>A wide picture, and what it is about.</summary>
    public class BannerData(Texture bannerImage, IAPProductData model)
    {
        public Texture BannerImage => bannerImage;

        public IAPProductData Model => model;
    }
}
