namespace Toybox;

/// <summary>
/// Text label, for any script. The tags <c>&lt;b&gt;</c> and <c>&lt;color=#rrggbb&gt;</c> format words as bold or coloured.
/// </summary>
public sealed class UiLabel : UiGraphic, IUiSized
{
    // Tolerance for rounding errors in the width, in canvas units.
    const float WidthTolerance = .01f;

    // Maximum distance by which glyphs extend beyond the layout, as a fraction of the font size.
    const float MaxGlyphOverhang = .2f;

    /// <summary>Cached text layout, with the rectangle size for which it was calculated.</summary>
    readonly record struct FittedLayout(Vector2 AvailableSize, TextLayout Layout);

    string text = "";
    bool isBold;
    bool hasTags = true;
    bool? rightToLeft;
    TextStyle style = TextStyle.Default;

    // Cached text and layout for the current settings. Null after the settings have changed.
    ShapedText? shaped;
    FittedLayout? fitted;

    // Preferred height for the most recently requested width.
    (float Width, float Height) measured;

    public UiLabel()
    {
        Colour = Palette.Night;
        ReceivesTouches = false;
    }

    public string Text { get => text; set => Reshape(ref text, value ?? ""); }

    public bool IsBold { get => isBold; set => Reshape(ref isBold, value); }

    /// <summary>Whether formatting tags are parsed. If false, they are displayed as text.</summary>
    public bool ParsesTags { get => hasTags; set => Reshape(ref hasTags, value); }

    /// <summary>Whether the text is right-to-left. Null detects the direction of each paragraph from its first letter.</summary>
    public bool? IsRightToLeft { get => rightToLeft; set => Reshape(ref rightToLeft, value); }

    /// <summary>Font size, in canvas units.</summary>
    public float FontSize { get => style.FontSize; set => SetStyle(style with { FontSize = value }); }

    public Align Align { get => style.Align; set => SetStyle(style with { Align = value }); }

    /// <summary>Whether long lines are wrapped at the width of the rectangle.</summary>
    public bool Wraps { get => style.Wraps; set => SetStyle(style with { Wraps = value }); }

    /// <summary>Whether the font size is reduced until the text fits into the rectangle.</summary>
    public bool ShrinksToFit { get => style.ShrinksToFit; set => SetStyle(style with { ShrinksToFit = value }); }

    /// <summary>Minimum font size if <see cref="ShrinksToFit"/> is true, in canvas units.</summary>
    public float MinFontSize { get => style.MinFontSize; set => SetStyle(style with { MinFontSize = value }); }

    /// <summary>Line spacing, as a fraction of the font size.</summary>
    public float LineHeight { get => style.LineHeight; set => SetStyle(style with { LineHeight = value }); }

    /// <summary>Lines of the text in their current layout.</summary>
    public IReadOnlyList<TextLine> Lines => Layout.Lines;

    /// <summary>
    /// Actual font size, in canvas units. Can be smaller than <see cref="FontSize"/> if <see cref="ShrinksToFit"/> is true.
    /// </summary>
    public float FittedFontSize => Layout.FontSize;

    public float PreferredWidth => MathF.Ceiling(Shaped.Width * FontSize + WidthTolerance);

    /// <summary>Text field whose text and caret the label displays, or null.</summary>
    internal UiTextField? Field { get; set; }

    internal override float DrawMargin
    {
        get
        {
            var (availableSize, layout) = Fitted;
            var excess = layout.Extent - availableSize;
            return MathF.Max(MathF.Max(excess.X, excess.Y), 0) + FontSize * MaxGlyphOverhang;
        }
    }

    internal TextLayout Layout => Fitted.Layout;

    FittedLayout Fitted
    {
        get
        {
            var size = Rect.Size;
            if (fitted is { } current && current.AvailableSize == size) return current;
            var updated = new FittedLayout(size, style.Layout(Shaped, size));
            fitted = updated;
            return updated;
        }
    }

    ShapedText Shaped => shaped ??= new(text, hasTags, isBold, rightToLeft);

    public float PreferredHeightAt(float width)
    {
        if (measured.Height > 0 && measured.Width == width) return measured.Height;
        measured = (width, style.MeasureHeight(Shaped, width));
        return measured.Height;
    }

    internal override void Draw(UiBatch batch)
    {
        var area = Rect.Area;
        batch.AddText(Layout, area, Colour);
        if (Field is { ShowsCaret: true } field) DrawCaret(batch, new Vector2(area.Min.X, area.Max.Y) + Layout.CaretAt(field.Caret));
    }

    void DrawCaret(UiBatch batch, Vector2 position)
    {
        // Dimensions of the caret as fractions of the font size.
        const float CaretWidth = .07f;
        const float CaretBottom = -.2f;
        const float CaretTop = .8f;
        var min = position + new Vector2(0, CaretBottom * FittedFontSize);
        var max = position + new Vector2(CaretWidth * FittedFontSize, CaretTop * FittedFontSize);
        batch.AddImage(texture: null, new(min, max), Colour);
    }

    // Changes a setting that affects the glyphs, so that the text must be shaped again.
    void Reshape<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        shaped = null;
        DiscardLayout();
    }

    void SetStyle(TextStyle newStyle)
    {
        if (newStyle == style) return;
        style = newStyle;
        DiscardLayout();
    }

    void DiscardLayout()
    {
        fitted = null;
        measured = default;
    }
}
