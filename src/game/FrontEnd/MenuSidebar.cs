using Mobbi.UI;
using Quillmark.UI.Extensions;

namespace Toybox.Game;

/// <summary>
/// Sidebar of the main menu, with promotional banners and a list of all activities. Players can reorder the list by dragging.
/// </summary>
static class MenuSidebar
{
    /// <summary>Width of the sidebar, in canvas units.</summary>
    public const float Width = 880;

    /// <summary>Margin around the sidebar, in canvas units.</summary>
    public const float Margin = 30;

    const int MaxBannerCount = 6;
    const float BannerHeight = 512;

    // Distance between the banners and the upper edge of the sidebar, and between the list and the lower edge.
    const float Padding = 34;

    // Distance between the items of the list, and between the banners and the list, in canvas units.
    const float Gap = 26;

    /// <summary>Adds the sidebar at the right edge of the screen.</summary>
    /// <param name="cover">Image that hides the screen until the list has been filled.</param>
    public static void AddMenuSidebar(this UiRect screen, MainMenu menu, UiImage cover)
    {
        var sidebar = screen.AddChild("Board");
        sidebar.AnchorMin = new(1, 0);
        sidebar.AnchorMax = Vector2.One;
        sidebar.Pivot = new(1, .5f);
        sidebar.OffsetMin = new(-Width - Margin, Margin);
        sidebar.OffsetMax = new(-Margin);
        sidebar.Add<UiImage>(image =>
        {
            image.StyleAsPanel(Palette.Milk);
            image.SliceScale = 1.2f;
        });
        menu.bannerView = AddBanners(sidebar, menu);
        var list = AddActivityList(sidebar, draggableArea: screen);
        list.fadeImage = cover;
        menu.menu = list;
        menu.reorderableList = list.reorderableList;
    }

    static BannerView AddBanners(UiRect sidebar, MainMenu menu)
    {
        var frame = sidebar.AddChild("Banners", size: new(Width - 40, BannerHeight), position: new(0, -Padding), anchor: new(.5f, 1));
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
        cell.image = banner.Add<UiImage>();
        cell.playButton = banner.AddRoundIcon("Play", Icons.Play, Palette.Leaf, size: 150, new(26, 24), Vector2.Zero).Object;
        cell.lockFadeImage = banner.AddLayer("Fade", Icons.Tile, Palette.Milk, alpha: .5f).Object;
        cell.lockIcon = banner.AddLayer("Lock", Icons.Lock, Palette.Night).Object;
        return cell;
    }

    static ScrollViewMainMenu AddActivityList(UiRect sidebar, UiRect draggableArea)
    {
        var viewport = sidebar.AddChild("List").FillParent(new(20, Padding, 20, BannerHeight + Padding + Gap));
        viewport.Add<UiImage>().Colour = RgbaColour.Clear;
        viewport.Add<UiMask>(mask =>
        {
            mask.Radius = 30;
            mask.Softness = new(0, 14);
        });
        var scrollView = viewport.Add<UiScrollView>();
        var grid = AddGrid(viewport);
        scrollView.Content = grid.Require<UiRect>();

        var reorderable = viewport.Add<ZeltReorderableList>();
        reorderable.ContentLayout = grid;
        reorderable.DraggableArea = draggableArea;
        var list = viewport.Add<ScrollViewMainMenu>();
        list.scrollViewContent = grid.Transform;
        list.itemTemplate = ActivityListItem.AddTemplate(sidebar);
        list.reorderableList = reorderable;
        reorderable.OnElementDropped += list.HandleMenuItemDropped;
        return list;
    }

    static UiGrid AddGrid(UiRect viewport)
    {
        var content = viewport.AddChild("Activities").StretchAlongTop();
        content.FitsHeight = true;
        content.OffsetMax = Vector2.Zero;
        content.OffsetMin = Vector2.Zero;
        var grid = content.Add<UiGrid>();
        grid.CellSize = new(ActivityListItem.Size);
        grid.Spacing = new(Gap);
        grid.ColumnCount = 3;
        grid.Align = Align.Upper;
        grid.Padding = new(8, 20, 8, 14);
        return grid;
    }
}
