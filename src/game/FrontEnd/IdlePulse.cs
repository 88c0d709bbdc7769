namespace Toybox.Game;

/// <summary>Grows and shrinks a little, as if it were alive.</summary>
sealed class IdlePulse : Component
{
    /// <summary>The share of its size.</summary>
    public float Amplitude { get; set; } = .014f;

    float start;

    // Neighbours are out of step.
    protected override void OnEnabled() => start = Chance.Range(0, MathF.Tau);

    protected override void OnUpdate()
    {
        float breath = Amplitude * MathF.Sin((float)(Time.Now % 1000) * 2.1f + start);
        Transform.LocalScale = new(1 - breath * .6f, 1 + breath, 1);
    }
}
