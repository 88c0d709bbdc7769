namespace Toybox.Toys.Scenery;

/// <summary>
/// Sways an object slowly from side to side. The phase depends on the x coordinate, so that neighbouring objects sway like a wave.
/// </summary>
public sealed class Swaying : Component
{
    public float degrees = 7;

    /// <summary>Period of the sway, in seconds.</summary>
    public float seconds = 5;

    /// <summary>Phase lag of the sway, in seconds. To bend a plant as it sways, increase the lag towards its tip.</summary>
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
