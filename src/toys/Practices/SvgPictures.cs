namespace Toybox.Toys.Practices;

/// <summary>Makes the pictures of the flat games, from drawings and from toys.</summary>
public static class SvgPictures
{
    public const string Ink = "#25305C";
    public const string Milk = "#FFFAEE";

    /// <summary>Shapes on a sheet that is 100 wide; lines have round ends.</summary>
    public static Texture RenderToy(int pixels, string shapes, int height = 100) => Texture.FromSvg(
        $"<svg xmlns='http://www.w3.org/2000/svg' width='100' height='{height}' viewBox='0 0 100 {height}'>"
        + $"<g stroke-linecap='round' stroke-linejoin='round'>{shapes}</g></svg>", pixels, pixels * height / 100);

    public static Texture RenderToy(IPrefab toy, int pixels = 256) => new Portrait(toy) { Width = pixels }.Take();

    public static Toy CreateToy(string name, Action<MeshBuilder> draw) =>
        new() { Name = name, Model = Model.Create(draw), CollisionShapes = [] };

    public static string Fill(string path, string colour, string more = "") => $"<path d='{path}' fill='{colour}' {more}/>";

    public static string Line(string path, string colour, int width, string more = "") =>
        $"<path d='{path}' fill='none' stroke='{colour}' stroke-width='{width}' {more}/>";

    public static string Dot(int x, int y, int radius, string colour, string more = "") =>
        $"<circle cx='{x}' cy='{y}' r='{radius}' fill='{colour}' {more}/>";

    public static string Box(int x, int y, int width, int height, int round, string colour, string more = "") =>
        $"<rect x='{x}' y='{y}' width='{width}' height='{height}' rx='{round}' fill='{colour}' {more}/>";

    public static string Rotated(int degrees, string shapes) =>
        FormattableString.Invariant($"<g transform='rotate({degrees} 50 50)'>{shapes}</g>");

    public static string Heart(int x, int y, int size, string colour) =>
        Fill("M0 45 C-70 0 -50 -48 -22 -46 Q-6 -45 0 -28 Q6 -45 22 -46 C50 -48 70 0 0 45Z", colour,
            FormattableString.Invariant($"transform='translate({x} {y}) scale({size / 100f})'"));
}
