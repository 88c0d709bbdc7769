namespace Mobbi.SoundsOfSummer;

/// <summary>Rubber ring that bobs up and down on the pool.</summary>
public sealed class RubberRing_SUNS : Component
{
    /// <summary>Highest local y coordinate of the bobbing rubber ring.</summary>
    public float bounceHeight = .5f;

    /// <summary>Duration of each upward or downward half of the bobbing movement, in seconds.</summary>
    public float bounceSpeed = 2;

    /// <summary>Maximum tilt of the bobbing rubber ring, in degrees.</summary>
    public float rotationForce = .5f;

    Tweener? bobbing;
    Tweener? tipping;

    protected override void OnEnabled()
    {
        if (bobbing is { IsAlive: true }) return;
        bobbing = Transform.MoveLocalTo(bounceSpeed, y: bounceHeight).WithEase(Ease.InOutSine).Repeat(Tweener.Infinite, LoopMode.PingPong);
        tipping = Transform.PunchRotation(new(0, 0, rotationForce), seconds: 1, vibrato: 1).Repeat(Tweener.Infinite, LoopMode.PingPong);
    }

    protected override void OnDestroyed()
    {
        bobbing?.Kill();
        tipping?.Kill();
    }
}
