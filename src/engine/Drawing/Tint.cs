namespace Toybox;

/// <summary>
/// Colour with an alpha channel, for calculations. The channels are sRGB values from 0 to 1, and may be larger for a while.
/// </summary>
public readonly record struct Tint(float Red, float Green, float Blue, float Alpha = 1)
{
    public static readonly Tint White = new(1, 1, 1);
    public static readonly Tint Black = new(0, 0, 0);
    public static readonly Tint Clear = default;

    /// <summary>The colour as linear RGB, as lighting is calculated.</summary>
    public Vector3 LinearRgb => new(Linear(Red), Linear(Green), Linear(Blue));

    public static implicit operator Tint(Colour colour) => new(colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f);

    public static implicit operator Tint(Vector4 channels) => new(channels.X, channels.Y, channels.Z, channels.W);

    public static implicit operator Vector4(Tint tint) => new(tint.Red, tint.Green, tint.Blue, tint.Alpha);

    /// <summary>Returns the nearest <see cref="Colour"/>, without the alpha channel.</summary>
    public static explicit operator Colour(Tint tint) => new(ToByte(tint.Red), ToByte(tint.Green), ToByte(tint.Blue));

    public static Tint operator *(Tint a, Tint b) => (Vector4)a * (Vector4)b;

    /// <summary>Returns a mix of two colours, from 0 for the first to 1 for the second.</summary>
    public static Tint Lerp(Tint from, Tint to, float progress) => Vector4.Lerp(from, to, Math.Clamp(progress, 0, 1));

    /// <summary>Returns the colour and the opacity of a gradient at a position from 0 to 1.</summary>
    internal static Tint FromGradient(Gradient gradient, float progress) =>
        ((Tint)gradient.Evaluate(progress)).WithAlpha(gradient.OpacityAt(progress));

    /// <summary>Returns the same colour with another alpha.</summary>
    public Tint WithAlpha(float alpha) => this with { Alpha = alpha };

    /// <summary>The colour in four bytes, for vertices: red in the lowest byte, alpha in the highest.</summary>
    internal uint Packed => ToByte(Red) | (uint)ToByte(Green) << 8 | (uint)ToByte(Blue) << 16 | (uint)ToByte(Alpha) << 24;

    static byte ToByte(float channel) => (byte)(Math.Clamp(channel, 0, 1) * 255 + .5f);

    static float Linear(float channel) => MathF.Pow(MathF.Max(channel, 0), 2.2f);
}
