namespace Mobbi.PlayHouse;

/// <summary>Keeps an object upright between a character's hands, so that food follows the hands to the mouth.</summary>
sealed class HandsFollower : Component
{
    /// <summary>Distance by which the object is held in front of the hands, in units.</summary>
    const float ForwardOffset = .17f;

    public Transform left = null!;
    public Transform right = null!;

    protected override void OnLateUpdate() => Transform.Position = (left.Position + right.Position) / 2 + Transform.Forward * ForwardOffset;
}
