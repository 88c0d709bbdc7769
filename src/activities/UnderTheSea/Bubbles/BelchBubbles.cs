namespace Mobbi.UnderTheSea;

/// <summary>The bubbles of the whale's belch: they come a moment late, and straight ahead.</summary>
public sealed class BelchBubbles : UTSBubblePresent
{
    const float belchDelay = .65f;

    /// <summary>The mouth that it goes along with, while there is one.</summary>
    public Transform? Mouth { get; set; }

    protected override float StartDelay => belchDelay;

    public void Belch(float delay) => StartSquirtBubbles(delay);

    protected override void OnLateUpdate()
    {
        if (Mouth.IsAlive()) Transform.SetPose(Mouth.Position, Mouth.Rotation);
    }

    protected override Func<Vector3> LaunchVelocity => () => Transform.Forward * (squirter.squirtVelocity * Chance.Range(.5f, 1.25f));
}
