namespace Mobbi.Treehouse;

/// <summary>Component for a hinged shutter or door.</summary>
public sealed class Flap : Component
{
    /// <summary>Target rotation and duration of the movement that opens or closes a flap.</summary>
    /// <param name="Rotation">Euler angles at the end of the movement, in degrees, in local space.</param>
    /// <param name="Speed">Duration of the movement, in seconds.</param>
    public readonly record struct Swing(Vector3 Rotation, float Speed, Ease Easing);

    const float SlamTime = .1f;

    public Transform hinged = null!;
    public Swing open = new(new(0, 120, 0), .4f, Ease.OutBack);
    public Swing closed = new(default, .4f, Ease.OutBounce);

    public ParticleSystem? shutEffect;

    /// <summary>Light that is visible behind the open flap, or null.</summary>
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

    /// <summary>Closes the flap. Returns false if it is already closed.</summary>
    /// <param name="playEffect">Whether <see cref="shutEffect"/> is played when the flap is closed.</param>
    /// <param name="onComplete">Called when the flap is closed. Not called if it already was.</param>
    public bool Close(Action? onComplete = null, bool playEffect = false)
    {
        if (!IsOpen) return false;
        IsOpen = false;
        Rotate(closed, () =>
        {
            if (playEffect) shutEffect?.Play();
            onComplete?.Invoke();
        });
        return true;
    }

    /// <summary>Closes the flap quickly, within a tenth of a second. Returns false if it is already closed.</summary>
    public bool Shut(Action? onComplete = null)
    {
        if (!IsOpen) return false;
        IsOpen = false;
        Rotate(closed with { Speed = SlamTime, Easing = Ease.Linear }, onComplete);
        return true;
    }

    /// <summary>Shakes the flap without opening it.</summary>
    public void PlayRattle() => hinged.PunchRotation(open.Rotation * .1f, seconds: .4f, elasticity: 0);

    public void TurnLightOn() => backlight?.IsActive = true;

    public void TurnLightOff() => backlight?.IsActive = false;

    void Rotate(Swing swing, Action? onComplete)
    {
        Tweening.Kill(hinged);
        hinged.RotateLocalTo(swing.Rotation, swing.Speed).WithEase(swing.Easing).WhenDone(onComplete);
    }
}
