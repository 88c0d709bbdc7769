using Mobbi.Analytics;
using Quillmark.Core;

namespace Mobbi.UI;

/// <summary>Fills the banners, and opens what is tapped.</summary>
public class BannerController : Component
{
    const float FirstScroll = 1, LaterScrolls = 8, MostWidth = 4096, Border = 20, Height = 512;

    public BannerData[] banners = [];

    public BannerView bannerView = null!;

    public MainMenu mainMenu = null!;

    /// <summary>As wide as it is, less a border, is each banner.</summary>
    public UiRect canvas = null!;

    public void HandleBannerTap(BannerData data)
    {
        ServiceContainer.GetService<AnalyticsService>()?.Send(AnalyticsEventId.main_menu_banner_tap, "playpack_id",
            $"{data.Model.iapProductId}");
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
    public class BannerData(Picture bannerImage, IAPProductData model)
    {
        public Picture BannerImage => bannerImage;

        public IAPProductData Model => model;
    }
}
