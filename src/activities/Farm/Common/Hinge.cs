namespace Mobbi.Farm;

/// <summary>Door hinge that swings a door open or shut when the door is tapped. Ignores taps while the door is moving.</summary>
public class Hinge : Component
{
    public Hinged hinged = null!;

    /// <summary>Angle of the open door about the vertical axis, in degrees. A closed door is at 0.</summary>
    public float openRotation = -120;

    /// <summary>Time taken to open or close the door, in seconds.</summary>
    public float duration = 1;

    /// <summary>Whether the door is open. Changes as soon as the door starts to move.</summary>
    public bool IsOpen { get; private set; }

    protected override void OnStarted() => hinged.OnTap += Toggle;

    protected void Toggle()
    {
        if (!hinged.IsPivoting) Swing();
    }

    /// <summary>Called when the door starts to swing, after <see cref="IsOpen"/> has changed.</summary>
    protected virtual void HandleSwing() { }

    void Swing()
    {
        hinged.IsPivoting = true;
        IsOpen = !IsOpen;
        HandleSwing();
        Over(duration, t =>
        {
            float open = IsOpen ? Easing.Back.Out(t) : 1 - Easing.Bounce.Out(t);
            hinged.Transform.LocalEulerAngles = new(0, openRotation * open, 0);
        }, () => hinged.IsPivoting = false);
    }
}
