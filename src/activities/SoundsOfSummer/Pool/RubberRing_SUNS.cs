namespace Mobbi.SoundsOfSummer;

/// <summary>Rises and sinks with the water.</summary>
public sealed class RubberRing_SUNS : Component
{
    /// <summary>Up to this local height.</summary>
    public float bounceHeight = .5f;

    /// <summary>Seconds up, and as many down.</summary>
    public float bounceSpeed = 2;

    /// <summary>Degrees.</summary>
    public float rotationForce = .5f;

    Tweener? bobbing;
    Tweener? tipping;

    protected override void OnEnabled()
    {
        if (bobbing is { IsAlive: true }) return;
        bobbing = Transform.MoveLocalTo(bounceSpeed, y: bounceHeight).Eased(Ease.InOutSine).Repeat(Tweener.Infinite, LoopMode.PingPong);
        tipping = Transform.PunchRotation(new(0, 0, rotationForce), 1, vibrato: 1).Repeat(Tweener.Infinite, LoopMode.PingPong);
    }

    protected override void OnDestroyed()
    {
        bobbing?.Kill();
        tipping?.Kill();
    }
}
