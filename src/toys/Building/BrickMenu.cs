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
    /// <summary>Width and height of a brick's slot in the menu, in canvas units.</summary>
    internal const float SlotSize = 108;

    const float BorderWidth = 10;

    /// <summary>
    /// Height of the viewport of a menu at the right edge of the screen, in canvas units. Bricks outside the viewport are masked.
    /// </summary>
    internal const float ViewportHeight = 5 * SlotSize - 20;

    /// <summary>Number of columns in a menu that <see cref="AddSideBar"/> adds.</summary>
    const int Columns = 2;

    // Length of the part of a menu that lies beyond the edge of the screen, so that no rounded corners show there.
    const float OffscreenMargin = 40;

    // Exceeds the height of any screen.
    const float SideBarHeight = 2000;

    public const float SideBarWidth = Columns * SlotSize + 2 * BorderWidth;

    // Icon of the vacuum cleaner button. It shows how the hose sucks in bricks, so that children understand it without reading.
    static readonly Texture vacuumIcon = Texture.FromSvg("""
        <svg viewBox="0 0 128 128" fill="none" stroke="#fff" stroke-linecap="round" stroke-linejoin="round">
        <path d="M96 28Q110 12 126 12" stroke-width="24"/><path d="M58 22 102 66 110 20Z" fill="#fff" stroke-width="10"/>
        <g stroke-width="6"><path d="M3 90h56v34H3ZM11 90v-10h13v10M38 90v-10h13v10" fill="#E8402C"/>
        <path d="M74 80 101 92 90 118 63 106Z" fill="#2C7BE0"/><path d="M32 38 57 49 46 74 21 63Z" fill="#FFC914"/></g></svg>
        """, width: 128, height: 128);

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
        return AddMenu<TButton, TDragOut>(BrickMenuEdge.Top, panelSize, viewportSize, items, columns: items.Count);
    }

    /// <summary>
    /// Adds a brick menu with two columns along the right edge of the screen. It is scrolled by drags or with two arrow buttons.
    /// </summary>
    public UiRect AddSideBar<TButton, TDragOut>(IReadOnlyList<BrickMenuItem> items)
        where TButton : AlternatingColorBrickUIElement, new() where TDragOut : DragOutController, new()
    {
        Vector2 panelSize = new(SideBarWidth, SideBarHeight);
        Vector2 viewportSize = new(Columns * SlotSize, ViewportHeight);
        return AddMenu<TButton, TDragOut>(BrickMenuEdge.Right, panelSize, viewportSize, items, Columns);
    }

    /// <summary>Adds a brick menu at an edge of the screen. A vertical menu has arrow buttons.</summary>
    /// <param name="panelSize">Size of the part of the menu on the screen, in canvas units.</param>
    /// <param name="viewportSize">Size of the area in which bricks are visible, in canvas units.</param>
    UiRect AddMenu<TButton, TDragOut>(BrickMenuEdge edge, Vector2 panelSize, Vector2 viewportSize, IReadOnlyList<BrickMenuItem> items,
        int columns) where TButton : AlternatingColorBrickUIElement, new() where TDragOut : DragOutController, new()
    {
        int rows = (items.Count + columns - 1) / columns;
        var panel = AddPanel(edge, panelSize);
        var viewport = AddViewport(edge, panel, viewportSize);
        var content = viewport.AddChild("Bricks", new Vector2(columns, rows) * SlotSize, default, edge.ScrollStart);
        if (edge.IsVertical) BrickMenuArrows.Add(panel, viewport, content, scrollDistance: rows * SlotSize - viewportSize.Y);
        AddScrolling<TDragOut>(edge, panel, viewport, content);
        buttons.Add<TButton>(content, items, columns);
        return panel;
    }

    /// <summary>
    /// Adds a button with a vacuum cleaner that removes all bricks from the building. The button is enabled while there are bricks to
    /// remove.
    /// </summary>
    /// <param name="position">Position relative to the upper right corner of the screen.</param>
    public UiButton AddVacuumButton(BrickBuilding building, Vector2 position, Colour? colour = null, float size = 104)
    {
        var button = screen.AddRoundButton("Vacuum", vacuumIcon, colour ?? Palette.Plum, size, position, new(1, 1));
        building.resetButton = button;
        return button;
    }

    /// <summary>Wobbles all brick buttons of the menu, to draw the attention of an idle player to it.</summary>
    public void WobbleButtons() => Buttons.ForEach(static button => button.Wobble());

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

    /// <summary>Lets the player scroll the menu by drags along it, and pull bricks out of it by drags across it.</summary>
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
