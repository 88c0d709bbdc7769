using static Mobbi.FestiveFun.StickerBackgrounds;

namespace Mobbi.FestiveFun;

/// <summary>SVG drawing of a cake on a plate, seen from above and centred at the origin.</summary>
static class CakeOnPlate
{
    public static string Create() => CreatePlate() + CreateCake() + CreateCream();

    static string CreatePlate() =>
        $"<ellipse cx='8' cy='26' rx='404' ry='400' fill='{Shade}'/>"
        + CreateCircle("#e9f0f2", 402, y: 11) + CreateCircle("#cfdde2", 384, y: 11);

    static string CreateCake() =>
        CreateCircle(Crust, 350, y: 11) + CreateCircle(Dough, 344, y: 7) + CreateCircle("#f6dfc0", 322, y: 5) + CreateCircle(Icing, 318);

    // Creates the ring of cream puffs with cherries on the edge of the cake, and the ring of dots inside it.
    static string CreateCream() =>
        CreateRing("#f3d3c4", 30, y: 5) + CreateRing("#fff4ea", 27) + CreateRing("#d4524a", 9, y: -2)
        + "<circle r='262' fill='none' stroke='#f4dcc6' stroke-width='8' stroke-dasharray='2 22' stroke-linecap='round'/>";

    // Creates a ring of small circles around the origin, all of which are moved by the same distance down.
    static string CreateRing(string colour, float radius, float y = 0)
    {
        const int Count = 24;
        const float RingRadius = 320;
        return string.Concat(Angle.Directions(Count).Select(direction =>
            CreateCircle(colour, radius, RingRadius * direction.X, RingRadius * direction.Y + y)));
    }
}
