namespace Mobbi.UnderTheSea;

/// <summary>
/// Component that emits the bubbles of a belching whale. After a short delay, the bubbles fly out of the whale's mouth in a straight line.
/// </summary>
public sealed class BelchBubbles : UTSBubblePresent
{
    const float belchDelay = .65f;

    /// <summary>Mouth of the whale, which this object follows, or null.</summary>
    public Transform? Mouth { get; set; }

    protected override float StartDelay => belchDelay;

    protected override Func<Vector3> LaunchVelocity => () => Transform.Forward * (squirter.squirtVelocity * GameRandom.Range(.5f, 1.25f));

    public void Belch(float delay) => StartSquirtBubbles(delay);

    protected override void OnLateUpdate()
    {
        if (Mouth.IsAlive()) Transform.SetPose(Mouth.Position, Mouth.Rotation);
    }
}
