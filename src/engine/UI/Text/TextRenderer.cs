using SkiaSharp;

namespace Toybox;

/// <summary>A text that stands in the world. It is drawn into a picture once and kept while it shows.</summary>
public sealed class TextRenderer : FlatRenderer
{
    // Height of the letters in the picture, and how large that may grow.
    const float LetterPixels = 96;
    const float MaxTextureSize = 2048;

    string text = "";
    float size = .5f;
    Vector2? boxSize;
    Align align = Align.Centre;
    bool isBold;
    TextLayout? layout;
    Texture? picture;
    Tint drawnColour;

    public TextRenderer() => Colour = Palette.Night;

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

    /// <summary>The point of its room that stands on the object, as shares from the lower left.</summary>
    public Vector2 Pivot { get; set; } = new(.5f);

    /// <summary>Turns to the camera whatever way its object is turned.</summary>
    public bool FacesCamera { get; set; }

    /// <summary>The lines as they are laid out now.</summary>
    public IReadOnlyList<TextLine> Lines => Layout.Lines;

    public override Bounds Bounds
    {
        get
        {
            var low = -Extent * Pivot;
            var extent = Extent;
            var box = new Bounds(new(low, 0), new(low + extent, 0)).Transformed(Transform.ToWorld);
            if (!FacesCamera) return box;
            var reach = new Vector3(extent.Length() * Transform.Scale.X);
            return new(Transform.Position - reach, Transform.Position + reach);
        }
    }

    Vector2 Extent => boxSize ?? Layout.Extent;

    TextLayout Layout
    {
        get
        {
            if (layout is not null) return layout;
            var shaped = new ShapedText(text, hasTags: true, isBold, rightToLeft: null);
            var own = boxSize ?? new Vector2(shaped.Width, shaped.Paragraphs * TextLayout.LineHeight) * size;
            return layout = new(shaped, size, own, align, wraps: boxSize is not null);
        }
    }

    internal override void Draw(SpriteBatch batch)
    {
        if (text == "") return;
        var extent = Extent;
        // Letters reach a little beyond their lines.
        float border = size * .25f;
        // Words of their own colour would be coloured twice.
        var colour = FinalColour;
        bool isColourful = Layout.Letters.Exists(static letter => letter.Colour is not null);
        var ink = isColourful ? colour.WithAlpha(1) : Tint.White;
        if (picture is null || ink != drawnColour) picture = Draw(Layout, extent, border, drawnColour = ink);
        batch.SetTexture(this, picture);
        var place = Transform.ToWorld;
        Vector3 right = new(place.M11, place.M12, place.M13);
        Vector3 up = new(place.M21, place.M22, place.M23);
        if (FacesCamera)
        {
            right = batch.Right * right.Length();
            up = batch.Up * up.Length();
        }
        var low = -extent * Pivot - new Vector2(border);
        var whole = extent + new Vector2(2 * border);
        batch.AddQuad(place.Translation + right * low.X + up * low.Y, right * whole.X, up * whole.Y,
            isColourful ? Tint.White.WithAlpha(colour.Alpha) : colour, new(0, 0, 1, 1));
    }

    static Texture Draw(TextLayout layout, Vector2 extent, float border, Tint colour)
    {
        var whole = extent + new Vector2(2 * border);
        float scale = MathF.Min(LetterPixels / layout.Size, MaxTextureSize / MathF.Max(whole.X, whole.Y));
        return Texture.Draw((int)MathF.Ceiling(whole.X * scale), (int)MathF.Ceiling(whole.Y * scale), canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
            foreach (var letter in layout.Letters)
            {
                using var outline = letter.Face.Outline(letter.Id);
                if (outline is null) continue;
                var own = letter.Colour ?? colour;
                paint.ColorF = new(own.Red, own.Green, own.Blue, own.Alpha);
                float thickness = letter.Face.BoldStrokeWidth * FontFace.Unit;
                float letters = scale * layout.Size / FontFace.Unit;
                paint.Style = thickness > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
                paint.StrokeWidth = thickness;
                canvas.SetMatrix(SKMatrix.CreateScaleTranslation(letters, letters, (border + letter.Position.X) * scale,
                    (border - letter.Position.Y) * scale));
                canvas.DrawPath(outline, paint);
            }
        });
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        layout = null;
        picture = null;
    }
}
