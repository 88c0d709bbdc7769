namespace Toybox.Toys.Practices;

/// <summary>Creates textures for 2D canvas games, from SVG elements and rendered toys.</summary>
public static class SvgPictures
{
    public const string Ink = "#25305C";
    public const string Milk = "#FFFAEE";

    /// <summary>Renders SVG elements to a texture. The view box is 100 units wide, and lines have round caps.</summary>
    /// <param name="pixels">Width of the texture, in pixels.</param>
    /// <param name="height">Height of the view box.</param>
    public static Texture Render(int pixels, string shapes, int height = 100) => Texture.FromSvg(
        $"<svg xmlns='http://www.w3.org/2000/svg' width='100' height='{height}' viewBox='0 0 100 {height}'>"
        + $"<g stroke-linecap='round' stroke-linejoin='round'>{shapes}</g></svg>", pixels, pixels * height / 100);

    public static Texture Render(IPrefab toy, int pixels = 256) => new Portrait(toy) { Width = pixels }.CreateTexture();

    public static Toy CreateToy(string name, Action<MeshBuilder> draw) =>
        new() { Name = name, Model = Model.Create(draw), CollisionShapes = [] };

    public static string FilledPath(string path, string colour, string attributes = "") =>
        $"<path d='{path}' fill='{colour}' {attributes}/>";

    public static string Line(string path, string colour, int width, string attributes = "") =>
        $"<path d='{path}' fill='none' stroke='{colour}' stroke-width='{width}' {attributes}/>";

    public static string Circle(int x, int y, int radius, string colour, string attributes = "") =>
        $"<circle cx='{x}' cy='{y}' r='{radius}' fill='{colour}' {attributes}/>";

    public static string Rectangle(int x, int y, int width, int height, int cornerRadius, string colour, string attributes = "") =>
        $"<rect x='{x}' y='{y}' width='{width}' height='{height}' rx='{cornerRadius}' fill='{colour}' {attributes}/>";

    public static string Rotated(int degrees, string shapes) =>
        FormattableString.Invariant($"<g transform='rotate({degrees} 50 50)'>{shapes}</g>");

    public static string Heart(int x, int y, int size, string colour) =>
        FilledPath("M0 45 C-70 0 -50 -48 -22 -46 Q-6 -45 0 -28 Q6 -45 22 -46 C50 -48 70 0 0 45Z", colour,
            FormattableString.Invariant($"transform='translate({x} {y}) scale({size / 100f})'"));
}
