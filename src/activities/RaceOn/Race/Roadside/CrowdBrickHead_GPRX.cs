namespace Mobbi.RacingCars;

/// <summary>Component for a spectator in a grandstand, a brick head that cheers.</summary>
public sealed class CrowdBrickHead_GPRX : AbstractTappable
{
    /// <summary>Height of the spectator's bobbing after a jump, in units.</summary>
    const float HeightAfterJump = .1f;

    /// <summary>Maximum delay before the spectator starts to bob, in seconds.</summary>
    const float MaxDelay = 1.5f;

    public BrickHead brickHead = null!;

    Coroutine? hopDelay;
    bool shouldHop;

    /// <summary>Makes the spectator bob continuously, after a random delay, so that the spectators do not move in sync.</summary>
    public void HopLoop(float jumpPower)
    {
        shouldHop = true;
        After(ref hopDelay, GameRandom.Range(Time.Delta, MaxDelay), () => brickHead.BobUpAndDown(loops: BrickHead.Endless, jumpPower));
    }

    public void Jump()
    {
        hopDelay?.Stop();
        brickHead.Jump(loops: 1, onComplete: () =>
        {
            if (shouldHop) HopLoop(HeightAfterJump);
        });
    }

    protected override void HandleTap() => Jump();
}
