namespace Toybox;

/// <summary>Shows something in its rectangle.</summary>
public abstract class UiGraphic : Component
{
    internal override bool ReceivesUpdates => false;

    public UiRect Rect => Object.GetOrAdd<UiRect>();

    /// <summary>Colours what it shows.</summary>
    public Tint Colour { get; set; } = Tint.White;

    public float Alpha
    {
        get => Colour.Alpha;
        set => Colour = Colour.WithAlpha(value);
    }

    /// <summary>Whether fingers stop here.</summary>
    public bool ReceivesTouches { get; set; } = true;

    /// <summary>Also takes touches that miss its rectangle by so much: small hands aim roughly.</summary>
    public float TouchMargin { get; set; }

    /// <summary>
    /// A piece that lies loose on others, such as a sticker. A finger that comes down beside it on bare ground means it, as with toys.
    /// </summary>
    public bool IsLoosePiece { get; set; }

    /// <summary>How far it may show outside of its rectangle.</summary>
    internal virtual float Overhang => 0;

    internal abstract void Draw(UiBatch batch);
}
