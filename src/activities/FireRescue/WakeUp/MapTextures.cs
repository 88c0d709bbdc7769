namespace Mobbi.FireRescue;

/// <summary>Textures for the fire truck's map display.</summary>
static class MapTextures
{
    /// <summary>Map of the sleeping town, shown when there is no alarm.</summary>
    public static readonly Texture Calm = CreateMapScreen("#23406E", DrawStreets("#3F66A4")
        + "<path d='M70 20A24 24 0 1 0 92 52A20 20 0 1 1 70 20Z' fill='#FFE08A'/>"
        + "<path d='M20 78h14l-14 14h14M42 84h9l-9 9h9' stroke='#FFFAEE' stroke-width='5' fill='none'/>");

    /// <summary>Map with the route to a fire, shown during an alarm.</summary>
    public static readonly Texture Mayhem = CreateMapScreen("#7E1F3C", DrawStreets("#B8405A")
        + "<path d='M12 66H34V30H66' stroke='#FFE08A' stroke-width='9' fill='none' stroke-dasharray='1 15'/>"
        + "<path d='M92 14C96 30 114 36 112 56A20 20 0 0 1 72 56C71 46 78 42 80 34C86 40 90 30 92 14Z' fill='#FF8A1F'/>"
        + "<path d='M92 40C94 48 102 50 101 59A9 9 0 0 1 83 59C83 52 90 50 92 40Z' fill='#FFE460'/>");

    /// <summary>Screen static that flickers on the map display after a tap.</summary>
    public static readonly Texture Flicker = CreateMapScreen("#8FE0E8", DrawSnow(24) + DrawSnow(84)
        + "<g fill='#25305C'><circle cx='44' cy='50' r='7'/><circle cx='80' cy='50' r='7'/><circle cx='62' cy='62' r='6'/></g>");

    static string DrawStreets(string colour) =>
        $"<path d='M-5 66H130M34 -5V110M88 -5V110M34 30H88' stroke='{colour}' stroke-width='9' fill='none'/>";

    static string DrawSnow(int y) =>
        $"<path d='M-5 {y}l20-8 20 16 20-16 20 16 20-16 20 16 20-16' stroke='#FFFAEE' stroke-width='8' fill='none'/>";

    static Texture CreateMapScreen(string ground, string drawing) => Texture.FromSvg($"""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 124 100'>
        <defs><clipPath id='s'><rect x='6' y='6' width='112' height='88' rx='14'/></clipPath></defs>
        <rect width='124' height='100' rx='20' fill='#333A60'/>
        <g clip-path='url(#s)' stroke-linecap='round' stroke-linejoin='round'><rect width='124' height='100' fill='{ground}'/>{drawing}</g>
        </svg>
        """, width: 496, height: 400);
}
