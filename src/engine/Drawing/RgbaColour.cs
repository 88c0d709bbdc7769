namespace Toybox;

/// <summary>
/// Floating-point sRGB colour with alpha, for calculations. The channels range from 0 to 1, but intermediate results can exceed this range.
/// </summary>
public readonly record struct RgbaColour(float Red, float Green, float Blue, float Alpha = 1)
{
    public static readonly RgbaColour White = new(1, 1, 1);
    public static readonly RgbaColour Black = new(0, 0, 0);
    public static readonly RgbaColour Clear = default;

    /// <summary>Colour in linear RGB, as used for lighting.</summary>
    public Vector3 LinearRgb => new(Linear(Red), Linear(Green), Linear(Blue));

    public static implicit operator RgbaColour(Colour colour) => new(colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f);

    public static implicit operator RgbaColour(Vector4 channels) => new(channels.X, channels.Y, channels.Z, channels.W);

    public static implicit operator Vector4(RgbaColour tint) => new(tint.Red, tint.Green, tint.Blue, tint.Alpha);

    /// <summary>Converts to the nearest 8-bit <see cref="Colour"/>. The alpha channel is lost.</summary>
    public static explicit operator Colour(RgbaColour tint) => new(ToByte(tint.Red), ToByte(tint.Green), ToByte(tint.Blue));

    public static RgbaColour operator *(RgbaColour a, RgbaColour b) => (Vector4)a * (Vector4)b;

    /// <summary>Interpolates linearly between two colours. The progress is clamped to the range from 0 to 1.</summary>
    public static RgbaColour Lerp(RgbaColour from, RgbaColour to, float progress) => Vector4.Lerp(from, to, Math.Clamp(progress, 0, 1));

    /// <summary>Samples the colour and opacity of a gradient at a position from 0 to 1.</summary>
    internal static RgbaColour FromGradient(Gradient gradient, float progress) =>
        ((RgbaColour)gradient.Evaluate(progress)).WithAlpha(gradient.OpacityAt(progress));

    /// <summary>Returns a copy of the colour with the given alpha.</summary>
    public RgbaColour WithAlpha(float alpha) => this with { Alpha = alpha };

    /// <summary>Colour packed into 32 bits for vertex data, with red in the lowest byte and alpha in the highest.</summary>
    internal uint Packed => ToByte(Red) | (uint)ToByte(Green) << 8 | (uint)ToByte(Blue) << 16 | (uint)ToByte(Alpha) << 24;

    static byte ToByte(float channel) => (byte)(Math.Clamp(channel, 0, 1) * 255 + .5f);

    static float Linear(float channel) => MathF.Pow(MathF.Max(channel, 0), 2.2f);
}
