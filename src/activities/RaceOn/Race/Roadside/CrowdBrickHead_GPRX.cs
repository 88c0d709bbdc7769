namespace Mobbi.RacingCars;

/// <summary>One of the spectators.</summary>
public sealed class CrowdBrickHead_GPRX : AbstractTappable
{
    const float DelayAfterJump = .1f;
    const float MaxDelay = 1.5f;

    public BrickHead brickHead = null!;

    Coroutine? waiting;
    bool shouldHop;

    /// <summary>Bobs without end, out of step with the others.</summary>
    public void HopLoop(float jumpPower)
    {
        shouldHop = true;
        After(ref waiting, Chance.Range(Time.Delta, MaxDelay), () => brickHead.BobUpAndDown(-1, jumpPower));
    }

    public void Jump()
    {
        waiting?.Stop();
        brickHead.Jump(1, onComplete: () =>
        {
            if (shouldHop) HopLoop(DelayAfterJump);
        });
    }

    protected override void HandleTap() => Jump();
}
