using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Colour and surface of a vertex: eight bytes.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Paint(byte Red, byte Green, byte Blue, byte Tint, byte Gloss, byte Glow, byte GlowsInColour, byte AlwaysLit)
{
    /// <summary>White that takes the colour of the toy it is drawn for.</summary>
    public static readonly Paint Tinted = new(255, 255, 255, Tint: 255, Gloss: 255, 0, 0, 0);

    public static implicit operator Paint(Colour colour) => new(colour.Red, colour.Green, colour.Blue, Tint: 0, Gloss: 255, 0, 0, 0);

    /// <summary>1 is moulded plastic, 0 is felt.</summary>
    public Paint Shine(float progress) => this with { Gloss = (byte)(255 * progress) };

    /// <summary>How strongly it shines by itself when the scene's lights are on: warm like a window, or in its own colour.</summary>
    public Paint Emissive(float progress, bool coloured = false) =>
        this with { Glow = (byte)(255 * progress), GlowsInColour = (byte)(coloured ? 255 : 0) };

    /// <summary>Shines in its own colour whatever the light: a flame, a screen, a jellyfish.</summary>
    public Paint Unlit() => Emissive(1, coloured: true) with { AlwaysLit = 255 };
}
