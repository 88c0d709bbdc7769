using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Colour and surface properties of a vertex, in eight bytes as the toy shader reads them.</summary>
/// <param name="Tint">How much the vertex takes the colour of the toy, from 0 to 255.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Paint(byte Red, byte Green, byte Blue, byte Tint, byte Gloss, byte Glow, byte GlowsInColour, byte AlwaysLit)
{
    /// <summary>White paint that takes the colour of the toy.</summary>
    public static readonly Paint Tinted = new(255, 255, 255, Tint: 255, Gloss: 255, 0, 0, 0);

    public static implicit operator Paint(Colour colour) => new(colour.Red, colour.Green, colour.Blue, Tint: 0, Gloss: 255, 0, 0, 0);

    /// <summary>Returns the paint with another gloss, from 0 (matt as felt) to 1 (shiny as moulded plastic).</summary>
    public Paint Shine(float amount) => this with { Gloss = (byte)(255 * amount) };

    /// <summary>Returns the paint with a glow that is visible while the scene's lights are on.</summary>
    /// <param name="amount">Strength of the glow, from 0 to 1.</param>
    /// <param name="coloured">Whether the light has the colour of the paint. Otherwise it is warm, like a lit window.</param>
    public Paint Emissive(float amount, bool coloured = false) =>
        this with { Glow = (byte)(255 * amount), GlowsInColour = (byte)(coloured ? 255 : 0) };

    /// <summary>
    /// Returns the paint with a full glow in its own colour, whatever the lighting of the scene. Used for flames and screens.
    /// </summary>
    public Paint Unlit() => Emissive(1, coloured: true) with { AlwaysLit = 255 };
}
