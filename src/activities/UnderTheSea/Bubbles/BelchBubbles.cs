namespace Mobbi.UnderTheSea;

/// <summary>Bubble emitter for a belching whale. After a short delay, bubbles shoot straight out of the whale's mouth.</summary>
public sealed class BelchBubbles : UTSBubblePresent
{
    const float belchDelay = .65f;

    /// <summary>Mouth of the whale, which the emitter follows, or null.</summary>
    public Transform? Mouth { get; set; }

    protected override float StartDelay => belchDelay;

    protected override Func<Vector3> LaunchVelocity => () => Transform.Forward * (squirter.squirtVelocity * GameRandom.Range(.5f, 1.25f));

    public void Belch(float delay) => StartSquirtBubbles(delay);

    protected override void OnLateUpdate()
    {
        if (Mouth.IsAlive()) Transform.SetPose(Mouth.Position, Mouth.Rotation);
    }
}
