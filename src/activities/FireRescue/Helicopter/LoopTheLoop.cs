using Toybox.Toys.Effects;

namespace Mobbi.FireRescue;

/// <summary>Aerobatic loop with a rainbow trail. The rescue helicopter flies it when the player drags steeply upwards.</summary>
sealed class LoopTheLoop(HelicopterController helicopter)
{
    const string Helicopter_Static = "Helicopter_Static";
    const string sfxRainbow = "rainbow_effect";

    const float loopwingMinWidthRange = 2;
    const float loopwingMinHeightRange = 3;
    const float MinPauseBetweenLoops = 2;

    static readonly int loopwingID = Animator.Hash("Loopwing");

    readonly Vector3 forward = helicopter.Transform.Forward;
    readonly Animator animator = helicopter.animator;
    readonly RainbowTrail rainbow = helicopter.rainbow;

    /// <summary>Whether the helicopter can fly a loop. False during a loop and a short cooldown after it.</summary>
    public bool IsReady { get; private set; } = true;

    // The trigger is also checked, because the animator consumes it only after this frame.
    public bool IsFinished => animator.IsInState(Helicopter_Static) && !animator.GetBool(loopwingID);

    /// <summary>Returns whether a target is steep enough above the helicopter to trigger a loop.</summary>
    /// <param name="offset">Offset from the helicopter to the target.</param>
    public bool IsInLoopwingRange(Vector3 offset)
    {
        const float MinAngle = 30;
        const float MaxAngle = 110;
        return Angle.Between(forward, offset) is >= MinAngle and <= MaxAngle
            && MathF.Abs(offset.X) < loopwingMinWidthRange
            && offset.Y > loopwingMinHeightRange;
    }

    public void Begin()
    {
        IsReady = false;
        animator.SetTrigger(loopwingID);
        rainbow.Play(.5f, 1.6f, .6f, extent: 1);
        Sound.RaiseEvent(sfxRainbow, helicopter.Transform);
    }

    public void End() => helicopter.CallAfter(MinPauseBetweenLoops, () => IsReady = true);
}
