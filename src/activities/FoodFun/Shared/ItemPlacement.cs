namespace Mobbi.FoodFun;

/// <summary>Puts food and tools into hands, machines and places.</summary>
static class ItemPlacement
{
    /// <summary>Hangs a thing exactly on a spot, at its usual size whatever squashed the hands that it comes from.</summary>
    public static void PlaceOn(this Transform target, Transform anchor)
    {
        target.SetParent(anchor, keepWorld: false);
        target.SetLocal(default, Quaternion.Identity, Vector3.One);
    }
}
