namespace Mobbi.Treehouse;

/// <summary>
/// Shutter or door that opens and closes. The methods return false if there is nothing to do, and then do not call their callback.
/// </summary>
public sealed class Flap : Component
{
    /// <summary>Movement of the hinged part.</summary>
    /// <param name="Rotation">Local angles at the end, in degrees.</param>
    /// <param name="Speed">Duration, in seconds.</param>
    public readonly record struct Swing(Vector3 Rotation, float Speed, Ease Easing);

    const float SlamTime = .1f;

    public Transform hinged = null!;
    public Swing open = new(new(0, 120, 0), .4f, Ease.OutBack);
    public Swing closed = new(default, .4f, Ease.OutBounce);

    public ParticleSystem? shutEffect;

    /// <summary>Light behind the flap.</summary>
    public SceneObject? backlight;

    public bool IsOpen { get; private set; }

    /// <summary>Opens the flap.</summary>
    /// <param name="onComplete">Called when the flap is open.</param>
    public bool Open(Action? onComplete = null)
    {
        if (IsOpen) return false;
        IsOpen = true;
        Rotate(open, onComplete);
        return true;
    }

    /// <summary>Closes the flap.</summary>
    /// <param name="playEffect">Whether to play <see cref="shutEffect"/> when the flap is closed.</param>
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

    /// <summary>Closes the flap within a tenth of a second.</summary>
    public bool Shut(Action? onComplete = null)
    {
        if (!IsOpen) return false;
        IsOpen = false;
        Rotate(closed with { Speed = SlamTime, Easing = Ease.Linear }, onComplete);
        return true;
    }

    /// <summary>Shakes the flap, which stays closed.</summary>
    public void Rattle() => hinged.PunchRotation(open.Rotation * .1f, .4f, elasticity: 0);

    public void TurnLightOn() => backlight?.IsActive = true;

    public void TurnLightOff() => backlight?.IsActive = false;

    void Rotate(Swing swing, Action? onComplete)
    {
        Tweening.Kill(hinged);
        hinged.RotateLocalTo(swing.Rotation, swing.Speed).Eased(swing.Easing).WhenDone(onComplete);
    }
}
