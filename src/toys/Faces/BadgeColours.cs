namespace Toybox.Toys.Faces;

/// <summary>Colours for the SVG drawings of badges and face paints.</summary>
static class BadgeColours
{
    public const string Red = "#E13C31";
    public const string Honey = "#FFD01F";
    public const string Milk = "#FFFAEE";
    public const string Sky = "#74C9F0";
    public const string Ocean = "#1F64C4";
    public const string Leaf = "#429F5F";
    public const string Night = "#25305C";
    public const string Grey = "#A9B2BC";
}
