namespace Toybox;

/// <summary>Renders text in the world. The text is cached in a texture until it changes.</summary>
public sealed class TextRenderer : FlatRenderer
{
    // Margin of the texture, as a fraction of the font size.
    const float BorderFraction = .25f;

    string text = "";
    float fontSize = .5f;
    Vector2? boxSize;
    Align align = Align.Centre;
    bool isBold;
    TextLayout? layout;
    Texture? texture;
    RgbaColour drawnColour;

    public TextRenderer() => Colour = Palette.Night;

    public string Text
    {
        get => text;
        set => Set(ref text, value ?? "");
    }

    /// <summary>Font size, in world units.</summary>
    public float FontSize
    {
        get => fontSize;
        set => Set(ref fontSize, value);
    }

    /// <summary>Size of the text box, in which the text is wrapped and aligned. Null fits the box to the text.</summary>
    public Vector2? BoxSize
    {
        get => boxSize;
        set => Set(ref boxSize, value);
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

    /// <summary>
    /// Pivot of the text box, which is placed at the object's position. (0, 0) is the lower left corner, (1, 1) the upper right corner.
    /// </summary>
    public Vector2 Pivot { get; set; } = new(.5f);

    /// <summary>Whether the text always faces the camera (billboard), regardless of the object's rotation.</summary>
    public bool FacesCamera { get; set; }

    /// <summary>Lines of the text in their current layout.</summary>
    public IReadOnlyList<TextLine> Lines => Layout.Lines;

    public override Bounds Bounds
    {
        get
        {
            var extent = Extent;
            var min = -extent * Pivot;
            var box = new Bounds(new(min, 0), new(min + extent, 0)).Transformed(Transform.LocalToWorld);
            if (!FacesCamera) return box;
            // The bounds are large enough for any rotation.
            var radius = new Vector3(extent.Length() * Transform.Scale.X);
            return new(Transform.Position - radius, Transform.Position + radius);
        }
    }

    Vector2 Extent => boxSize ?? Layout.Extent;

    // Margin of the texture, for glyphs that extend beyond their line.
    float Border => fontSize * BorderFraction;

    TextLayout Layout
    {
        get
        {
            if (layout is not null) return layout;
            var shaped = new ShapedText(text, hasTags: true, isBold, rightToLeft: null);
            var ownSize = new Vector2(shaped.Width, shaped.ParagraphCount * TextLayout.LineHeight) * fontSize;
            layout = new(shaped, fontSize, boxSize ?? ownSize, align, wraps: boxSize is not null);
            return layout;
        }
    }

    internal override void Draw(SpriteBatch batch)
    {
        if (text == "") return;
        // If the text contains coloured words, the texture has the final colours. Otherwise, it is white, and the colour is applied when it
        // is drawn.
        var colour = FinalColour;
        bool hasColouredWords = Layout.Glyphs.Exists(static glyph => glyph.Colour is not null);
        UpdateTexture(hasColouredWords ? colour.WithAlpha(1) : RgbaColour.White);
        batch.StartDrawCall(this, texture);

        var tint = hasColouredWords ? RgbaColour.White.WithAlpha(colour.Alpha) : colour;
        var (right, up) = GetAxes(batch.Camera, FacesCamera);
        var corner = -Extent * Pivot - new Vector2(Border);
        var quadSize = Extent + new Vector2(2 * Border);
        var position = Transform.LocalToWorld.Translation + right * corner.X + up * corner.Y;
        batch.AddQuad(position, right * quadSize.X, up * quadSize.Y, tint, TextureArea.Whole);
    }

    void UpdateTexture(RgbaColour textureColour)
    {
        if (texture is not null && textureColour == drawnColour) return;
        drawnColour = textureColour;
        texture = TextTexture.Create(Layout, Extent, Border, textureColour);
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        layout = null;
        texture = null;
    }
}
