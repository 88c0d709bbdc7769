namespace Toybox.Toys.Effects;

/// <summary>Rainbow trail behind a vehicle, with stars and glitter. Extends along the negative x axis.</summary>
/// <example section="Vehicles and rides" seen="FoodFun/Delivery"/>
public class RainbowTrail : Component
{
    /// <summary>Default visible fraction of the trail's length.</summary>
    const float DefaultVisibleFraction = .6f;

    /// <summary>Speed of the ripples that run along the trail, in radians per second.</summary>
    const float RippleSpeed = 9;

    /// <summary>Angular frequency at which the length of the extended trail oscillates, in radians per second.</summary>
    const float PulseSpeed = 4.5f;

    /// <summary>Maximum length of the trail, in local units.</summary>
    public float length = 10;

    /// <summary>Width of the trail, in local units.</summary>
    public float width = 1.5f;

    /// <summary>Glitter particles per second.</summary>
    public float glitterRate = 9;

    RainbowBands? bands;
    RainbowSparkles? sparkles;
    Coroutine? animation;
    float ripplePhase;

    /// <summary>Visible fraction of the trail's length, from 0 to 1.</summary>
    public float VisibleFraction { get; private set; }

    public bool IsShown => animation is { IsRunning: true } || VisibleFraction > 0;

    /// <summary>Extends the trail and keeps it visible until <see cref="Hide"/> is called.</summary>
    /// <param name="extent">Fraction of the trail's length to show, from 0 to 1.</param>
    /// <param name="waveHeight">Amplitude at which this fraction oscillates once the trail is extended. 0 for a constant length.</param>
    public void Show(float seconds, float extent = DefaultVisibleFraction, float waveHeight = 0)
    {
        float from = VisibleFraction;
        AnimateVisibleFraction(seconds, progress => float.Lerp(from, extent, progress),
            () => animation = RunCoroutine(Pulse(extent, waveHeight)));
        sparkles!.Start(glitterRate);
    }

    public void Hide(float seconds)
    {
        float from = VisibleFraction;
        AnimateVisibleFraction(seconds, progress => from * (1 - progress), onComplete: null);
        sparkles!.Stop();
    }

    /// <summary>Extends the trail, holds it and retracts it again.</summary>
    public void Play(float growSeconds, float holdSeconds, float shrinkSeconds, float extent = DefaultVisibleFraction)
    {
        float from = VisibleFraction;
        float seconds = growSeconds + holdSeconds;
        AnimateVisibleFraction(seconds, Grow, () => Hide(shrinkSeconds));
        sparkles!.Start(glitterRate);

        float Grow(float progress)
        {
            float growth = MathF.Min(progress * seconds / growSeconds, 1);
            return float.Lerp(from, extent, growth);
        }
    }

    /// <summary>Removes the trail immediately, without an animation.</summary>
    public void Clear()
    {
        animation?.Stop();
        VisibleFraction = 0;
        bands?.Hide();
        sparkles?.Clear();
    }

    protected override void OnCreated()
    {
        bool isCopy = bands is not null;
        if (isCopy) return;
        bands = new(Object);
        sparkles = new(Object, length, width);
    }

    protected override void OnDisabled() => Clear();

    protected override void OnLateUpdate()
    {
        ripplePhase += Time.Delta * RippleSpeed;
        if (VisibleFraction > 0) bands!.Show(length * VisibleFraction, width, ripplePhase);
        else bands!.Hide();
    }

    void AnimateVisibleFraction(float seconds, Func<float, float> getVisibleFraction, Action? onComplete)
    {
        Over(ref animation, MathF.Max(seconds, Numbers.Epsilon), progress => VisibleFraction = getVisibleFraction(progress),
            onComplete: onComplete);
    }

    /// <summary>Endless coroutine that makes the visible fraction oscillate around a value.</summary>
    IEnumerator<Wait> Pulse(float centre, float amplitude)
    {
        for (float time = 0; ; time += Time.Delta)
        {
            VisibleFraction = centre + amplitude * MathF.Sin(PulseSpeed * time);
            yield return Wait.NextFrame;
        }
    }
}
