namespace Toybox;

/// <summary>Whether a thing cuts others in the picture, or is cut by them.</summary>
public enum MaskMode
{
    /// <summary>Neither.</summary>
    None,

    /// <summary>It is not seen itself: it is the hole through which others show.</summary>
    Hole,

    /// <summary>Shows only through holes.</summary>
    Inside,

    /// <summary>Shows only where no hole is.</summary>
    Outside,
}
