namespace Mobbi.FestiveFun;

/// <summary>SVG drawings of icing and sweets. All paths fit into a square of 100 by 100 units.</summary>
static class IcingArt
{
    /// <summary>Creamy white for icing.</summary>
    public const string Milk = "#fffaf0";

    /// <summary>Red for berries, sweets and lamps.</summary>
    public const string Red = "#d63c3c";

    /// <summary>Green for leaves and sweets.</summary>
    public const string Green = "#3f9a5c";

    /// <summary>Blue for eyes, sweets and lamps.</summary>
    public const string Blue = "#3f86d0";

    /// <summary>Yellow for hair, sweets and lamps.</summary>
    public const string Yellow = "#ffc62e";

    /// <summary>Pink for candyfloss and lamps.</summary>
    public const string Pink = "#f58ab0";

    /// <summary>Brown for chocolate.</summary>
    public const string Cocoa = "#5a321e";

    /// <summary>Creates a piped line of icing as SVG, with a shadow and a highlight.</summary>
    public static string DrawIcing(string path, int thickness = 12) =>
        $"<g transform='translate(1.5 3)'>{DrawLine(path, "#00000038", thickness)}</g>{DrawLine(path, "#e8d8c4", thickness)}"
        + $"<g transform='translate(-.6 -1.2)'>{DrawLine(path, Milk, thickness - 2)}</g>";

    /// <summary>Creates a filled shape as SVG, with a shadow and an optional highlight.</summary>
    /// <param name="gleam">Whether to add the highlight.</param>
    public static string DrawSweet(string path, string colour, bool gleam = true) =>
        $"""
        <path d='{path}' transform='translate(1.5 3.5)' fill='#00000038'/>
        <path d='{path}' fill='{colour}' stroke='{colour}' stroke-width='4' stroke-linejoin='round'/>
        {(gleam ? $"<path d='{path}' fill='#ffffff' opacity='.22' transform='translate(9 5) scale(.78 .7)'/>" : "")}
        """;

    /// <summary>Creates an SVG line with round caps.</summary>
    public static string DrawLine(string path, string colour, int thickness) =>
        $"<path d='{path}' fill='none' stroke='{colour}' stroke-width='{thickness}' stroke-linecap='round' stroke-linejoin='round'/>";
}
