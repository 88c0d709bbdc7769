namespace Mobbi.UnderTheSea;

/// <summary>Squirts bubbles from its pool while it is pressed.</summary>
public class UTSBubblePresent : UTSPresent
{
    public BubbleSquirter squirter = null!;

    /// <summary>Seconds from the call to the first bubbles.</summary>
    protected virtual float StartDelay => 0;

    /// <summary>None for straight up.</summary>
    protected virtual Func<Vector3>? LaunchVelocity => null;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        StartSquirtBubbles(float.PositiveInfinity);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        StartSquirtBubbles(.3f);
    }

    public override void DelightTriggered() => StartSquirtBubbles(2);

    /// <summary>Squirts for so many seconds, in place of any squirt before.</summary>
    public void StartSquirtBubbles(float burstLength) => squirter.Squirt(burstLength, LaunchVelocity, StartDelay);

    protected override void OnStarted()
    {
        base.OnStarted();
        squirter.loop = loop;
    }
}
