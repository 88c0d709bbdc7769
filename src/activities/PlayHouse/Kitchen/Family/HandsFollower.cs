namespace Mobbi.PlayHouse;

/// <summary>Stays between the hands of a person, upright, so that food goes to the mouth with them.</summary>
sealed class HandsFollower : Component
{
    /// <summary>Units of the world before the hands.</summary>
    const float ForwardOffset = .17f;

    public Transform left = null!;
    public Transform right = null!;

    protected override void OnLateUpdate() => Transform.Position = (left.Position + right.Position) / 2 + Transform.Forward * ForwardOffset;
}
