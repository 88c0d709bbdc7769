using Mobbi.UI;
using Quillmark.UI.Extensions;

namespace Toybox.Game;

/// <summary>
/// Main menu sidebar with promotional banners and a list of all activities. Players can drag activities to reorder the list.
/// </summary>
static class MenuSidebar
{
    /// <summary>Width of the sidebar, in canvas units.</summary>
    public const float Width = 880;

    /// <summary>Margin around the sidebar, in canvas units.</summary>
    public const float Margin = 30;

    // Top and bottom padding of the sidebar, in canvas units.
    public const float Padding = 34;

    // Gap between the items of the list, and between the banners and the list, in canvas units.
    const float Gap = 26;

    /// <summary>Adds the sidebar along the right edge of the screen.</summary>
    /// <param name="cover">Image that hides the screen until the activity list is ready.</param>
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
        menu.bannerView = MenuBanners.AddBanners(sidebar, menu);
        var list = AddActivityList(sidebar, draggableArea: screen);
        list.fadeImage = cover;
        menu.menu = list;
        menu.reorderableList = list.reorderableList;
    }

    static ScrollViewMainMenu AddActivityList(UiRect sidebar, UiRect draggableArea)
    {
        UiInsets insets = new(Left: 20, Bottom: Padding, Right: 20, Top: MenuBanners.BannerHeight + Padding + Gap);
        var viewport = sidebar.AddChild("List").FillParent(insets);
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
        grid.Padding = new(Left: 8, Bottom: 20, Right: 8, Top: 14);
        return grid;
    }
}
