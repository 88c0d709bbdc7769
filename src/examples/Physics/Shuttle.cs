namespace Toybox.Examples;

/// <summary>Goes there and back again, for ever.</summary>
public sealed class Shuttle : Component
{
    public Vector3 by;
    public float seconds = 4;

    protected override void OnStarted() =>
        Transform.GlideTo(Transform.Position + by, seconds).Eased(Ease.InOutSine).Repeat(Glide.Endlessly, Loop.ToAndFro);
}
