namespace Toybox;

/// <summary>Touch settings of a UI element at a touched position. Its children inherit them.</summary>
/// <param name="IsWithinMask">False if a mask of the rectangle hides its children there.</param>
/// <param name="BlocksTouches">Whether the graphics receive touches.</param>
/// <param name="Order">Sorting order.</param>
readonly record struct UiTouchLayer(bool IsWithinMask, bool BlocksTouches, int Order)
{
    /// <summary>
    /// Returns the touch settings of a child element. It inherits these settings, and its own components can override them.
    /// </summary>
    /// <param name="pixel">Touched position on the screen.</param>
    public UiTouchLayer ForChild(UiRect child, Vector2 pixel)
    {
        var layer = this;
        var components = child.Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (!components[i].IsActiveAndEnabled) continue;
            layer = components[i] switch
            {
                UiGroup group => layer with { BlocksTouches = (layer.BlocksTouches || group.IgnoresParentGroups) && group.BlocksTouches },
                UiMask mask => layer with { IsWithinMask = child.PixelToLocal(pixel) is { } point && mask.IsOpenAt(child.Area, point) },
                UiOrder order => layer with { Order = order.SortingOrder },
                _ => layer,
            };
        }
        return layer;
    }
}
