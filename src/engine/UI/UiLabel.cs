namespace Toybox;

/// <summary>
/// Writes a text, in any script. <c>&lt;b&gt;</c> and <c>&lt;color=#rrggbb&gt;</c> in it make words bold and coloured.
/// </summary>
public sealed class UiLabel : UiGraphic, IUiSized
{
    string text = "";
    float size = 32;
    float minSize = 10;
    float lineHeight = TextLayout.LineHeight;
    Align align = Align.Centre;
    bool wraps = true;
    bool shrinksToFit;
    bool isBold;
    bool hasTags = true;
    bool? rightToLeft;
    ShapedText? shaped;
    TextLayout? layout;
    Vector2 availableSize;
    (float Width, float Height) measured;

    public UiLabel() => (Colour, ReceivesTouches) = (Palette.Night, false);

    public string Text
    {
        get => text;
        set => Set(ref text, value ?? "", reshape: true);
    }

    /// <summary>Height of the letters.</summary>
    public float Size
    {
        get => size;
        set => Set(ref size, value);
    }

    public Align Align
    {
        get => align;
        set => Set(ref align, value);
    }

    /// <summary>Breaks lines that are longer than the rectangle is wide.</summary>
    public bool Wraps
    {
        get => wraps;
        set => Set(ref wraps, value);
    }

    /// <summary>Writes smaller, down to <see cref="MinSize"/>, until the text has room.</summary>
    public bool ShrinksToFit
    {
        get => shrinksToFit;
        set => Set(ref shrinksToFit, value);
    }

    public float MinSize
    {
        get => minSize;
        set => Set(ref minSize, value);
    }

    /// <summary>From one line to the next, as a share of the size.</summary>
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

    /// <summary>Switched off, tags are written like other text.</summary>
    public bool HasTags
    {
        get => hasTags;
        set => Set(ref hasTags, value, reshape: true);
    }

    /// <summary>The order of mixed text; none lets each paragraph decide by its first letter.</summary>
    public bool? RightToLeft
    {
        get => rightToLeft;
        set => Set(ref rightToLeft, value, reshape: true);
    }

    /// <summary>The lines as they are laid out now.</summary>
    public IReadOnlyList<TextLine> Lines => Layout.Lines;

    /// <summary>The size that it is written in: smaller than <see cref="Size"/> where it had to fit.</summary>
    public float FittedSize => Layout.Size;

    public float PreferredWidth => MathF.Ceiling(Shaped.Width * size + .01f);

    internal override float Overhang
    {
        get
        {
            var more = Layout.Extent - availableSize;
            return MathF.Max(MathF.Max(more.X, more.Y), 0) + size * .2f;
        }
    }

    internal TextLayout Layout
    {
        get
        {
            var now = Rect.Size;
            if (layout is not null && now == availableSize) return layout;
            availableSize = now;
            float fitted = shrinksToFit ? TextLayout.FindSize(Shaped, availableSize, wraps, minSize, size, lineHeight) : size;
            return layout = new(Shaped, fitted, availableSize, align, wraps, lineHeight);
        }
    }

    ShapedText Shaped => shaped ??= new(text, hasTags, isBold, rightToLeft);

    public float PreferredHeightAt(float width)
    {
        if (measured.Height > 0 && measured.Width == width) return measured.Height;
        int lines = wraps ? Shaped.Break(width / size + 1e-3f, out _).Count : Shaped.Paragraphs;
        measured = (width, MathF.Ceiling(lines * size * lineHeight));
        return measured.Height;
    }

    /// <summary>The field whose text it shows, with the caret.</summary>
    internal UiTextField? Field { get; set; }

    internal override void Draw(UiBatch batch)
    {
        var area = Rect.Area;
        batch.AddText(Layout, area, Colour);
        if (Field is not { ShowsCaret: true } field) return;
        var foot = new Vector2(area.Min.X, area.Max.Y) + Layout.CaretAt(field.Caret);
        float height = Layout.Size;
        batch.Show(null, new(foot + new Vector2(0, -.2f * height), foot + new Vector2(.07f * height, .8f * height)), Colour);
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
