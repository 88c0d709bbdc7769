namespace Toybox;

/// <summary>sRGB colour with 8 bits per channel.</summary>
public readonly record struct Colour(byte Red, byte Green, byte Blue)
{
    /// <summary>Creates a colour from a hexadecimal number in the format 0xRRGGBB, such as 0xFF8000 for orange.</summary>
    public Colour(uint hex) : this((byte)(hex >> 16), (byte)(hex >> 8), (byte)hex) { }

    /// <summary>Colour in linear RGB, as used by shaders. Each channel is from 0 to 1.</summary>
    public Vector3 LinearRgb => new(Linear(Red), Linear(Green), Linear(Blue));

    /// <summary>Interpolates between this colour (0) and another one (1).</summary>
    public Colour Mix(Colour other, float amount) =>
        new(Mix(Red, other.Red, amount), Mix(Green, other.Green, amount), Mix(Blue, other.Blue, amount));

    /// <inheritdoc cref="Paint.WithGloss"/>
    public Paint WithGloss(float amount) => ((Paint)this).WithGloss(amount);

    /// <inheritdoc cref="Paint.WithGlow"/>
    public Paint WithGlow(float amount, bool coloured = false) => ((Paint)this).WithGlow(amount, coloured);

    /// <inheritdoc cref="Paint.Unlit"/>
    public Paint Unlit(float glow = 1) => ((Paint)this).Unlit(glow);

    static byte Mix(byte from, byte to, float amount) => (byte)MathF.Round(from + (to - from) * amount);

    static float Linear(byte value) => MathF.Pow(value / 255f, 2.2f);
}
