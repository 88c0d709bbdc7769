using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>
/// Brick menu at an edge of the screen. Tapping a brick drops it into the scene, and dragging pulls it out of the menu. An optional vacuum
/// cleaner button clears the building.
/// </summary>
/// <param name="screen">Canvas of the menu, with a reference size of 1280 by 720 units.</param>
/// <param name="createBrick">Creates the brick prefab for a shape and colour, which is instantiated for each brick from the menu.</param>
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
    /// Viewport height of a menu on the right of the screen, in canvas units. Cuts off part of the last row, as a hint that the menu
    /// scrolls.
    /// </summary>
    internal const float ViewportHeight = 5 * SlotSize - 20;

    /// <summary>Width and height of a menu slot, in canvas units.</summary>
    internal const float SlotSize = 108;

    const float BorderWidth = 10;

    // Length by which a menu extends beyond the edge of the screen, which hides the rounded corners on that side.
    const float OffscreenMargin = 40;

    const int SideBarColumns = 2;

    // Height of a side menu's panel, in canvas units. It exceeds the height of any screen.
    const float SideBarHeight = 2000;

    readonly BrickMenuButtons buttons = new(createBrick);

    public Colour Colour { get; init; } = Palette.Straw.Mix(Palette.Milk, .45f);

    /// <summary>Buttons of the menu, one for each <see cref="BrickMenuItem"/>, in the order in which they were added.</summary>
    public List<BrickUIElement> Buttons => buttons.All;

    /// <summary>Adds a horizontal brick menu along the top of the screen. Scrolls if not all bricks fit.</summary>
    /// <param name="maxVisibleBricks">Maximum number of visible bricks. Use a fraction to show part of the next brick.</param>
    public UiRect AddTopBar<TButton, TDragOut>(IReadOnlyList<BrickMenuItem> items, float maxVisibleBricks = 8)
        where TButton : AlternatingColorBrickUIElement, new() where TDragOut : DragOutController, new()
    {
        Vector2 viewportSize = new(MathF.Min(maxVisibleBricks, items.Count) * SlotSize, SlotSize);
        var panelSize = viewportSize + new Vector2(2 * BorderWidth);
        return AddMenu<TButton, TDragOut>(new(BrickMenuEdge.Top, panelSize, viewportSize, Columns: items.Count), items);
    }

    /// <summary>Adds a two-column brick menu along the right of the screen. Scrolls by dragging or with arrow buttons.</summary>
    public UiRect AddSideBar<TButton, TDragOut>(IReadOnlyList<BrickMenuItem> items)
        where TButton : AlternatingColorBrickUIElement, new() where TDragOut : DragOutController, new()
    {
        Vector2 panelSize = new(SideBarWidth, SideBarHeight);
        Vector2 viewportSize = new(SideBarColumns * SlotSize, ViewportHeight);
        return AddMenu<TButton, TDragOut>(new(BrickMenuEdge.Right, panelSize, viewportSize, SideBarColumns), items);
    }

    /// <summary>
    /// Adds a vacuum cleaner button for removing all bricks from a building. Enabled only while there are bricks to remove. The caller must
    /// connect it to <see cref="BrickBuilding.Reset"/>.
    /// </summary>
    /// <param name="position">Position relative to the top right corner of the screen.</param>
    public UiButton AddVacuumButton(BrickBuilding building, Vector2 position, Colour? colour = null, float size = 104) =>
        screen.AddVacuumButton(building, position, colour ?? Palette.Plum, size);

    /// <summary>Wobbles all buttons of the menu, as a prompt for an idle player.</summary>
    public void WobbleButtons() => Buttons.ForEach(static button => button.Wobble());

    /// <summary>Layout of a brick menu. Sizes are in canvas units.</summary>
    /// <param name="PanelSize">Size of the on-screen part of the menu.</param>
    /// <param name="ViewportSize">Size of the area in which bricks are visible.</param>
    readonly record struct Layout(BrickMenuEdge Edge, Vector2 PanelSize, Vector2 ViewportSize, int Columns);

    /// <summary>Adds a brick menu along an edge of the screen. Vertical menus get arrow buttons.</summary>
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

    /// <summary>Adds the menu's background panel, which extends off-screen to hide its rounded corners on that side.</summary>
    UiRect AddPanel(BrickMenuEdge edge, Vector2 visibleSize)
    {
        var offscreenPart = edge.Outward * OffscreenMargin;
        return screen.AddPanel("Menu", Colour, visibleSize + offscreenPart, position: offscreenPart, edge.OuterAnchor).Rect;
    }

    /// <summary>Adds the menu's viewport: a mask that hides the bricks outside it.</summary>
    static UiRect AddViewport(BrickMenuEdge edge, UiRect panel, Vector2 size)
    {
        var viewport = panel.AddChild("Window", size, edge.Outward * BorderWidth, edge.InnerAnchor);
        viewport.Add<UiImage>().Colour = RgbaColour.Clear;
        viewport.Add<UiMask>();
        return viewport;
    }

    /// <summary>Adds drag gestures to the menu. Dragging along the menu scrolls it, and dragging across it pulls out a brick.</summary>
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
