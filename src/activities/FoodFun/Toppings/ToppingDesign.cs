using static Mobbi.FoodFun.ToppingData;

namespace Mobbi.FoodFun;

/// <summary>Shape and colours of a pizza topping. Each type has a distinct outline that shows the player which slot it fits.</summary>
/// <param name="Flesh">Colour inside the skin.</param>
/// <param name="Corners">Corners of the outline, in a coordinate system where a topping is about two units wide.</param>
/// <param name="DrawDetails">Draws details such as veins, seeds and spots. They are also visible in the empty slot.</param>
sealed record ToppingDesign(
    Colour Skin, Colour Flesh, Colour DetailColour, IEnumerable<Vector2> Corners, Action<MeshBuilder> DrawDetails)
{
    static readonly Colour pink = new(0xF8A0A8);
    static readonly Colour gill = new(0xB89070);

    static readonly ToppingDesign basil = new(Palette.Leaf, Palette.Leaf.Mix(Palette.Lime, .45f), Palette.Pine,
        Corners:
        [
            .. Arc(38, 142, width: 1.2f, height: 1.45f, rise: -.9f).SkipLast(1),
            .. Arc(218, 322, width: 1.2f, height: 1.45f, rise: .9f).SkipLast(1),
        ],
        static mesh =>
        {
            DrawLine(mesh, new(-.68f, 0), new(.6f, 0));
            DrawVeins(-.4f);
            DrawVeins(0);

            void DrawVeins(float x) => mesh.ForBothSides(.26f, y => DrawLine(mesh, new(x, 0), new(x + .3f, y)));
        });

    static readonly ToppingDesign ham = new(new(0xE87888), pink, Palette.Milk,
        Corners:
        [
            new(-.66f, -.66f), new(0, -.58f), new(.66f, -.66f), new(.58f, 0),
            new(.66f, .66f), new(0, .58f), new(-.66f, .66f), new(-.58f, 0),
        ],
        static mesh =>
        {
            DrawLine(mesh, new(-.38f, -.05f), new(.05f, .38f));
            DrawLine(mesh, new(-.25f, -.36f), new(.36f, .25f));
        });

    static readonly ToppingDesign mushroom = new(gill, new(0xF4E4D0), gill,
        Corners:
        [
            new(-.34f, -.82f), new(.34f, -.82f), new(.26f, -.12f),
            .. Arc(-6, 186, width: .88f, height: .88f, rise: -.03f),
            new(-.26f, -.12f),
        ],
        static mesh => mesh.ForBothSides(.44f, x => DrawSpot(mesh, new(x, .14f), width: .19f, height: .11f)));

    static readonly ToppingDesign olive = new(Palette.Night, Palette.Night.Mix(Palette.Plum, .5f), Palette.Carrot,
        Corners: Arc(0, 336, width: .8f, height: .56f),
        static mesh => DrawSpot(mesh, default, width: .3f, height: .21f));

    static readonly ToppingDesign pepperoni = new(Palette.Berry, new(0xC03C40), pink,
        Corners: Angle.Directions(24).Select(static direction => direction * .86f),
        static mesh =>
        {
            foreach (var (i, direction) in Angle.Directions(5).Index())
            {
                float radius = i % 2 == 0 ? .09f : .13f;
                DrawSpot(mesh, direction * .44f, radius, radius);
            }
            DrawSpot(mesh, default, width: .1f, height: .1f);
        });

    static readonly ToppingDesign pineapple = new(Palette.Carrot.Mix(Palette.Cocoa, .35f), new(0xFFAC10), Palette.Milk,
        Corners: [new(0, -.92f), .. Arc(63, 117, width: 1.6f, height: 1.6f, rise: -.88f)],
        static mesh =>
        {
            foreach (float x in stackalloc[] { -.3f, 0, .3f }) DrawLine(mesh, new(x * .4f, -.12f), new(x, .42f));
        });

    static readonly ToppingDesign tomato = new(new(0xE02818), new(0xFF6840), Palette.Honey,
        Corners: Arc(0, 180, width: .86f, height: .98f, rise: -.38f),
        static mesh =>
        {
            foreach (var direction in Angle.DirectionsBetween(25, 155, steps: 3))
                DrawSpot(mesh, direction * new Vector2(.42f, .48f) - new Vector2(0, .24f), width: .08f, height: .12f);
        });

    public static ToppingDesign Get(ToppingType type) => type switch
    {
        ToppingType.Basil => basil,
        ToppingType.Ham => ham,
        ToppingType.Mushroom => mushroom,
        ToppingType.Olive => olive,
        ToppingType.Pepperoni => pepperoni,
        ToppingType.Pineapple => pineapple,
        ToppingType.Tomato => tomato,
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };

    public Outline CreateOutline(MeshBuilder mesh, float size = 1) =>
        mesh.RoundedOutline(.12f, [.. Corners.Select(corner => corner * size)]);

    /// <summary>Returns points along an elliptical arc between two angles, in degrees.</summary>
    /// <param name="width">Horizontal radius of the ellipse.</param>
    /// <param name="height">Vertical radius of the ellipse.</param>
    /// <param name="rise">Y position of the centre of the ellipse.</param>
    static IEnumerable<Vector2> Arc(float from, float to, float width, float height, float rise = 0) =>
        Angle.DirectionsBetween(from, to, steps: 14).Select(direction => direction * new Vector2(width, height) + new Vector2(0, rise));

    static void DrawLine(MeshBuilder mesh, Vector2 start, Vector2 end) =>
        mesh.AddTube(radius: .035f, segments: 5, new(start, 0), new(end, 0));

    static void DrawSpot(MeshBuilder mesh, Vector2 position, float width, float height) =>
        mesh.AddSphere(new(position, 0), new Vector3(width, height, .04f), detail: 4);
}
