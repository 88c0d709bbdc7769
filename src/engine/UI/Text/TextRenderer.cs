namespace Toybox;

/// <summary>A text that stands in the world, with the middle of its rectangle in its place.</summary>
public sealed class TextRenderer : Renderer
{
    static readonly List<TextRenderer> all = [];

    string text = "";
    float size = 1;
    Vector2? room;
    Align align = Align.Centre;
    bool isBold;
    TextLayout? layout;

    internal static IReadOnlyList<TextRenderer> All => all;

    public string Text
    {
        get => text;
        set => Set(ref text, value ?? "");
    }

    /// <summary>Height of the letters in units.</summary>
    public float Size
    {
        get => size;
        set => Set(ref size, value);
    }

    /// <summary>The room in which lines are broken and aligned; none takes what the text needs.</summary>
    public Vector2? Room
    {
        get => room;
        set => Set(ref room, value);
    }

    public Align Align
    {
        get => align;
        set => Set(ref align, value);
    }

    public bool IsBold
    {
        get => isBold;
        set => Set(ref isBold, value);
    }

    public Tint Colour { get; set; } = Palette.Night;

    /// <summary>The lines as they are laid out now.</summary>
    public IReadOnlyList<TextLine> Lines => Layout.Lines;

    public override Bounds Bounds => new Bounds(new(Area.Low, 0), new(Area.High, 0)).At(Transform.ToWorld);

    internal UiArea Area
    {
        get
        {
            var half = (room ?? Layout.Extent) / 2;
            return new(-half, half);
        }
    }

    internal TextLayout Layout
    {
        get
        {
            if (layout is not null) return layout;
            var shaped = new ShapedText(text, hasTags: true, isBold, rightToLeft: null);
            var own = room ?? new Vector2(shaped.Width, shaped.Paragraphs * TextLayout.LineHeight) * size;
            return layout = new(shaped, size, own, align, wraps: room is not null);
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        all.Add(this);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        all.Remove(this);
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        (field, layout) = (value, null);
    }
}
