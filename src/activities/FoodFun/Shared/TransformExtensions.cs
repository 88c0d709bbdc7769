namespace Mobbi.FoodFun;

/// <summary>Extension method that attaches food and tools to hands, machines and other places.</summary>
static class TransformExtensions
{
    /// <summary>
    /// Parents an item to another transform, at its origin and with a scale of 1. The scale is reset because hands can be squashed during
    /// an animation.
    /// </summary>
    public static void AttachTo(this Transform item, Transform parent)
    {
        item.SetParent(parent, keepWorld: false);
        item.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
    }
}
