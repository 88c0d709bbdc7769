namespace Mobbi.UnderTheSea;

/// <summary>Bubbles of the whale's belch. They start after a delay and fly out of the mouth in a straight line.</summary>
public sealed class BelchBubbles : UTSBubblePresent
{
    const float belchDelay = .65f;

    /// <summary>Transform of the whale's mouth, from which the bubbles come, or null.</summary>
    public Transform? Mouth { get; set; }

    protected override float StartDelay => belchDelay;

    public void Belch(float delay) => StartSquirtBubbles(delay);

    protected override void OnLateUpdate()
    {
        if (Mouth.IsAlive()) Transform.SetPose(Mouth.Position, Mouth.Rotation);
    }

    protected override Func<Vector3> LaunchVelocity => () => Transform.Forward * (squirter.squirtVelocity * Chance.Range(.5f, 1.25f));
}
