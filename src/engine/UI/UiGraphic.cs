namespace Toybox;

/// <summary>Base class for components that draw something within their rectangle, such as an image or a text.</summary>
public abstract class UiGraphic : Component
{
    internal override bool ReceivesUpdates => false;

    public UiRect Rect => Object.GetOrAdd<UiRect>();

    /// <summary>Tint of the graphic, which is multiplied with its own colours.</summary>
    public RgbaColour Colour { get; set; } = RgbaColour.White;

    public float Alpha
    {
        get => Colour.Alpha;
        set => Colour = Colour.WithAlpha(value);
    }

    /// <summary>Whether the graphic receives touches. If so, it blocks them for everything behind it.</summary>
    public bool ReceivesTouches { get; set; } = true;

    /// <summary>
    /// Margin by which the touch area extends beyond the rectangle, in canvas units. Children often miss their target slightly.
    /// </summary>
    public float TouchMargin { get; set; }

    /// <summary>
    /// Whether the graphic is a movable piece on a background, such as a sticker. A touch on the background then selects the nearest piece,
    /// as for objects in the world.
    /// </summary>
    public bool IsLoosePiece { get; set; }

    /// <summary>Maximum distance by which the graphic extends beyond its rectangle, in canvas units.</summary>
    internal virtual float DrawMargin => 0;

    internal abstract void Draw(UiBatch batch);
}
