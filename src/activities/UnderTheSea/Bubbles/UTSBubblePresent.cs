namespace Mobbi.UnderTheSea;

/// <summary>Component for a prop that emits bubbles while it is pressed.</summary>
public class UTSBubblePresent : UTSPresent
{
    /// <summary>Duration of the burst of bubbles after a tap, in seconds.</summary>
    protected const float ShortBurstSeconds = .3f;

    const float DelightBurstSeconds = 2;

    public BubbleSquirter squirter = null!;

    /// <summary>Delay between the touch and the first bubbles, in seconds.</summary>
    protected virtual float StartDelay => 0;

    /// <summary>
    /// Function that returns the launch velocity of a bubble, called for each one. Null launches the bubbles straight up.
    /// </summary>
    protected virtual Func<Vector3>? LaunchVelocity => null;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        StartSquirtBubbles(float.PositiveInfinity);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        StartSquirtBubbles(ShortBurstSeconds);
    }

    public override void Demonstrate() => StartSquirtBubbles(DelightBurstSeconds);

    /// <summary>Emits bubbles for the given time, in seconds. Replaces a burst that is still in progress.</summary>
    public void StartSquirtBubbles(float burstLength) => squirter.Squirt(burstLength, LaunchVelocity, StartDelay);

    protected override void OnStarted()
    {
        base.OnStarted();
        squirter.loop = loop;
    }
}
