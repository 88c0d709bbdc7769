namespace Mobbi.WorldAnimals;

/// <summary>Picture textures for the narrow sandcastle bricks.</summary>
static class CastlePrints
{
    const string WindowDrawing =
        "<path d='M14 60V28a18 18 0 0 1 36 0v32z' fill='#7a4a30'/>" +
        "<path d='M19 56V29a13 13 0 0 1 26 0v27z' fill='#25305c'/>" +
        "<path d='M32 16v40M19 38h26' stroke='#7a4a30' stroke-width='4'/>";

    const string ShellDrawing =
        "<path d='M32 56C14 48 8 34 12 20 18 12 46 12 52 20 56 34 50 48 32 56z' fill='#ff9db8'/>" +
        "<path d='M32 54 20 16M32 54 32 13M32 54 44 16' stroke='#fffaee' stroke-width='3' fill='none'/>";

    const string StarDrawing =
        "<path d='M32 8l7 16 17 2-13 12 4 17-15-9-15 9 4-17L8 26l17-2z' fill='#ec8812' stroke='#ec8812' stroke-width='5' stroke-linejoin='round'/>";

    /// <summary>All pictures: a window, a shell and a star.</summary>
    public static readonly Texture[] All = [CreatePrint(WindowDrawing), CreatePrint(ShellDrawing), CreatePrint(StarDrawing)];

    static Texture CreatePrint(string drawing) =>
        Texture.FromSvg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 64 64'>{drawing}</svg>", width: 128, height: 128);
}
