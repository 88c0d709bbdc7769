using Mobbi;

namespace Toybox.Examples;

/// <summary>Swims to and fro. Touched, it leaps out of the water and splashes.</summary>
public sealed class LakeFish : AbstractTappable
{
    public float pace = 1, reach = 10;

    float way = 1;
    bool leaps;

    protected override void OnStarted() => this.With<Splasher>(static it =>
        (it.minSplashVelocity, it.smlashMagnitudeMultiplier, it.minSplashMagnitude) = (1, 2, .6f));

    protected override void HandleTap()
    {
        if (leaps) return;
        leaps = true;
        Sound.Play("bubbles_short", Transform);
        var from = Transform.Position;
        Transform.JumpTo(from + new Vector3(way * 2.4f, 0, 0), 2.2f - from.Y, 1.3f).WhenDone(() => leaps = false);
    }

    protected override void OnUpdate()
    {
        if (leaps) return;
        if (Transform.Position.X * way > reach) way = -way;
        Transform.Position += new Vector3(way * pace * Time.Delta, MathF.Sin((float)Time.Now * 1.7f + pace * 9) * .2f * Time.Delta, 0);
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Angle.Turn(0, way * 90, 0), .08f);
    }
}
