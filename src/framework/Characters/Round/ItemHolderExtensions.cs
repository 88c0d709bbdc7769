using System.Diagnostics.CodeAnalysis;

namespace Mobbi;

/// <summary>Extension methods for characters that hold items in their hands.</summary>
public static class ItemHolderExtensions
{
    // Height of the hands of a character above its ICanHoldItem.SnapRefTransform, in units.
    const float HandsHeight = .2f;

    // Distance of the hands in front of the character, in units.
    const float HandsForward = .3f;

    /// <summary>Whether the character's hands are empty, so that it can take an item. False if the character has been destroyed.</summary>
    public static bool HasEmptyHands([NotNullWhen(true)] this ICanHoldItem? holder) =>
        holder.IsAlive() && holder.ItemHoldParent.AliveOrNull() is { Children.Count: 0 };

    /// <summary>Returns the transform that moves and faces like the character.</summary>
    internal static Transform GetBody(this ICanHoldItem holder) => holder.Animal?.Transform ?? holder.SnapRefTransform;

    /// <inheritdoc cref="GetReachPoint(Transform, Transform)"/>
    internal static Vector3 GetReachPoint(this ICanHoldItem holder) => GetReachPoint(holder.SnapRefTransform, holder.GetBody());

    /// <summary>
    /// Returns the position of a character's hands in front of its chest, in world space. The character can take items dragged near it.
    /// </summary>
    /// <param name="snapReference">Reference point of the character, from which the height of its hands is measured.</param>
    /// <param name="body">Transform that faces in the same direction as the character.</param>
    public static Vector3 GetReachPoint(Transform snapReference, Transform body) =>
        GetChestPoint(snapReference) + HandsForward * body.Forward;

    /// <summary>Returns the point on a character's chest at the height of its hands, in world space.</summary>
    public static Vector3 GetChestPoint(Transform snapReference) => snapReference.Position + new Vector3(0, HandsHeight, 0);
}
