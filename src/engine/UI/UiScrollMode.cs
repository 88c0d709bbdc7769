namespace Toybox;

/// <summary>Scroll behaviour at the edges of the content.</summary>
public enum UiScrollMode
{
    /// <summary>The content can be dragged beyond its edge, and springs back.</summary>
    Elastic,

    /// <summary>The content stops at its edge.</summary>
    Clamped,

    /// <summary>The content can be moved without limits.</summary>
    Unrestricted,
}
