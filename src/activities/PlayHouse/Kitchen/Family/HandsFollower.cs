namespace Mobbi.PlayHouse;

/// <summary>
/// Keeps its object between the hands of a character, so that food moves to the mouth with them. The object stays upright.
/// </summary>
sealed class HandsFollower : Component
{
    /// <summary>Distance in front of the hands, in units.</summary>
    const float ForwardOffset = .17f;

    public Transform left = null!;
    public Transform right = null!;

    protected override void OnLateUpdate() => Transform.Position = (left.Position + right.Position) / 2 + Transform.Forward * ForwardOffset;
}
