namespace Toybox;

/// <summary>Touch settings that a UI element passes on to its children, for a touched position.</summary>
/// <param name="IsWithinMask">Whether the children are visible there. False if the element's mask hides them.</param>
/// <param name="BlocksTouches">Whether the graphics receive touches.</param>
/// <param name="Order">Sorting order.</param>
readonly record struct UiTouchLayer(bool IsWithinMask, bool BlocksTouches, int Order)
{
    /// <summary>Returns the touch settings of a child element: these settings, with any overrides by the child's own components.</summary>
    /// <param name="pixel">Touched screen position, in pixels.</param>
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
