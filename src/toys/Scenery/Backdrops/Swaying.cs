namespace Toybox.Toys.Scenery;

/// <summary>
/// Rotates an object slowly from side to side. The phase depends on the x coordinate, so that neighbouring objects sway like a wave.
/// </summary>
public sealed class Swaying : Component
{
    public float degrees = 7;

    /// <summary>Duration of one full swing from side to side, in seconds.</summary>
    public float seconds = 5;

    /// <summary>Phase lag of the joint's sway, in seconds. A lag that increases towards the tip bends the plant.</summary>
    public float delay;

    Renderer? visual;

    protected override void OnStarted()
    {
        delay += Transform.Position.X * .2f;
        visual = this.Get<Renderer>();
    }

    protected override void OnUpdate()
    {
        if (visual is { IsFarOff: true }) return;
        Transform.LocalRotation = Angle.Euler(0, 0, degrees * (float)Math.Sin((Time.Now - delay) * Math.Tau / seconds));
    }
}
