namespace Mobbi.SpaceExplorers;

/// <summary>Background landscape of the planet sub-scene, tinted in the colours of one of three planets.</summary>
public sealed class BackgroundSufaceSetup : Component
{
    /// <summary>
    /// Landscape colours of the moon, a warm planet and a lilac planet, each ordered from the distant mountains to the ground.
    /// </summary>
    static readonly Colour[][] planets =
    [
        [new(0x3A5A8C), new(0x5C8CBC), new(0x8CC0DC), new(0xC4E6F2)],
        [new(0x7A3A58), new(0xA8566A), new(0xD07A70), new(0xF2AC90)],
        [new(0x4A3A86), new(0x6E58AC), new(0x9A86CE), new(0xCDBEF2)],
    ];

    public ModelRenderer backgroundMountains = null!;
    public ModelRenderer backgrounds = null!;
    public ModelRenderer midgrounds = null!;
    public ModelRenderer foregrounds = null!;

    /// <summary>Colour of the rocks and dust on the current planet.</summary>
    public Colour Stone { get; private set; }

    /// <summary>Tints the landscape in a planet's colours.</summary>
    /// <param name="planetChoice">Zero-based index of the planet, from 0 to 2.</param>
    public void SetSurfaceColors(int planetChoice)
    {
        var colours = planets[planetChoice];
        ModelRenderer[] layers = [backgroundMountains, backgrounds, midgrounds, foregrounds];
        for (int i = 0; i < layers.Length; i++) layers[i].Colour = colours[i];
        Stone = colours[^1].Mix(colours[2], .3f);
    }
}
