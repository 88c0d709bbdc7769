namespace Toybox;

/// <summary>Fill direction of a partly filled image, such as a progress bar.</summary>
public enum UiFill
{
    Left, Right, Bottom, Top,

    /// <summary>Radial fill, clockwise from the top.</summary>
    Radial,
}
