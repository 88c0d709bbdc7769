namespace Toybox;

/// <summary>Colour gradient for positions from 0 to 1. It is constant before the first and after the last colour.</summary>
public sealed class Gradient : ISharedOnCopy
{
    readonly (float Position, Colour Colour)[] stops;

    public Gradient(params ReadOnlySpan<(float Position, Colour Colour)> stops)
    {
        this.stops = stops.ToArray();
        Array.Sort(this.stops, static (a, b) => a.Position.CompareTo(b.Position));
    }

    /// <summary>Creates a gradient of evenly spaced colours.</summary>
    public Gradient(params ReadOnlySpan<Colour> colours)
    {
        stops = new (float, Colour)[colours.Length];
        for (int i = 0; i < stops.Length; i++) stops[i] = (i / MathF.Max(stops.Length - 1, 1), colours[i]);
    }

    /// <summary>Opacity along the gradient, from 0 to 1. Null means opaque.</summary>
    public KeyframeCurve? Opacity { get; init; }

    public Colour Evaluate(float progress)
    {
        if (stops.Length == 0) return Palette.Milk;
        if (progress <= stops[0].Position) return stops[0].Colour;
        for (int i = 1; i < stops.Length; i++)
        {
            var from = stops[i - 1];
            var to = stops[i];
            if (progress < to.Position) return from.Colour.Mix(to.Colour, (progress - from.Position) / (to.Position - from.Position));
        }
        return stops[^1].Colour;
    }

    public float OpacityAt(float progress) => Opacity?.Evaluate(progress) ?? 1;
}
