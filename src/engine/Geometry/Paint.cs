using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Colour and surface properties of a vertex, in the 8-byte layout that is uploaded to the GPU.</summary>
/// <param name="Tint">Amount by which the paint is tinted with the object's colour, from 0 to 255.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Paint(byte Red, byte Green, byte Blue, byte Tint, byte Gloss, byte Glow, byte GlowsInColour, byte AlwaysLit)
{
    /// <summary>White paint that is tinted with the object's colour.</summary>
    public static readonly Paint Tinted = new(255, 255, 255, Tint: 255, Gloss: 255, 0, 0, 0);

    public static implicit operator Paint(Colour colour) => new(colour.Red, colour.Green, colour.Blue, Tint: 0, Gloss: 255, 0, 0, 0);

    /// <summary>Returns a copy of the paint with a different gloss, from 0 (matt like felt) to 1 (shiny like moulded plastic).</summary>
    public Paint WithGloss(float amount) => this with { Gloss = (byte)(255 * amount) };

    /// <summary>Returns an emissive copy of the paint, which glows while the lamps of the scene are on.</summary>
    /// <param name="amount">Strength of the glow, from 0 to 1.</param>
    /// <param name="coloured">Whether the glow has the colour of the paint. Otherwise, it is warm white, as for lit windows.</param>
    public Paint WithGlow(float amount, bool coloured = false) =>
        this with { Glow = (byte)(255 * amount), GlowsInColour = (byte)(coloured ? 255 : 0) };

    /// <summary>
    /// Returns an unlit copy of the paint, which always glows in its own colour, regardless of the scene's lighting. Used for flames and
    /// screens, for example.
    /// </summary>
    /// <param name="glow">Strength of the glow, from 0 to 1.</param>
    public Paint Unlit(float glow = 1) => WithGlow(glow, coloured: true) with { AlwaysLit = 255 };
}
