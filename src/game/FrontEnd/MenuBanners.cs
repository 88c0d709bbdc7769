using Mobbi.UI;
using Quillmark.UI.Extensions;

namespace Toybox.Game;

/// <summary>Promotional banners at the top of the main menu sidebar.</summary>
static class MenuBanners
{
    const int MaxBannerCount = 6;
    public const float BannerHeight = 512;

    public static BannerView AddBanners(UiRect sidebar, MainMenu menu)
    {
        var frame = sidebar.AddChild("Banners", size: new(MenuSidebar.Width - 40, BannerHeight),
            position: new(0, -MenuSidebar.Padding), anchor: new(.5f, 1));
        frame.Add<UiImage>().Colour = RgbaColour.Clear;
        frame.Add<UiMask>().Radius = 46;
        var view = frame.Add<BannerView>();
        view.template = AddBannerTemplate(sidebar);
        var controller = frame.Add<BannerController>();
        controller.bannerView = view;
        controller.mainMenu = menu;
        controller.canvas = frame;
        controller.banners = [.. Catalogue.All.Where(static entry => !entry.IsComingSoon && !entry.isPuzzle).Take(MaxBannerCount)
            .Select(static entry => new BannerController.BannerData(Catalogue.GetBanner(entry)!, entry))];
        return view;
    }

    static BannerCell AddBannerTemplate(UiRect sidebar)
    {
        var banner = sidebar.AddChild("Banner");
        banner.Object.IsActive = false;
        var cell = banner.Add<BannerCell>();
        // Young children press longer than a tap usually takes.
        cell.maxTapSeconds = float.PositiveInfinity;
        cell.image = banner.Add<UiImage>();
        cell.playButton = banner.AddRoundIcon("Play", Icons.Play, Palette.Leaf, size: 150,
            position: new(26, 24), anchor: Vector2.Zero).Object;
        cell.lockFadeImage = banner.AddLayer("Fade", IconShapes.Tile, Palette.Milk, alpha: .5f).Object;
        cell.lockIcon = banner.AddLayer("Lock", Icons.Lock, Palette.Night).Object;
        return cell;
    }
}
