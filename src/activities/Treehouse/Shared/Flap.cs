namespace Mobbi.Treehouse;

/// <summary>A shutter or a door that play opens and shuts. It answers whether it does, and forgets whoever waits if it does not.</summary>
public sealed class Flap : Component
{
    /// <summary>How the hinged part hangs, in degrees, and the seconds that it takes to get there.</summary>
    public readonly record struct Swing(Vector3 Rotation, float Speed, Ease Easing);

    const float SlamTime = .1f;

    public Transform hinged = null!;
    public Swing open = new(new(0, 120, 0), .4f, Ease.OutBack);
    public Swing closed = new(default, .4f, Ease.OutBounce);

    public ParticleSystem? shutEffect;

    /// <summary>The light behind it.</summary>
    public SceneObject? backlight;

    public bool IsOpen { get; private set; }

    /// <param name="onComplete">Once it has swung.</param>
    public bool Open(Action? onComplete = null)
    {
        if (IsOpen) return false;
        IsOpen = true;
        Rotate(open, onComplete);
        return true;
    }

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

    /// <summary>As quickly as it can.</summary>
    public bool Shut(Action? onComplete = null)
    {
        if (!IsOpen) return false;
        IsOpen = false;
        Rotate(closed with { Speed = SlamTime, Easing = Ease.Linear }, onComplete);
        return true;
    }

    /// <summary>Shakes like a shutter at which somebody knocks, and stays shut.</summary>
    public void Rattle() => hinged.PunchRotation(open.Rotation * .1f, .4f, elasticity: 0);

    public void TurnLightOn() => backlight?.IsActive = true;

    public void TurnLightOff() => backlight?.IsActive = false;

    void Rotate(Swing to, Action? onComplete)
    {
        Tweening.Kill(hinged);
        hinged.RotateLocalTo(to.Rotation, to.Speed).Eased(to.Easing).WhenDone(onComplete);
    }
}
