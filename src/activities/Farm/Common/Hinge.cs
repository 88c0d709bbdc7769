namespace Mobbi.Farm;

/// <summary>Component that opens and closes a door when tapped. Taps are ignored while the door moves.</summary>
public class Hinge : Component
{
    public Hinged hinged = null!;

    /// <summary>Rotation of the open door about the vertical axis, in degrees. The rotation of the closed door is 0.</summary>
    public float openRotation = -120;

    /// <summary>Time that the door takes to open or close, in seconds.</summary>
    public float duration = 1;

    /// <summary>Whether the door is open. Changes when the door starts to move.</summary>
    public bool IsOpen { get; private set; }

    protected override void OnStarted() => hinged.OnTap += Toggle;

    protected void Toggle()
    {
        if (!hinged.IsPivoting) Swing();
    }

    /// <summary>Called when the door starts to swing open or shut. <see cref="IsOpen"/> has already changed.</summary>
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
