namespace Mobbi.Treehouse;

/// <summary>Component for a hinged shutter or door.</summary>
public sealed class Flap : Component
{
    /// <summary>Target rotation and duration of the movement that opens or closes a flap.</summary>
    /// <param name="Rotation">Euler angles at the end of the movement, in degrees, in local space.</param>
    /// <param name="Seconds">Duration of the movement, in seconds.</param>
    public readonly record struct Swing(Vector3 Rotation, float Seconds, Ease Easing);

    const float SlamSeconds = .1f;

    public Transform hinged = null!;
    public Swing open = new(new(0, 120, 0), .4f, Ease.OutBack);
    public Swing closed = new(default, .4f, Ease.OutBounce);

    public ParticleSystem? shutEffect;

    /// <summary>Backlight that is visible behind the open flap, or null.</summary>
    public SceneObject? backlight;

    public bool IsOpen { get; private set; }

    /// <summary>Opens the flap. Returns false if it is already open.</summary>
    /// <param name="onComplete">Called when the flap is open.</param>
    public bool Open(Action? onComplete = null)
    {
        if (IsOpen) return false;
        IsOpen = true;
        Rotate(open, onComplete);
        return true;
    }

    void Rotate(Swing swing, Action? onComplete)
    {
        Tweening.Kill(hinged);
        hinged.RotateLocalTo(swing.Rotation, swing.Seconds).WithEase(swing.Easing).WhenDone(onComplete);
    }

    /// <summary>Closes the flap. Returns false if it is already closed.</summary>
    /// <param name="playEffect">Whether <see cref="shutEffect"/> is played when the flap is closed.</param>
    /// <param name="onComplete">Called when the flap is closed. Not called if it already was.</param>
    public bool Close(Action? onComplete = null, bool playEffect = false)
    {
        return TryClose(closed, () =>
        {
            if (playEffect) shutEffect?.Play();
            onComplete?.Invoke();
        });
    }

    bool TryClose(Swing swing, Action? onComplete)
    {
        if (!IsOpen) return false;
        IsOpen = false;
        Rotate(swing, onComplete);
        return true;
    }

    /// <summary>Closes the flap quickly, within a tenth of a second. Returns false if it is already closed.</summary>
    public bool Shut(Action? onComplete = null) =>
        TryClose(closed with { Seconds = SlamSeconds, Easing = Ease.Linear }, onComplete);

    /// <summary>Rattles the flap without opening it.</summary>
    public void PlayRattle() => hinged.PunchRotation(open.Rotation * .1f, seconds: .4f, elasticity: 0);

    public void TurnLightOn() => backlight?.IsActive = true;

    public void TurnLightOff() => backlight?.IsActive = false;
}
