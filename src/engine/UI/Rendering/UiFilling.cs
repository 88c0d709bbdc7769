namespace Toybox;

/// <summary>Fill state of a partly visible image, for example of a progress bar.</summary>
/// <param name="Amount">Visible fraction of the image, from 0 to 1.</param>
/// <param name="Origin">Side from which the image is filled.</param>
readonly record struct UiFilling(float Amount, UiFill Origin)
{
    /// <summary>Filling of a fully visible image.</summary>
    public static readonly UiFilling Full = new(1, UiFill.Left);

    public bool IsEmpty => Amount <= 0;

    /// <summary>Whether the visible part is a sector (a partial radial fill) instead of a rectangle.</summary>
    public bool IsSector => Origin == UiFill.Radial && Amount < 1;

    /// <summary>Returns the visible part of an area that is filled from one side.</summary>
    public UiArea GetVisiblePart(UiArea area) => Origin switch
    {
        UiFill.Left => area with { Max = area.PointAt(new(Amount, 1)) },
        UiFill.Right => area with { Min = area.PointAt(new(1 - Amount, 0)) },
        UiFill.Bottom => area with { Max = area.PointAt(new(1, Amount)) },
        UiFill.Top => area with { Min = area.PointAt(new(0, 1 - Amount)) },
        _ => area,
    };
}
