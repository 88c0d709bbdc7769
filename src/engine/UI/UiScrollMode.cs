namespace Toybox;

/// <summary>Behaviour of a scroll view at the edges of its content.</summary>
public enum UiScrollMode
{
    /// <summary>The content can be dragged beyond its edge and springs back.</summary>
    Elastic,

    /// <summary>The content stops at its edge.</summary>
    Clamped,

    /// <summary>The content can be moved without limits.</summary>
    Unrestricted,
}
