namespace Toybox;

/// <summary>A colour as play code counts with it: sRGB shares from 0 to 1, which may pass 1 for a while, and how opaque it is.</summary>
public readonly record struct Tint(float Red, float Green, float Blue, float Alpha = 1)
{
    public static readonly Tint White = new(1, 1, 1);
    public static readonly Tint Black = new(0, 0, 0);
    public static readonly Tint Clear = default;

    /// <summary>The amount of light, as shaders count it.</summary>
    public Vector3 LinearRgb => new(Linear(Red), Linear(Green), Linear(Blue));

    public static implicit operator Tint(Colour colour) => new(colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f);

    public static implicit operator Tint(Vector4 parts) => new(parts.X, parts.Y, parts.Z, parts.W);

    public static implicit operator Vector4(Tint tint) => new(tint.Red, tint.Green, tint.Blue, tint.Alpha);

    /// <summary>The nearest colour of a design; how opaque it was is lost.</summary>
    public static explicit operator Colour(Tint tint) => new(ToByte(tint.Red), ToByte(tint.Green), ToByte(tint.Blue));

    public static Tint operator *(Tint a, Tint b) => (Vector4)a * (Vector4)b;

    public static Tint Lerp(Tint from, Tint to, float progress) => Vector4.Lerp(from, to, Math.Clamp(progress, 0, 1));

    internal static Tint FromGradient(Gradient ramp, float progress) => ((Tint)ramp.Evaluate(progress)).WithAlpha(ramp.OpacityAt(progress));

    /// <summary>The same colour, so opaque.</summary>
    public Tint WithAlpha(float alpha) => this with { Alpha = alpha };

    /// <summary>Four bytes, as vertices carry them.</summary>
    internal uint Packed => ToByte(Red) | (uint)ToByte(Green) << 8 | (uint)ToByte(Blue) << 16 | (uint)ToByte(Alpha) << 24;

    static byte ToByte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + .5f);

    static float Linear(float part) => MathF.Pow(MathF.Max(part, 0), 2.2f);
}
