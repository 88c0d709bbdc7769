namespace Toybox;

/// <summary>An sRGB colour as designers write it.</summary>
public readonly record struct Colour(byte Red, byte Green, byte Blue)
{
    public Colour(uint hex) : this((byte)(hex >> 16), (byte)(hex >> 8), (byte)hex) { }

    /// <summary>The amount of light, as shaders count it.</summary>
    public Vector3 LinearRgb => new(Linear(Red), Linear(Green), Linear(Blue));

    public Colour Mix(Colour other, float progress) =>
        new(Mix(Red, other.Red, progress), Mix(Green, other.Green, progress), Mix(Blue, other.Blue, progress));

    /// <inheritdoc cref="Paint.Shine"/>
    public Paint Shine(float progress) => ((Paint)this).Shine(progress);

    /// <inheritdoc cref="Paint.Emissive"/>
    public Paint Emissive(float progress, bool coloured = false) => ((Paint)this).Emissive(progress, coloured);

    /// <inheritdoc cref="Paint.Unlit"/>
    public Paint Unlit() => ((Paint)this).Unlit();

    static byte Mix(byte from, byte to, float progress) => (byte)MathF.Round(from + (to - from) * progress);

    static float Linear(byte value) => MathF.Pow(value / 255f, 2.2f);
}
