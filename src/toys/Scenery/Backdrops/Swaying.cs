namespace Toybox.Toys.Scenery;

/// <summary>Leans slowly from side to side. The wave runs along x, so that neighbours follow each other.</summary>
public sealed class Swaying : Component
{
    public float degrees = 7;

    /// <summary>For one swing there and back.</summary>
    public float seconds = 5;

    /// <summary>Seconds by which it lags: more for each joint towards a tip.</summary>
    public float delay;

    Renderer? look;

    protected override void OnStarted()
    {
        delay += Transform.Position.X * .2f;
        look = this.Get<Renderer>();
    }

    protected override void OnUpdate()
    {
        if (look is { IsFarOff: true }) return;
        Transform.LocalRotation = Angle.Euler(0, 0, degrees * (float)Math.Sin((Time.Now - delay) * Math.Tau / seconds));
    }
}
