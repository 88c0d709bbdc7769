namespace Mobbi.Treehouse;

/// <summary>Hinged shutter or door.</summary>
public sealed class Flap : Component
{
    /// <summary>Movement that opens or closes a flap.</summary>
    /// <param name="Rotation">Target Euler angles in local space, in degrees.</param>
    /// <param name="Seconds">Duration of the movement, in seconds.</param>
    public readonly record struct Swing(Vector3 Rotation, float Seconds, Ease Easing);

    const float SlamSeconds = .1f;

    public Transform hinged = null!;
    public Swing open = new(new(0, 120, 0), .4f, Ease.OutBack);
    public Swing closed = new(default, .4f, Ease.OutBounce);

    public ParticleSystem? shutEffect;

    /// <summary>Backlight behind the flap, or null.</summary>
    public SceneObject? backlight;

    public bool IsOpen { get; private set; }

    /// <summary>Opens the flap. Returns false if it was already open.</summary>
    /// <param name="onComplete">Called when the flap has opened. Not called if it was already open.</param>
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

    /// <summary>Closes the flap. Returns false if it was already closed.</summary>
    /// <param name="playEffect">Whether to play <see cref="shutEffect"/> when the flap has closed.</param>
    /// <param name="onComplete">Called when the flap has closed. Not called if it was already closed.</param>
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

    /// <summary>Slams the flap shut in a tenth of a second. Returns false if it was already closed.</summary>
    public bool Shut(Action? onComplete = null) =>
        TryClose(closed with { Seconds = SlamSeconds, Easing = Ease.Linear }, onComplete);

    /// <summary>Rattles the flap without opening it.</summary>
    public void PlayRattle() => hinged.PunchRotation(open.Rotation * .1f, seconds: .4f, elasticity: 0);

    public void TurnLightOn() => backlight?.IsActive = true;

    public void TurnLightOff() => backlight?.IsActive = false;
}
