namespace Toybox;

/// <summary>Colour gradient for positions from 0 to 1. It is constant before the first and after the last colour.</summary>
public sealed class Gradient : ISharedOnCopy
{
    readonly (float At, Colour Colour)[] steps;

    public Gradient(params ReadOnlySpan<(float At, Colour Colour)> steps)
    {
        this.steps = steps.ToArray();
        Array.Sort(this.steps, static (a, b) => a.At.CompareTo(b.At));
    }

    /// <summary>Creates a gradient of evenly spaced colours.</summary>
    public Gradient(params ReadOnlySpan<Colour> colours)
    {
        steps = new (float, Colour)[colours.Length];
        for (int i = 0; i < steps.Length; i++) steps[i] = (i / MathF.Max(steps.Length - 1, 1), colours[i]);
    }

    /// <summary>Opacity along the gradient, from 0 to 1. Null means opaque.</summary>
    public KeyframeCurve? Opacity { get; init; }

    public Colour Evaluate(float progress)
    {
        if (steps.Length == 0) return Palette.Milk;
        if (progress <= steps[0].At) return steps[0].Colour;
        for (int i = 1; i < steps.Length; i++)
        {
            var from = steps[i - 1];
            var to = steps[i];
            if (progress < to.At) return from.Colour.Mix(to.Colour, (progress - from.At) / (to.At - from.At));
        }
        return steps[^1].Colour;
    }

    public float OpacityAt(float progress) => Opacity?.Evaluate(progress) ?? 1;
}
