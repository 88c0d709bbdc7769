namespace Mobbi.SpaceShuttle;

/// <summary>
/// Design of a constellation that can be drawn in a single stroke. Positions are in pixels of a 600 by 340 picture, with y pointing down.
/// </summary>
/// <param name="Name">Name of the constellation and of the SVG file with its picture.</param>
/// <param name="Stars">Positions of the stars, in the order of the stroke. Stars that the stroke passes twice are listed twice.</param>
sealed record StarPicture(string Name, Colour Colour, (int X, int Y)[] Stars)
{
    public const int Width = 600;
    public const int Height = 340;

    public static readonly StarPicture[] All =
    [
        new("Fish", new(0x5FE0E8), [(70, 175), (235, 65), (405, 170), (535, 70), (535, 275), (405, 170), (235, 285), (70, 175)]),
        new("Rocket", new(0xFF8A6A), [(300, 20), (385, 125), (470, 300), (300, 245), (130, 300), (215, 125), (300, 20)]),
        new("Cat", new(0xFFC24A), [(140, 30), (300, 95), (460, 30), (490, 205), (300, 315), (110, 205), (140, 30)]),
        new("Boat", new(0x8EE26B), [(90, 215), (195, 310), (405, 310), (510, 215), (300, 25), (90, 215)]),
        new("Butterfly", new(0xFF8AD0), [(300, 165), (470, 35), (510, 285), (300, 165), (90, 285), (130, 35), (300, 165)]),
        new("Dinosaur", new(0xA88BFF), [(136, 62), (190, 150), (330, 85), (450, 180), (560, 295), (425, 300), (215, 300), (190, 150)]),
    ];

    /// <summary>Renders the picture of the finished constellation, slightly transparent so that the stars remain visible.</summary>
    public Texture Render()
    {
        using var file = new StreamReader(typeof(StarPicture).Assembly.GetManifestResourceStream($"{Name}.svg")!);
        return Texture.FromSvg(file.ReadToEnd(), 2 * Width, 2 * Height);
    }
}
