namespace Mobbi.RescueAdventure;

/// <summary>Shared colours of the fire station's parts.</summary>
static class StationColours
{
    public static readonly Colour Red = new(0xC8342E);
    public static readonly Colour Brick = new(0xA4688A);
    public static readonly Colour Trim = new(0xC9C2DC);
    public static readonly Colour Lamplight = new(0xFFDF9A);
}
