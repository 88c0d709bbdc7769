using System.Diagnostics.CodeAnalysis;

namespace Mobbi;

/// <summary>Extension methods for characters that hold items in their hands.</summary>
public static class ItemHolderExtensions
{
    // Height of the hands of a character above its ICanHoldItem.SnapRefTransform, in units.
    const float HandsHeight = .2f;

    // Distance of the hands in front of the character, in units.
    const float HandsForward = .3f;

    /// <summary>Whether the character's hands are empty, so that it can take an item. False if it was destroyed.</summary>
    public static bool HasEmptyHands([NotNullWhen(true)] this ICanHoldItem? holder) =>
        holder.IsAlive() && holder.ItemHoldParent.AliveOrNull() is { Children.Count: 0 };

    /// <summary>Returns the point in front of a character's chest at which it takes items, in world space.</summary>
    /// <param name="snapReference">Transform from which the distance to items is measured.</param>
    /// <param name="body">Transform that faces in the direction of the hands.</param>
    public static Vector3 GetReachPoint(Transform snapReference, Transform body) =>
        GetChestPoint(snapReference) + HandsForward * body.Forward;

    /// <summary>Returns the point at the height of a character's hands, in world space.</summary>
    public static Vector3 GetChestPoint(Transform snapReference) => snapReference.Position + new Vector3(0, HandsHeight, 0);
}
