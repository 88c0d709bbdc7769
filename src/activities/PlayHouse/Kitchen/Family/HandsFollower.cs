namespace Mobbi.PlayHouse;

/// <summary>Component that keeps its object upright between a character's hands, so that food moves to the mouth with the hands.</summary>
sealed class HandsFollower : Component
{
    /// <summary>Distance of the object in front of the hands, in units.</summary>
    const float ForwardOffset = .17f;

    public Transform left = null!;
    public Transform right = null!;

    protected override void OnLateUpdate() => Transform.Position = (left.Position + right.Position) / 2 + Transform.Forward * ForwardOffset;
}
