namespace Toybox;

/// <summary>An sRGB colour as designers write it.</summary>
public readonly record struct Colour(byte Red, byte Green, byte Blue)
{
    public Colour(uint hex) : this((byte)(hex >> 16), (byte)(hex >> 8), (byte)hex) { }

    /// <summary>The amount of light, as shaders count it.</summary>
    public Vector3 LinearRgb => new(Linear(Red), Linear(Green), Linear(Blue));

    public Colour Mix(Colour other, float share) =>
        new(Mix(Red, other.Red, share), Mix(Green, other.Green, share), Mix(Blue, other.Blue, share));

    /// <inheritdoc cref="Paint.Shine"/>
    public Paint Shine(float share) => ((Paint)this).Shine(share);

    /// <inheritdoc cref="Paint.Emissive"/>
    public Paint Emissive(float share, bool coloured = false) => ((Paint)this).Emissive(share, coloured);

    /// <inheritdoc cref="Paint.Unlit"/>
    public Paint Unlit() => ((Paint)this).Unlit();

    static byte Mix(byte from, byte to, float share) => (byte)MathF.Round(from + (to - from) * share);

    static float Linear(byte value) => MathF.Pow(value / 255f, 2.2f);
}
