using Mobbi;

namespace Toybox.Toys.Stickers;

/// <summary>
/// Creates the panel at the top of a sticker game, with the sticker tray and the buttons to the right of it. All sizes are in canvas units.
/// </summary>
static class StickerPanel
{
    /// <summary>Width and height of a sticker's button in the tray.</summary>
    public const float TrayButtonSize = 216;

    const float Height = 270;

    // The upper left corner is reserved for the home button.
    const float Left = 300;
    const float RightMargin = 24;
    const float ButtonSize = 180;
    const float Spacing = 16;
    const float TopMargin = 18;

    // Insets of the viewport in which the stickers scroll.
    static readonly UiInsets windowInsets = new(22, 26, 22, 18);

    static readonly Texture vacuumIcon = RenderIcon("""
        <path d='M40 22 H76 L90 52 H26 Z' fill='#fff' stroke='#fff' stroke-width='8' stroke-linejoin='round'/>
        <path d='M34 74 L58 62 L82 74 M34 102 L58 90 L82 102' fill='none' stroke='#fff' stroke-width='12' stroke-linecap='round' stroke-linejoin='round'/>
        """);

    static readonly Texture sheetsIcon = RenderIcon("""
        <rect x='16' y='16' width='62' height='74' rx='8' fill='none' stroke='#fff' stroke-width='11'/>
        <rect x='42' y='38' width='62' height='74' rx='8' fill='#fff' stroke='#fff' stroke-width='8'/>
        """);

    /// <summary>Adds an empty panel at the top of the screen.</summary>
    public static UiRect Add(UiRect gameRect)
    {
        var upperEdge = gameRect.AddChild("Upper edge");
        upperEdge.AnchorMin = new(0, 1);
        upperEdge.AnchorMax = Vector2.One;
        upperEdge.OffsetMin = new(Left, -Height);
        upperEdge.OffsetMax = new(-RightMargin, 0);
        return upperEdge.AddChild("Tray").FillParent();
    }

    /// <summary>Adds the sticker tray and the buttons to the panel of a sticker game.</summary>
    /// <param name="colour">Colour of the tray.</param>
    /// <param name="hasOneSheet">Whether the game has only one background sheet, and therefore no button for the next one.</param>
    public static void Fill(StickerGame game, Colour colour, bool hasOneSheet)
    {
        const float Margin = 4;
        const float TrayMargin = 28;
        float swapButtonWidth = hasOneSheet ? 0 : ButtonSize + Spacing;
        game.swapBGButton = AddButton(game.uiPanel, "Next sheet", sheetsIcon, Palette.Leaf, x: -Margin);
        game.swapBGButton.Object.IsActive = !hasOneSheet;
        game.hooverButton = AddButton(game.uiPanel, "Vacuum", vacuumIcon, Palette.Plum, x: -swapButtonWidth - Margin);
        AddTray(game, colour, rightMargin: swapButtonWidth + ButtonSize + TrayMargin);
    }

    static UiButton AddButton(UiRect panel, string name, Texture icon, Colour colour, float x) =>
        panel.AddRoundButton(name, icon, colour, ButtonSize, new(x, -TopMargin), new(1, .5f));

    static void AddTray(StickerGame game, Colour colour, float rightMargin)
    {
        var plate = game.uiPanel.AddChild("Plate").FillParent(new(0, 0, rightMargin, TopMargin));
        plate.Add<UiImage>().StyleAsPanel(colour);
        var window = plate.AddChild("Window").FillParent(windowInsets);
        window.Add<UiImage>().Colour = RgbaColour.Clear;
        window.Add<UiMask>().Radius = 40;
        var content = AddContent(window);
        game.scrollView = AddScrollView(window, content);
        game.scrollView.menuWrapperRect = plate;
        game.scrollView.game = game;
    }

    /// <summary>Adds the scrolling content of the sticker tray: a row that grows with its stickers.</summary>
    static UiRect AddContent(UiRect window)
    {
        var content = window.AddChild("Content", new(TrayButtonSize + Spacing), default, new(0, .5f));
        content.FitsWidth = true;
        content.Add<UiRow>().Spacing = Spacing;
        return content;
    }

    static StickersScrollViewController AddScrollView(UiRect window, UiRect content)
    {
        var scrollRect = window.Add<MultiEventMultiTouchScrollRect>();
        scrollRect.Content = content;
        scrollRect.IsHorizontal = true;
        scrollRect.IsVertical = false;
        var scrollView = window.Add<StickersScrollViewController>();
        scrollView.scrollRect = scrollRect;
        scrollView.content = content.Transform;
        return scrollView;
    }

    static Texture RenderIcon(string shapes) =>
        Texture.FromSvg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 128 128'>{shapes}</svg>", width: 128, height: 128);
}
