namespace Mobbi.FoodFun;

/// <summary>Extension method for attaching food and tools to hands, machines and other places.</summary>
static class TransformExtensions
{
    /// <summary>
    /// Parents an item to another transform, at its origin and at a scale of 1. The scale is reset because hands may be squashed by an
    /// animation.
    /// </summary>
    public static void AttachTo(this Transform item, Transform parent)
    {
        item.SetParent(parent, keepWorld: false);
        item.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
    }
}
