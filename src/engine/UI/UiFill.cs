namespace Toybox;

/// <summary>The way in which a picture fills up.</summary>
public enum UiFill
{
    Left, Right, Bottom, Top,

    /// <summary>Like the hand of a clock, from the top.</summary>
    Radial,
}
