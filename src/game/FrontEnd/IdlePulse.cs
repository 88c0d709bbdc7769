namespace Toybox.Game;

/// <summary>Idle animation that makes an object seem to breathe: its scale oscillates slightly.</summary>
sealed class IdlePulse : Component
{
    /// <summary>Maximum change of the object's scale, as a fraction.</summary>
    public float Amplitude { get; set; } = .014f;

    float phase;

    // Starts the effect at a random phase, so that neighbouring objects do not move in step.
    protected override void OnEnabled() => phase = GameRandom.Range(0, MathF.Tau);

    protected override void OnUpdate()
    {
        float change = Amplitude * MathF.Sin((float)(Time.Now % 1000) * 2.1f + phase);
        Transform.LocalScale = new(1 - change * .6f, 1 + change, 1);
    }
}
