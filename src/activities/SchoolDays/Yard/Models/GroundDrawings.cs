namespace Mobbi.SchoolDays;

/// <summary>Drawings on the schoolyard's ground: a chalk picture and the hopscotch squares.</summary>
static class GroundDrawings
{
    /// <summary>Texture of the chalk picture on the schoolyard's ground: a sun, a flower and a fish.</summary>
    public static readonly Texture Chalk = Texture.FromSvg("""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 1000 300'>
        <g fill='none' stroke-width='13' stroke-linecap='round' stroke-linejoin='round' opacity='.85'>
        <g stroke='#fff6c8'><circle cx='150' cy='150' r='52'/>
        <path d='M150 70 V34 M150 230 V266 M70 150 H34 M230 150 H266 M94 94 L68 68 M206 206 L232 232 M94 206 L68 232 M206 94 L232 68'/></g>
        <path stroke='#fff' d='M500 190 V276 M500 240 q-40 -6 -52 -36 M500 250 q36 -4 46 -28'/>
        <path stroke='#ffd9ec' d='M500 108 q-46 -66 0 -82 q46 16 0 82 q66 -46 82 0 q-16 46 -82 0 q46 66 0 82
            q-46 -16 0 -82 q-66 46 -82 0 q16 -46 82 0'/>
        <g stroke='#d6f1ff'><path d='M740 160 q84 -104 176 0 q-92 104 -176 0 l-52 -52 v104 z'/>
        <path d='M868 138 h2 M800 128 q26 32 0 64'/></g>
        </g></svg>
        """, width: 1000, height: 300);

    /// <summary>Creates the model of a numbered hopscotch square.</summary>
    /// <param name="number">Number on the square, from 1 to 10.</param>
    public static Model CreateHopscotchSquare(int number, Colour colour) => Model.Create(mesh =>
    {
        Vector3 tileSize = new(1.5f, .1f, 1.5f);
        mesh.SetPaint(colour.WithGloss(.2f)).AddBox(0, .03f, 0, tileSize, edgeRadius: .04f, steps: 1);
        string digits = $"{number}";
        Vector3 firstDigitPosition = new(digits.Length == 1 ? 0 : -.28f, .07f, -.55f);
        using (mesh.PushTransform(firstDigitPosition, pitch: 90)) DrawDigits(mesh, digits);
    });

    static void DrawDigits(MeshBuilder mesh, string digits)
    {
        const float DigitSpacing = .62f;
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < digits.Length; i++)
            using (mesh.PushTransform(i * DigitSpacing, 0, 0)) mesh.AddGlyph(digits[i], height: 1.1f, thickness: .1f);
    }
}
