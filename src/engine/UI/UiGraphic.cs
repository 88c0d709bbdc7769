namespace Toybox;

/// <summary>Base class for components that draw something in their rectangle, such as an image or a text.</summary>
public abstract class UiGraphic : Component
{
    internal override bool ReceivesUpdates => false;

    public UiRect Rect => Object.GetOrAdd<UiRect>();

    /// <summary>Colour by which the graphic is multiplied.</summary>
    public Tint Colour { get; set; } = Tint.White;

    public float Alpha
    {
        get => Colour.Alpha;
        set => Colour = Colour.WithAlpha(value);
    }

    /// <summary>Whether the graphic receives touches, which do not reach anything behind it then.</summary>
    public bool ReceivesTouches { get; set; } = true;

    /// <summary>Distance around the rectangle within which touches are received too, for children who miss it a little.</summary>
    public float TouchMargin { get; set; }

    /// <summary>
    /// Whether the graphic is a loose piece on a background, such as a sticker. A touch on the background near the piece selects it, as
    /// with objects of the scene.
    /// </summary>
    public bool IsLoosePiece { get; set; }

    /// <summary>Maximum distance by which the graphic is drawn beyond its rectangle.</summary>
    internal virtual float Overhang => 0;

    internal abstract void Draw(UiBatch batch);
}
