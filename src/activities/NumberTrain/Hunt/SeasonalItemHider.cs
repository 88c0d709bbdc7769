namespace Mobbi.SeasonalHunt;

/// <summary>A place behind something, where an item can hide and still be seen a little.</summary>
public sealed class SeasonalItemHider : Component
{
    public void AssignWorldTapElement(SeasonalHuntItem item)
    {
        item.Transform.SetParent(Transform, keepWorld: false);
        item.Transform.SetLocal(default, Quaternion.Identity, Vector3.One);
    }
}
