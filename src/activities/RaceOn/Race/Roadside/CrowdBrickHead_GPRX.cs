namespace Mobbi.RacingCars;

/// <summary>Cheering spectator in a grandstand, a brick head.</summary>
public sealed class CrowdBrickHead_GPRX : AbstractTappable
{
    /// <summary>Bobbing height of the spectator after a jump, in units.</summary>
    const float HeightAfterJump = .1f;

    /// <summary>Maximum random delay before the spectator starts to bob, in seconds.</summary>
    const float MaxDelay = 1.5f;

    public BrickHead brickHead = null!;

    Coroutine? hopDelay;
    bool shouldHop;

    /// <summary>Makes the spectator bob continuously. Starts after a random delay, so that the spectators do not move in sync.</summary>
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
