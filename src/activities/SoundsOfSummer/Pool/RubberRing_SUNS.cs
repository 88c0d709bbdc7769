namespace Mobbi.SoundsOfSummer;

/// <summary>Component for a rubber ring that floats up and down on the water of the pool.</summary>
public sealed class RubberRing_SUNS : Component
{
    /// <summary>Y coordinate to which the rubber ring rises, in local space.</summary>
    public float bounceHeight = .5f;

    /// <summary>Duration of one upward or downward movement of the rubber ring, in seconds.</summary>
    public float bounceSpeed = 2;

    /// <summary>Maximum tilt of the floating rubber ring, in degrees.</summary>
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
