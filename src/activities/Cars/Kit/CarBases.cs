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
            Model.Create(static mesh => mesh.AddWheel(.7f, .62f, Palette.Milk)), .7f, 1.02f),
    }.ToDictionary(static part => part.Type);

    static CarBase CreateStreetBase(BaseType type, Colour colour, Colour rim) =>
        new(type, CreateChassis(Big, colour, Palette.Night.Mix(Palette.Milk, .45f)),
        Model.Create(mesh => mesh.AddWheel(.84f, .66f, rim)), .84f, 1.5f);

    static CarBase CreateHillBase(BaseType type, Colour colour, Colour rim) =>
        new(type, CreateChassis(Big, colour, rim, static (mesh, trim) =>
    {
        // Steps on both sides.
        mesh.SetPaint(trim);
        mesh.ForBothSides(1.12f, x => mesh.AddBox(x, .68f, 0, new(.4f, .14f, 1.1f), .06f, steps: 1));
    }), Model.Create(mesh => mesh.AddWheel(1.02f, .78f, rim, treads: 11)), 1.02f, 1.5f);

    static CarBase CreateSundayBase(BaseType type, Colour colour, Colour rim) =>
        new(type, CreateChassis(Big, colour, Palette.Honey, static (mesh, _) =>
    {
        // Mudguards with a step between them.
        mesh.SetPaint(Palette.Poppy);
        mesh.ForBothSides(CarBase.WheelOffset, x =>
        {
            foreach (float z in stackalloc[] { -1.55f, 1.55f })
                using (mesh.PushTransform(new Vector3(x, .92f, z), yaw: 90))
                {
                    var outside = Angle.DirectionsBetween(-12, 192, mesh.GetStepCount(14, min: 7));
                    var inside = Angle.DirectionsBetween(192, -12, mesh.GetStepCount(14, min: 7));
                    var arch = Outline.RoundedClosed(.05f, 1,
                        [.. outside.Select(static direction => direction * 1.16f),
                        .. inside.Select(static direction => direction * 1.02f)]);
                    mesh.AddExtruded(arch, .74f, .06f);
                }
            mesh.AddBox(x, .66f, 0, new(.7f, .14f, 1), .06f, steps: 1);
        });
    }), Model.Create(mesh =>
    {
        mesh.AddWheel(.92f, .56f, milk);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.SetPaint(rim);
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(Vector3.Zero, pitch: i * 60)) mesh.AddBox(.26f, 0, 0, new(.08f, 1, .13f), .04f, steps: 1);
    }), .92f, 1.55f);

    static Model CreateChassis(float half, Colour colour, Colour trim, Action<MeshBuilder, Colour>? more = null) => Model.Create(mesh =>
    {
        mesh.SetPaint(colour).AddStandingBox(0, .5f, 0, new(CarBase.DeckWidth, DeckHeight - .5f, 2 * half), .26f, steps: 3);
        mesh.SetPaint(trim).AddBox(0, .66f, half, new(2.5f, .36f, .34f), .16f);
        mesh.AddBox(0, .66f, -half, new(2.5f, .36f, .34f), .16f);
        // Pegs for the top.
        mesh.SetPaint(colour);
        foreach (float z in stackalloc[] { -half * .5f, half * .5f })
            mesh.ForBothSides(.46f,
                x => mesh.AddRevolved(new(x, DeckHeight - .02f, z), 18, .05f, new(0, 0), new(.3f, 0), new(.3f, .2f), new(0, .2f)));
        more?.Invoke(mesh, trim);
    });
}
