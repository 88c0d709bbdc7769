namespace Mobbi;

/// <summary>A cloud that drifts across the scene, round and round. A tap lets it rain for a while, another one ends that.</summary>
public class Cloud2022 : AbstractSkyTouchable
{
    // Drops a second.
    const float BaseRateOverTime = 7.5f;

    // Seconds of a wobble.
    const float WobbleTime = .65f;

    // Seconds of rain.
    const float toggleOffDelay = 8;

    /// <summary>How much it grows over a wobble from 0 to 1.</summary>
    public KeyCurve wobbleCurve = new((0, 0), (.15f, .16f), (.4f, -.08f), (.65f, .04f), (1, 0));

    public ParticleSystem? rainParticleSystem;

    /// <summary>Units a second along x.</summary>
    public float cloudSpeed = -.3f;

    /// <summary>Where it leaves the scene, and comes in again on the other side.</summary>
    public Vector2 xMinMax = new(-75, 75);

    /// <summary>What it answers; <see cref="MobbiTouchInputType.TouchBegin"/> is at once.</summary>
    public MobbiTouchInputType answersTo = MobbiTouchInputType.Tap;

    public AudioVarriables audioVarriables;

    Vector3 baseScale = Vector3.One;
    Coroutine? wobbling;
    Coroutine? timeout;
    bool isRainActive;

    public record struct AudioVarriables(SoundSource? ASource, SoundClip? CloudPuff);

    public override void HandleTouch(PointerEvent? eventData, float eventValue, MobbiTouchInputType eventType)
    {
        if (eventType != answersTo) return;
        ToggleRainfall();
        Over(ref wobbling, WobbleTime, progress => Transform.LocalScale = baseScale + new Vector3(wobbleCurve.Evaluate(progress)));
        audioVarriables.ASource.OrNull()?.PlayOneShot(audioVarriables.CloudPuff);
    }

    public void ToggleRainfall()
    {
        isRainActive = !isRainActive;
        SetRainfallParticleSystem();
        if (isRainActive) After(ref timeout, toggleOffDelay, ToggleRainfall);
        else timeout?.Stop();
    }

    public void SetRainfallParticleSystem() => rainParticleSystem.OrNull()?.Rate = isRainActive ? BaseRateOverTime : 0;

    public void LoopCloud()
    {
        float x = Transform.Position.X;
        if (cloudSpeed < 0 && x < xMinMax.X) Transform.Position = Transform.Position.With(x: xMinMax.Y);
        else if (cloudSpeed > 0 && x > xMinMax.Y) Transform.Position = Transform.Position.With(x: xMinMax.X);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        baseScale = Transform.LocalScale;
        if (this.Get<Renderer>() is { } cloud) rainParticleSystem?.SortingOrder = cloud.SortingOrder - 1;
        SetRainfallParticleSystem();
    }

    protected override void OnUpdate()
    {
        Transform.Position += new Vector3(cloudSpeed * Time.Delta, 0, 0);
        LoopCloud();
    }

    protected override void Rest()
    {
        Transform.LocalScale = baseScale;
        if (isRainActive) ToggleRainfall();
    }
}
