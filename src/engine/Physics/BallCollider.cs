namespace Toybox;

public sealed class BallCollider : Collider
{
    public float Radius { get; set; } = .5f;
}
