namespace Mobbi.Farm;

/// <summary>Swings a leaf open and shut in turn. A tap during a swing does nothing.</summary>
public class Hinge : Component
{
    public Hinged hinged = null!;

    /// <summary>Degrees about the upright; shut is 0.</summary>
    public float openRotation = -120;

    /// <summary>Seconds of one swing.</summary>
    public float duration = 1;

    /// <summary>From the moment it begins to open until it begins to shut.</summary>
    public bool IsOpen { get; private set; }

    protected override void OnStarted() => hinged.OnTap += Toggle;

    protected void Toggle()
    {
        if (!hinged.IsPivoting) Swing();
    }

    /// <summary>A swing begins; <see cref="IsOpen"/> says which.</summary>
    protected virtual void HandleSwing() { }

    void Swing()
    {
        hinged.IsPivoting = true;
        IsOpen = !IsOpen;
        HandleSwing();
        Over(duration, t =>
        {
            float open = IsOpen ? Easing.Back.Out(t) : 1 - Easing.Bounce.Out(t);
            hinged.Transform.LocalAngles = new(0, openRotation * open, 0);
        }, () => hinged.IsPivoting = false);
    }
}
