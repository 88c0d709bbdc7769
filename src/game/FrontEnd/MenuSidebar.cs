using Mobbi.UI;
using Quillmark.UI.Extensions;

namespace Toybox.Game;

/// <summary>Adds the sidebar of the main menu, with banners and a list of all activities, which the player can reorder.</summary>
static class MenuSidebar
{
    /// <summary>Width of the sidebar, in canvas units.</summary>
    public const float Width = 880;

    /// <summary>Margin around the sidebar, in canvas units.</summary>
    public const float Margin = 30;

    const int MaxBanners = 6;

    // Distance between the banners and the upper edge of the sidebar, and between the list and the lower edge.
    const float Inset = 34;
    const float BannerHeight = 512;
    const float IconSize = 246;
    const float Gap = 26;

    /// <summary>Adds the sidebar to the right edge of the screen.</summary>
    /// <param name="fadeImage">Image that covers the screen until the list is filled.</param>
    public static void AddMenuSidebar(this UiRect parent, MainMenu menu, UiImage fadeImage)
    {
        var board = parent.AddChild("Board");
        board.AnchorMin = new(1, 0);
        board.AnchorMax = Vector2.One;
        board.Pivot = new(1, .5f);
        board.OffsetMin = new(-Width - Margin, Margin);
        board.OffsetMax = new(-Margin);
        board.Add<UiImage>(image =>
        {
            image.StyleAsPanel(Palette.Milk);
            image.SliceScale = 1.2f;
        });
        AddBanners(board, menu);
        AddList(board, parent, menu, fadeImage);
    }

    static void AddBanners(UiRect board, MainMenu menu)
    {
        var frame = board.AddChild("Banners", size: new(Width - 40, BannerHeight), position: new(0, -Inset), anchor: new(.5f, 1));
        frame.Add<UiImage>().Colour = RgbaColour.Clear;
        frame.Add<UiMask>().Radius = 46;
        var view = frame.Add<BannerView>();
        menu.bannerView = view;

        var template = board.AddChild("Banner");
        template.Object.IsActive = false;
        var cell = template.Add<BannerCell>();
        cell.image = template.Add<UiImage>();
        cell.playButton = template.AddRoundIcon("Play", Icons.Play, Palette.Leaf, size: 150, new(26, 24), Vector2.Zero).Object;
        cell.lockFadeImage = AddShape(template, "Fade", Icons.Tile, Palette.Milk, .5f).Object;
        cell.lockIcon = AddShape(template, "Lock", Icons.Lock, Palette.Night, 1).Object;
        view.template = cell;

        var controller = frame.Add<BannerController>();
        controller.bannerView = view;
        controller.mainMenu = menu;
        controller.canvas = frame;
        controller.banners = [.. Catalogue.All.Where(static entry => !entry.IsComingSoon && !entry.isPuzzle).Take(MaxBanners)
            .Select(static entry => new BannerController.BannerData(Catalogue.GetBanner(entry)!, entry))];
    }

    static void AddList(UiRect board, UiRect screen, MainMenu menu, UiImage fadeImage)
    {
        var frame = board.AddChild("List").FillParent(new(20, Inset, 20, BannerHeight + Inset + Gap));
        frame.Add<UiImage>().Colour = RgbaColour.Clear;
        frame.Add<UiMask>(mask =>
        {
            mask.Radius = 30;
            mask.Softness = new(0, 14);
        });
        var scrollView = frame.Add<UiScrollView>();
        var grid = AddGrid(frame);
        scrollView.Content = grid.Require<UiRect>();
        AddMenuList(board, screen, grid, menu, fadeImage);
    }

    /// <summary>Adds the icons of the activities, in rows below each other.</summary>
    static UiGrid AddGrid(UiRect frame)
    {
        var content = frame.AddChild("Activities").StretchAlongTop();
        content.FitsHeight = true;
        content.OffsetMax = Vector2.Zero;
        content.OffsetMin = Vector2.Zero;
        var grid = content.Add<UiGrid>();
        grid.CellSize = new(IconSize);
        grid.Spacing = new(Gap);
        grid.ColumnCount = 3;
        grid.Align = Align.Upper;
        grid.Padding = new(8, 20, 8, 14);
        return grid;
    }

    /// <summary>Adds the components that fill the grid and let the player reorder it.</summary>
    static void AddMenuList(UiRect board, UiRect screen, UiGrid grid, MainMenu menu, UiImage fadeImage)
    {
        var frame = grid.Transform.Parent!.Object;
        var reorderable = frame.Add<ZeltReorderableList>();
        reorderable.ContentLayout = grid;
        reorderable.DraggableArea = screen;
        var list = frame.Add<ScrollViewMainMenu>();
        list.scrollViewContent = grid.Transform;
        list.itemTemplate = AddItem(board);
        list.reorderableList = reorderable;
        list.fadeImage = fadeImage;
        reorderable.OnElementDropped += list.HandleMenuItemDropped;
        menu.menu = list;
        menu.reorderableList = reorderable;
    }

    static SceneObject AddItem(UiRect board)
    {
        var rect = board.AddChild("Item", new(IconSize));
        rect.Object.IsActive = false;
        rect.Add<UiGroup>();
        // Young children press longer than a tap usually takes, so every touch that is shorter than a long press opens the activity.
        rect.Add<ZeltReorderableListElement>(static element => element.tapDetectionTime = element.longPressDetectionTime);
        var item = rect.Add<MainMenuScrollViewItem>();
        item.rectangularFrame = AddShape(rect, "Frame", Icons.Tile, Palette.Honey, 1);
        item.circularFrame = AddShape(rect, "Round frame", Icons.Disc, Palette.Sky, 1);
        item.circularFrame.ReceivesTouches = true;
        item.rectangularFrame.ReceivesTouches = true;
        item.playpackIcon = rect.AddChild("Icon", new(IconSize - 24)).Add<UiImage>(image => image.ReceivesTouches = false);
        item.rectangularFader = AddShape(rect, "Fader", Icons.Tile, Palette.Milk, .42f).Object;
        item.circularFader = AddShape(rect, "Round fader", Icons.Disc, Palette.Milk, .42f).Object;
        item.lockIcon = AddBadge(rect, "Lock", Icons.Lock, Palette.Night, size: 84, new(0, 0)).Object;
        item.dragIcon = AddBadge(rect, "Move", Icons.Move, Palette.Ocean, size: 104, new(1, 0)).Object;
        var egg = rect.AddChild("Coming", new(96), new(10, -8), new(1, 0));
        egg.Add<UiImage>().SetIcon(Assets.Get<Texture>("Pictures/Egg"));
        item.comingSoonIcon = egg.Object;
        var star = rect.AddChild("New", new(110), new(16, 16), new(1, 1));
        var rotatingStar = star.AddChild("Star").FillParent();
        rotatingStar.Add<UiImage>().SetIcon(UiTextures.Star, Palette.Carrot);
        star.Add<NewContentBadge>(badge => badge.rotatingStar = rotatingStar.Transform);
        item.newContentIcon = star.Object;
        return rect.Object;
    }

    static UiImage AddShape(UiRect parent, string name, Texture texture, Colour colour, float alpha) =>
        parent.AddChild(name).FillParent().Add<UiImage>().SetIcon(texture, ((RgbaColour)colour).WithAlpha(alpha));

    static UiRect AddBadge(UiRect parent, string name, Texture sign, Colour colour, float size, Vector2 corner)
    {
        var badge = parent.AddChild(name, new(size), default, corner);
        badge.Add<UiImage>().SetIcon(UiTextures.Disc, colour);
        badge.AddChild("Sign", new(size * .56f)).Add<UiImage>().SetIcon(sign);
        return badge;
    }
}
