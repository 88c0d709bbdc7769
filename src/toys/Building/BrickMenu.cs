using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>
/// Menu of bricks at an edge of the screen. A tap drops a brick, and a drag pulls one out of the menu. Its vacuum cleaner removes all
/// bricks from the building.
/// </summary>
/// <param name="screen">Canvas of the menu, whose reference size is 1280 by 720 units.</param>
/// <param name="createBrick">Creates a brick in the scene, which is copied for each brick from the menu.</param>
/// <example>
/// <code>
/// var menu = new BrickMenu(AddCanvas("Menu", new(1280, 720), distance: 12).Rect, (shape, colour) => AddBrick(shape, colour));
/// menu.AddTopBar&lt;AlternatingColorBrickUIElement, DragOutController&gt;([new(BrickShape.Brick(2), [Palette.Poppy, Palette.Sky])]);
/// menu.AddVacuumButton(building).Clicked += building.Reset;
/// </code>
/// </example>
public sealed class BrickMenu(UiRect screen, Func<BrickShape, Colour, KiroBrick> createBrick)
{
    public const float SideBarWidth = SideBarColumns * SlotSize + 2 * BorderWidth;

    /// <summary>
    /// Height of the viewport of a menu at the right edge of the screen, in canvas units. Bricks outside the viewport are masked. A part of
    /// the last row is cut off, to show that the menu scrolls.
    /// </summary>
    internal const float ViewportHeight = 5 * SlotSize - 20;

    /// <summary>Width and height of a brick's slot in the menu, in canvas units.</summary>
    internal const float SlotSize = 108;

    const float BorderWidth = 10;

    // Length by which a menu extends beyond the edge of the screen, which hides the rounded corners on that side.
    const float OffscreenMargin = 40;

    const int SideBarColumns = 2;

    // Height of a side menu's panel, in canvas units. It exceeds the height of any screen.
    const float SideBarHeight = 2000;

    readonly BrickMenuButtons buttons = new(createBrick);

    public Colour Colour { get; init; } = Palette.Straw.Mix(Palette.Milk, .45f);

    /// <summary>Brick buttons of the menu, one for each kind of brick, in the order in which the kinds were added.</summary>
    public List<BrickUIElement> Buttons => buttons.All;

    /// <summary>Adds a horizontal brick menu along the upper edge of the screen. It scrolls if it contains more bricks than fit.</summary>
    /// <param name="maxVisibleBricks">Can be fractional, to show a part of the next brick.</param>
    public UiRect AddTopBar<TButton, TDragOut>(IReadOnlyList<BrickMenuItem> items, float maxVisibleBricks = 8)
        where TButton : AlternatingColorBrickUIElement, new() where TDragOut : DragOutController, new()
    {
        Vector2 viewportSize = new(MathF.Min(maxVisibleBricks, items.Count) * SlotSize, SlotSize);
        var panelSize = viewportSize + new Vector2(2 * BorderWidth);
        return AddMenu<TButton, TDragOut>(new(BrickMenuEdge.Top, panelSize, viewportSize, Columns: items.Count), items);
    }

    /// <summary>
    /// Adds a brick menu with two columns along the right edge of the screen. It is scrolled by drags or with two arrow buttons.
    /// </summary>
    public UiRect AddSideBar<TButton, TDragOut>(IReadOnlyList<BrickMenuItem> items)
        where TButton : AlternatingColorBrickUIElement, new() where TDragOut : DragOutController, new()
    {
        Vector2 panelSize = new(SideBarWidth, SideBarHeight);
        Vector2 viewportSize = new(SideBarColumns * SlotSize, ViewportHeight);
        return AddMenu<TButton, TDragOut>(new(BrickMenuEdge.Right, panelSize, viewportSize, SideBarColumns), items);
    }

    /// <summary>
    /// Adds a button with a vacuum cleaner that removes all bricks from the building. The button is enabled while there are bricks to
    /// remove.
    /// </summary>
    /// <param name="position">Position relative to the upper right corner of the screen.</param>
    public UiButton AddVacuumButton(BrickBuilding building, Vector2 position, Colour? colour = null, float size = 104) =>
        screen.AddVacuumButton(building, position, colour ?? Palette.Plum, size);

    /// <summary>Wobbles all brick buttons of the menu, to draw the attention of an idle player to it.</summary>
    public void WobbleButtons() => Buttons.ForEach(static button => button.Wobble());

    /// <summary>Arrangement of a brick menu on the screen. Sizes are in canvas units.</summary>
    /// <param name="PanelSize">Size of the part of the menu on the screen.</param>
    /// <param name="ViewportSize">Size of the area in which bricks are visible.</param>
    readonly record struct Layout(BrickMenuEdge Edge, Vector2 PanelSize, Vector2 ViewportSize, int Columns);

    /// <summary>Adds a brick menu at an edge of the screen. A vertical menu has arrow buttons.</summary>
    UiRect AddMenu<TButton, TDragOut>(Layout layout, IReadOnlyList<BrickMenuItem> items)
        where TButton : AlternatingColorBrickUIElement, new() where TDragOut : DragOutController, new()
    {
        var (edge, panelSize, viewportSize, columns) = layout;
        int rows = (items.Count + columns - 1) / columns;
        var panel = AddPanel(edge, panelSize);
        var viewport = AddViewport(edge, panel, viewportSize);
        var content = viewport.AddChild("Bricks", new Vector2(columns, rows) * SlotSize, default, edge.ScrollStart);
        if (edge.IsVertical) BrickMenuArrows.Add(panel, viewport, content, scrollDistance: rows * SlotSize - viewportSize.Y);
        AddScrolling<TDragOut>(edge, panel, viewport, content);
        buttons.Add<TButton>(content, items, columns);
        return panel;
    }

    /// <summary>Adds the background panel of a menu. The panel extends beyond the edge of the screen.</summary>
    UiRect AddPanel(BrickMenuEdge edge, Vector2 visibleSize)
    {
        var offscreenPart = edge.Outward * OffscreenMargin;
        return screen.AddPanel("Menu", Colour, visibleSize + offscreenPart, position: offscreenPart, edge.OuterAnchor).Rect;
    }

    /// <summary>Adds the viewport of a menu: a mask that hides all bricks outside it.</summary>
    static UiRect AddViewport(BrickMenuEdge edge, UiRect panel, Vector2 size)
    {
        var viewport = panel.AddChild("Window", size, edge.Outward * BorderWidth, edge.InnerAnchor);
        viewport.Add<UiImage>().Colour = RgbaColour.Clear;
        viewport.Add<UiMask>();
        return viewport;
    }

    /// <summary>Adds drag gestures to the menu: a drag along the menu scrolls it, and a drag across it pulls out a brick.</summary>
    static void AddScrolling<TDragOut>(BrickMenuEdge edge, UiRect panel, UiRect viewport, UiRect content)
        where TDragOut : DragOutController, new()
    {
        var scrollRect = viewport.Add<MultiEventMultiTouchScrollRect>();
        scrollRect.IsHorizontal = !edge.IsVertical;
        scrollRect.IsVertical = edge.IsVertical;
        var dragOut = viewport.Add<TDragOut>();
        dragOut.scrollRect = scrollRect;
        dragOut.menuWrapperRect = panel;
        dragOut.dragOutDir = edge.DragOutDirection;
        scrollRect.Content = content;
    }
}
