namespace Toybox.Game;

/// <summary>Makes an object pulse twice every 1.5 seconds to invite a tap, even while the game is paused.</summary>
sealed class AttentionPulse : Component
{
    const float Period = 1.5f;
    const float PulseDuration = .8f;
    const float Amplitude = .16f;

    double start;

    protected override void OnEnabled() => start = Time.UnscaledNow;

    protected override void OnUpdate()
    {
        float phase = MathF.Min((float)((Time.UnscaledNow - start) % Period) / PulseDuration, 1);
        float swell = MathF.Sin(phase * MathF.Tau);
        Transform.LocalScale = new(new Vector2(1 + Amplitude * swell * swell), 1);
    }
}
