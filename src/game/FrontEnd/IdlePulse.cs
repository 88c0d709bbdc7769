namespace Toybox.Game;

/// <summary>Idle breathing animation that subtly squashes and stretches an object.</summary>
sealed class IdlePulse : Component
{
    /// <summary>Maximum change in height, as a fraction of the object's size.</summary>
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
