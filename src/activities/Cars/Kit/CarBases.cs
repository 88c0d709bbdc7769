using static Mobbi.Cars.CarSelector;

namespace Mobbi.Cars;

/// <summary>
/// The six car bases: two with smooth tyres for the street, two with coarse tyres for hills, an elegant one with mudguards, and a small
/// one.
/// </summary>
static class CarBases
{
    const float DeckHeight = CarBase.DeckHeight;
    const float Big = CarBase.BigHalfLength;

    static readonly Colour aqua = Palette.Lagoon.Mix(Palette.Sky, .45f);
    static readonly Colour milk = Palette.Milk;

    public static readonly IReadOnlyDictionary<BaseType, CarBase> All = new CarBase[]
    {
        CreateStreetBase(BaseType.Big_1_Aqua, aqua, milk), CreateStreetBase(BaseType.Big_1_White, milk, Palette.Honey),
        CreateHillBase(BaseType.Big_2_Aqua, aqua, Palette.Carrot), CreateHillBase(BaseType.Big_2_White, milk, Palette.Poppy),
        CreateSundayBase(BaseType.Big_3_White, milk, Palette.Poppy),
        new(BaseType.Small, CreateChassis(CarBase.SmallHalfLength, Palette.Honey, Palette.Milk),
            Model.Create(static mesh => mesh.Wheel(.7f, .62f, Palette.Milk)), .7f, 1.02f),
    }.ToDictionary(static part => part.Type);

    static CarBase CreateStreetBase(BaseType type, Colour colour, Colour rim) =>
        new(type, CreateChassis(Big, colour, Palette.Night.Mix(Palette.Milk, .45f)),
        Model.Create(mesh => mesh.Wheel(.84f, .66f, rim)), .84f, 1.5f);

    static CarBase CreateHillBase(BaseType type, Colour colour, Colour rim) =>
        new(type, CreateChassis(Big, colour, rim, static (mesh, trim) =>
    {
        // Steps on both sides.
        mesh.In(trim);
        mesh.Both(1.12f, x => mesh.Box(x, .68f, 0, new(.4f, .14f, 1.1f), .06f, 1));
    }), Model.Create(mesh => mesh.Wheel(1.02f, .78f, rim, treads: 11)), 1.02f, 1.5f);

    static CarBase CreateSundayBase(BaseType type, Colour colour, Colour rim) =>
        new(type, CreateChassis(Big, colour, Palette.Honey, static (mesh, _) =>
    {
        // Mudguards with a step between them.
        mesh.In(Palette.Poppy);
        mesh.Both(CarBase.WheelOffset, x =>
        {
            foreach (float z in stackalloc[] { -1.55f, 1.55f })
                using (mesh.At(new Vector3(x, .92f, z), yaw: 90))
                {
                    var outside = Angle.DirectionsBetween(-12, 192, mesh.Steps(14, 7));
                    var inside = Angle.DirectionsBetween(192, -12, mesh.Steps(14, 7));
                    var arch = Outline.Closed(.05f, 1,
                        [.. outside.Select(static direction => direction * 1.16f),
                        .. inside.Select(static direction => direction * 1.02f)]);
                    mesh.Extrude(arch, .74f, .06f);
                }
            mesh.Box(x, .66f, 0, new(.7f, .14f, 1), .06f, 1);
        });
    }), Model.Create(mesh =>
    {
        mesh.Wheel(.92f, .56f, milk);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.In(rim);
        for (int i = 0; i < 3; i++)
            using (mesh.At(Vector3.Zero, pitch: i * 60)) mesh.Box(.26f, 0, 0, new(.08f, 1, .13f), .04f, 1);
    }), .92f, 1.55f);

    static Model CreateChassis(float half, Colour colour, Colour trim, Action<MeshBuilder, Colour>? more = null) => Model.Create(mesh =>
    {
        mesh.In(colour).Block(0, .5f, 0, new(CarBase.DeckWidth, DeckHeight - .5f, 2 * half), .26f, 3);
        mesh.In(trim).Box(0, .66f, half, new(2.5f, .36f, .34f), .16f);
        mesh.Box(0, .66f, -half, new(2.5f, .36f, .34f), .16f);
        // Pegs for the top.
        mesh.In(colour);
        foreach (float z in stackalloc[] { -half * .5f, half * .5f })
            mesh.Both(.46f, x => mesh.Turn(new(x, DeckHeight - .02f, z), 18, .05f, new(0, 0), new(.3f, 0), new(.3f, .2f), new(0, .2f)));
        more?.Invoke(mesh, trim);
    });
}
