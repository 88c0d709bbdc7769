using static Mobbi.Cars.CarSelector;

namespace Mobbi.Cars;

/// <summary>
/// Prefabs of the six car bases: two with smooth road tyres, two with off-road tyres, an elegant one with mudguards, and a small one.
/// </summary>
static class CarBases
{
    const float DeckHeight = CarBase.DeckHeight;

    static readonly Colour aqua = Palette.Lagoon.Mix(Palette.Sky, .45f);
    static readonly Colour milk = Palette.Milk;

    public static readonly IReadOnlyDictionary<BaseType, CarBase> All = new CarBase[]
    {
        CreateStreetBase(BaseType.Big_1_Aqua, aqua, milk),
        CreateStreetBase(BaseType.Big_1_White, milk, Palette.Honey),
        CreateHillBase(BaseType.Big_2_Aqua, aqua, Palette.Carrot),
        CreateHillBase(BaseType.Big_2_White, milk, Palette.Poppy),
        CreateVintageBase(BaseType.Big_3_White, milk, Palette.Poppy),
        CreateSmallBase(),
    }.ToDictionary(static carBase => carBase.Type);

    static CarBase CreateStreetBase(BaseType type, Colour colour, Colour rimColour)
    {
        const float WheelRadius = .84f;
        var chassis = CreateChassis(CarBase.BigHalfLength, colour, Palette.Night.Mix(Palette.Milk, .45f));
        var wheel = Model.Create(mesh => mesh.AddWheel(WheelRadius, thickness: .66f, rimColour));
        return new(type, chassis, wheel, WheelRadius, AxleOffset: 1.5f);
    }

    static CarBase CreateHillBase(BaseType type, Colour colour, Colour rimColour)
    {
        const float WheelRadius = 1.02f;
        var chassis = CreateChassis(CarBase.BigHalfLength, colour, rimColour, DrawSteps);
        var wheel = Model.Create(mesh => mesh.AddWheel(WheelRadius, thickness: .78f, rimColour, treadCount: 11));
        return new(type, chassis, wheel, WheelRadius, AxleOffset: 1.5f);

        void DrawSteps(MeshBuilder mesh)
        {
            mesh.Paint = rimColour;
            mesh.ForBothSides(1.12f, x => mesh.AddBox(x, .68f, 0, new(.4f, .14f, 1.1f), edgeRadius: .06f, steps: 1));
        }
    }

    static CarBase CreateVintageBase(BaseType type, Colour colour, Colour spokeColour)
    {
        const float WheelRadius = .92f;
        const float AxleOffset = 1.55f;
        var chassis = CreateChassis(CarBase.BigHalfLength, colour, Palette.Honey, DrawMudguards);
        return new(type, chassis, Model.Create(DrawWheel), WheelRadius, AxleOffset);

        // Adds a mudguard above each wheel of a car base to the mesh, and a step between the two mudguards on each side.
        static void DrawMudguards(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Poppy;
            mesh.ForBothSides(CarBase.WheelOffset, x =>
            {
                foreach (float z in stackalloc[] { -AxleOffset, AxleOffset })
                    using (mesh.PushTransform(new Vector3(x, WheelRadius, z), yaw: 90))
                        mesh.AddExtruded(CreateArch(mesh), thickness: .74f, edgeRadius: .06f);
                mesh.AddBox(x, .66f, 0, new(.7f, .14f, 1), edgeRadius: .06f, steps: 1);
            });
        }

        static Outline CreateArch(MeshBuilder mesh)
        {
            const float StartAngle = -12;
            const float EndAngle = 192;
            int steps = mesh.GetStepCount(14, min: 7);
            var outside = Angle.DirectionsBetween(StartAngle, EndAngle, steps).Select(static direction => direction * 1.16f);
            var inside = Angle.DirectionsBetween(EndAngle, StartAngle, steps).Select(static direction => direction * 1.02f);
            return Outline.RoundedClosed(radius: .05f, steps: 1, [.. outside, .. inside]);
        }

        void DrawWheel(MeshBuilder mesh)
        {
            mesh.AddWheel(WheelRadius, thickness: .56f, milk);
            if (mesh.Level == DetailLevel.Far) return;
            mesh.Paint = spokeColour;
            for (int i = 0; i < 3; i++)
                using (mesh.PushTransform(Vector3.Zero, pitch: i * 60))
                    mesh.AddBox(.26f, 0, 0, new(.08f, 1, .13f), edgeRadius: .04f, steps: 1);
        }
    }

    static CarBase CreateSmallBase()
    {
        const float WheelRadius = .7f;
        var chassis = CreateChassis(CarBase.SmallHalfLength, Palette.Honey, Palette.Milk);
        var wheel = Model.Create(static mesh => mesh.AddWheel(WheelRadius, thickness: .62f, Palette.Milk));
        return new(BaseType.Small, chassis, wheel, WheelRadius, AxleOffset: 1.02f);
    }

    /// <summary>Creates the model of a car chassis with two bumpers, and pegs for the car top.</summary>
    /// <param name="drawExtras">Draws additional parts, or null for none.</param>
    static Model CreateChassis(float halfLength, Colour colour, Colour trim, Action<MeshBuilder>? drawExtras = null) => Model.Create(mesh =>
    {
        mesh.Paint = colour;
        mesh.AddStandingBox(0, .5f, 0, new(CarBase.DeckWidth, DeckHeight - .5f, 2 * halfLength), edgeRadius: .26f, steps: 3);
        DrawBumpers();
        DrawPegs();
        drawExtras?.Invoke(mesh);

        void DrawBumpers()
        {
            mesh.Paint = trim;
            mesh.AddBox(0, .66f, halfLength, new(2.5f, .36f, .34f), edgeRadius: .16f);
            mesh.AddBox(0, .66f, -halfLength, new(2.5f, .36f, .34f), edgeRadius: .16f);
        }

        void DrawPegs()
        {
            mesh.Paint = colour;
            foreach (float z in stackalloc[] { -halfLength * .5f, halfLength * .5f })
            {
                mesh.ForBothSides(.46f, x => mesh.AddRevolved(new(x, DeckHeight - .02f, z), segments: 18, edgeRadius: .05f, new(0, 0),
                    new(.3f, 0), new(.3f, .2f), new(0, .2f)));
            }
        }
    });
}
