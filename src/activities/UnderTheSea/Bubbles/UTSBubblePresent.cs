namespace Mobbi.UnderTheSea;

/// <summary>Prop that emits bubbles while pressed.</summary>
public class UTSBubblePresent : UTSPresent
{
    /// <summary>Duration of the burst of bubbles when the player lets go, in seconds.</summary>
    protected const float ShortBurstSeconds = .3f;

    const float DelightBurstSeconds = 2;

    public BubbleSquirter squirter = null!;

    /// <summary>Delay between the touch and the first bubbles, in seconds.</summary>
    protected virtual float StartDelay => 0;

    /// <summary>Returns the launch velocity for each bubble. Null launches the bubbles straight up.</summary>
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

    /// <summary>Emits bubbles for a while, replacing any burst in progress.</summary>
    /// <param name="burstLength">Duration of the burst, in seconds. Infinity emits bubbles until the next call.</param>
    public void StartSquirtBubbles(float burstLength) => squirter.Squirt(burstLength, LaunchVelocity, StartDelay);

    protected override void OnStarted()
    {
        base.OnStarted();
        squirter.loop = loop;
    }
}
