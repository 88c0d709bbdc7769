namespace Toybox.Toys.Scenery;

/// <summary>
/// Rotates an object slowly from side to side. The phase depends on the x coordinate, so that neighbouring objects sway like a wave.
/// </summary>
public sealed class Swaying : Component
{
    public float degrees = 7;

    /// <summary>Period of the sway: the time for one full swing back and forth, in seconds.</summary>
    public float seconds = 5;

    /// <summary>
    /// Phase lag of the object's sway, in seconds. If the lag increases towards the tip of a plant, the plant bends as it sways.
    /// </summary>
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
