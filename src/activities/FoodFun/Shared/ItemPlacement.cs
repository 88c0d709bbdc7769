namespace Mobbi.FoodFun;

/// <summary>Extension method for putting food and tools into hands, machines and places.</summary>
static class ItemPlacement
{
    /// <summary>
    /// Attaches an item to a parent, at its origin and with a scale of 1. The scale is reset because hands can be squashed during an
    /// animation.
    /// </summary>
    public static void PlaceOn(this Transform item, Transform parent)
    {
        item.SetParent(parent, keepWorld: false);
        item.SetLocal(default, Quaternion.Identity, Vector3.One);
    }
}
