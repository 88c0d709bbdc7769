namespace Toybox;

/// <summary>
/// Displays a text in any script. The tags <c>&lt;b&gt;</c> and <c>&lt;color=#rrggbb&gt;</c> format words as bold or coloured.
/// </summary>
public sealed class UiLabel : UiGraphic, IUiSized
{
    string text = "";
    float fontSize = 32;
    float minFontSize = 10;
    float lineHeight = TextLayout.LineHeight;
    Align align = Align.Centre;
    bool wraps = true;
    bool shrinksToFit;
    bool isBold;
    bool hasTags = true;
    bool? rightToLeft;
    ShapedText? shaped;
    TextLayout? layout;

    // Size of the rectangle for which the text was laid out.
    Vector2 availableSize;

    // Preferred height for the most recently requested width.
    (float Width, float Height) measured;

    public UiLabel()
    {
        Colour = Palette.Night;
        ReceivesTouches = false;
    }

    public string Text
    {
        get => text;
        set => Set(ref text, value ?? "", reshape: true);
    }

    /// <summary>Font size, in canvas units.</summary>
    public float FontSize
    {
        get => fontSize;
        set => Set(ref fontSize, value);
    }

    public Align Align
    {
        get => align;
        set => Set(ref align, value);
    }

    /// <summary>Whether long lines are wrapped at the width of the rectangle.</summary>
    public bool Wraps
    {
        get => wraps;
        set => Set(ref wraps, value);
    }

    /// <summary>Whether the font size is reduced until the text fits into the rectangle.</summary>
    public bool ShrinksToFit
    {
        get => shrinksToFit;
        set => Set(ref shrinksToFit, value);
    }

    /// <summary>Minimum font size in canvas units, used if <see cref="ShrinksToFit"/> is true.</summary>
    public float MinFontSize
    {
        get => minFontSize;
        set => Set(ref minFontSize, value);
    }

    /// <summary>Line spacing, as a fraction of the font size.</summary>
    public float LineHeight
    {
        get => lineHeight;
        set => Set(ref lineHeight, value);
    }

    public bool IsBold
    {
        get => isBold;
        set => Set(ref isBold, value, reshape: true);
    }

    /// <summary>Whether formatting tags are interpreted. If false, they are displayed as text.</summary>
    public bool ParsesTags
    {
        get => hasTags;
        set => Set(ref hasTags, value, reshape: true);
    }

    /// <summary>Whether the text is right-to-left. Null uses the direction of the first letter in each paragraph.</summary>
    public bool? IsRightToLeft
    {
        get => rightToLeft;
        set => Set(ref rightToLeft, value, reshape: true);
    }

    /// <summary>Lines of the text in their current layout.</summary>
    public IReadOnlyList<TextLine> Lines => Layout.Lines;

    /// <summary>Actual font size, which can be smaller than <see cref="FontSize"/> if <see cref="ShrinksToFit"/> is true.</summary>
    public float FittedFontSize => Layout.FontSize;

    public float PreferredWidth => MathF.Ceiling(Shaped.Width * fontSize + .01f);

    internal override float DrawMargin
    {
        get
        {
            var excess = Layout.Extent - availableSize;
            return MathF.Max(MathF.Max(excess.X, excess.Y), 0) + fontSize * .2f;
        }
    }

    internal TextLayout Layout
    {
        get
        {
            var currentSize = Rect.Size;
            if (layout is not null && currentSize == availableSize) return layout;
            availableSize = currentSize;
            float fittedSize = shrinksToFit
                ? TextLayout.FindSize(Shaped, availableSize, wraps, minFontSize, fontSize, lineHeight)
                : fontSize;
            layout = new(Shaped, fittedSize, availableSize, align, wraps, lineHeight);
            return layout;
        }
    }

    ShapedText Shaped => shaped ??= new(text, hasTags, isBold, rightToLeft);

    public float PreferredHeightAt(float width)
    {
        if (measured.Height > 0 && measured.Width == width) return measured.Height;
        int lines = wraps ? Shaped.BreakLines(width / fontSize + 1e-3f).Count : Shaped.ParagraphCount;
        measured = (width, MathF.Ceiling(lines * fontSize * lineHeight));
        return measured.Height;
    }

    /// <summary>Text field to which the label belongs, or null. The label displays its text and caret.</summary>
    internal UiTextField? Field { get; set; }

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

    void Set<T>(ref T field, T value, bool reshape = false)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        layout = null;
        measured = default;
        if (reshape) shaped = null;
    }
}
