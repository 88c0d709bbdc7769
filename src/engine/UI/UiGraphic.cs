namespace Toybox;

/// <summary>Base class for visible UI components, such as images and labels.</summary>
public abstract class UiGraphic : Component
{
    internal override bool ReceivesUpdates => false;

    public UiRect Rect => Object.GetOrAdd<UiRect>();

    /// <summary>Tint, which is multiplied with the graphic's own colours.</summary>
    public RgbaColour Colour { get; set; } = RgbaColour.White;

    public float Alpha
    {
        get => Colour.Alpha;
        set => Colour = Colour.WithAlpha(value);
    }

    /// <summary>Whether the graphic receives touches, and blocks them for everything behind it.</summary>
    public bool ReceivesTouches { get; set; } = true;

    /// <summary>
    /// Touch margin: how far the touch area extends beyond the rectangle, in canvas units. Children often miss their target slightly.
    /// </summary>
    public float TouchMargin { get; set; }

    /// <summary>
    /// Whether the graphic is a separate piece on a background, such as a sticker or an arrow button. Touching the background then selects
    /// the nearest piece, as with objects in the world. A touch on a transparent part goes to another piece that is visible through it.
    /// </summary>
    public bool IsLoosePiece { get; set; }

    /// <summary>How far the graphic can draw beyond its rectangle, in canvas units.</summary>
    internal virtual float DrawMargin => 0;

    /// <summary>Whether the graphic is opaque at a position in local space. Only images can have transparent parts.</summary>
    internal virtual bool IsOpaqueAt(Vector2 position) => true;

    internal abstract void Draw(UiBatch batch);
}
