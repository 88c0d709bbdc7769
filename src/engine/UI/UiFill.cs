namespace Toybox;

/// <summary>Direction in which a partly filled image is filled.</summary>
public enum UiFill
{
    Left, Right, Bottom, Top,

    /// <summary>Radial fill, clockwise from the top.</summary>
    Radial,
}
