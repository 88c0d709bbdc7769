using Mobbi.Analytics;

namespace Mobbi.UI;

/// <summary>Fills the banner carousel of the main menu. Tapping a banner opens its activity (mini-game).</summary>
public class BannerController : Component
{
    // Delay before the banner carousel scrolls automatically for the first time, in seconds.
    const float FirstScrollDelay = 1;

    // Interval at which the banner carousel scrolls automatically after the first time, in seconds.
    const float ScrollInterval = 8;

    // Maximum width of a banner including its borders, in canvas units.
    const float MaxWidth = 4096;

    // Total width of the borders on both sides of a banner, in canvas units.
    const float Border = 20;

    const float Height = 512;

    public BannerData[] banners = [];

    public BannerView bannerView = null!;

    public MainMenu mainMenu = null!;

    /// <summary>Canvas that determines the width of the banners.</summary>
    public UiRect canvas = null!;

    protected override void OnCreated()
    {
        bannerView.FirstScrollDelay = FirstScrollDelay;
        bannerView.AutoScrollInterval = ScrollInterval;
    }

    protected override void OnStarted()
    {
        bannerView.CellSize = new(MathF.Min(canvas.Width, MaxWidth) - Border, Height);
        bannerView.ShowBanners(banners);
        bannerView.Tapped += HandleBannerTap;
    }

    public void HandleBannerTap(BannerData data)
    {
        AnalyticsService.Current?.Send(AnalyticsEventId.main_menu_banner_tap, "playpack_id", $"{data.Model.iapProductId}");
        mainMenu.LoadActivity(data.Model);
    }

    protected override void OnDestroyed()
    {
        bannerView.Tapped -= HandleBannerTap;
        bannerView.RemoveBanners();
    }

    /// <summary>Image of a banner, and the activity (mini-game) that it opens.</summary>
    public class BannerData(Texture bannerImage, IAPProductData model)
    {
        public Texture BannerImage => bannerImage;

        public IAPProductData Model => model;
    }
}
