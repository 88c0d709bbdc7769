namespace Mobbi.SeasonalHunt;

/// <summary>Hiding place for an item, behind an object that leaves part of the item visible.</summary>
public sealed class SeasonalItemHider : Component
{
    /// <summary>Moves an item to this hiding place.</summary>
    public void AssignWorldTapElement(SeasonalHuntItem item)
    {
        item.Transform.SetParent(Transform, keepWorld: false);
        item.Transform.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
    }
}
