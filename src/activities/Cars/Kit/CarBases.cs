using static Mobbi.Cars.CarSelector;

namespace Mobbi.Cars;

/// <summary>
/// What the six bases look like: smooth wheels for the street, coarse ones for the hills, white ones for a Sunday, and tiny ones.
/// </summary>
static class CarBases
{
    const float Deck = CarBase.DeckHigh, Big = CarBase.BigHalf;

    static readonly Colour aqua = Palette.Lagoon.Mix(Palette.Sky, .45f), milk = Palette.Milk;

    public static readonly IReadOnlyDictionary<BaseType, CarBase> All = new CarBase[]
    {
        Street(BaseType.Big_1_Aqua, aqua, milk), Street(BaseType.Big_1_White, milk, Palette.Honey),
        Hills(BaseType.Big_2_Aqua, aqua, Palette.Carrot), Hills(BaseType.Big_2_White, milk, Palette.Poppy),
        Sunday(BaseType.Big_3_White, milk, Palette.Poppy),
        new(BaseType.Small, Chassis(CarBase.SmallHalf, Palette.Honey, Palette.Milk),
            Model.Of(static b => b.Wheel(.7f, .62f, Palette.Milk)), .7f, 1.02f),
    }.ToDictionary(static part => part.Type);

    static CarBase Street(BaseType type, Colour colour, Colour rim) =>
        new(type, Chassis(Big, colour, Palette.Night.Mix(Palette.Milk, .45f)), Model.Of(b => b.Wheel(.84f, .66f, rim)), .84f, 1.5f);

    static CarBase Hills(BaseType type, Colour colour, Colour rim) => new(type, Chassis(Big, colour, rim, static (b, trim) =>
    {
        // Steps to climb in, and springs.
        b.In(trim);
        b.Both(1.12f, x => b.Box(x, .68f, 0, new(.4f, .14f, 1.1f), .06f, 1));
    }), Model.Of(b => b.Wheel(1.02f, .78f, rim, treads: 11)), 1.02f, 1.5f);

    static CarBase Sunday(BaseType type, Colour colour, Colour rim) => new(type, Chassis(Big, colour, Palette.Honey, static (b, _) =>
    {
        // Mudguards that run into a step.
        b.In(Palette.Poppy);
        b.Both(CarBase.Aside, x =>
        {
            foreach (float z in stackalloc[] { -1.55f, 1.55f })
                using (b.At(new Vector3(x, .92f, z), yaw: 90))
                {
                    var (outside, inside) = (Angle.Fan(-12, 192, b.Steps(14, 7)), Angle.Fan(192, -12, b.Steps(14, 7)));
                    var arch = Outline.Closed(.05f, 1,
                        [.. outside.Select(static way => way * 1.16f), .. inside.Select(static way => way * 1.02f)]);
                    b.Extrude(arch, .74f, .06f);
                }
            b.Box(x, .66f, 0, new(.7f, .14f, 1), .06f, 1);
        });
    }), Model.Of(b =>
    {
        b.Wheel(.92f, .56f, milk);
        if (b.Level == DetailLevel.Far) return;
        b.In(rim);
        for (int i = 0; i < 3; i++)
            using (b.At(Vector3.Zero, pitch: i * 60)) b.Box(.26f, 0, 0, new(.08f, 1, .13f), .04f, 1);
    }), .92f, 1.55f);

    static Model Chassis(float half, Colour colour, Colour trim, Action<MeshBuilder, Colour>? more = null) => Model.Of(b =>
    {
        b.In(colour).Block(0, .5f, 0, new(CarBase.DeckWide, Deck - .5f, 2 * half), .26f, 3);
        b.In(trim).Box(0, .66f, half, new(2.5f, .36f, .34f), .16f);
        b.Box(0, .66f, -half, new(2.5f, .36f, .34f), .16f);
        // The pegs that hold a top.
        b.In(colour);
        foreach (float z in stackalloc[] { -half * .5f, half * .5f })
            b.Both(.46f, x => b.Turn(new(x, Deck - .02f, z), 18, .05f, new(0, 0), new(.3f, 0), new(.3f, .2f), new(0, .2f)));
        more?.Invoke(b, trim);
    });
}
