namespace Toybox.Toys.Furniture;

/// <summary>3D model of a bath.</summary>
static class BathModel
{
    const float WaterHeight = 1.12f;

    /// <summary>Half the length (X) and half the width (Y) of the foam-covered water surface, in units.</summary>
    static readonly Vector2 waterRadii = new(1.72f, .72f);

    static readonly Model tub = BuildTub();

    /// <summary>Creates a bath with golden feet. The animator trigger "Open" turns the water on, and "Close" turns it off.</summary>
    /// <param name="full">Whether the bath is filled with water and foam.</param>
    public static Toy Create(Colour colour, bool full)
    {
        // Length of the stream of water from the tap to the water surface of a full bath, or to the bottom of an empty one.
        float waterDrop = full ? .95f : 1.25f;
        var model = ToyRig.Create(mesh =>
        {
            using (mesh.PushTransform(0, .12f, 0)) mesh.AddModel(tub, colour);
            DrawFeet(mesh.SetPaint(Palette.Honey));
            if (full) DrawFoam(mesh.SetPaint(Palette.Milk.WithGloss(.5f)));
        });
        model.AddWaterTap(new(1.2f, 1.5f, 1.1f), height: .85f, reach: .62f, waterDrop);
        return new()
        {
            Name = "Bath",
            RiggedModel = model,
            Controller = WaterTaps.CreateController(),
            Pieces = full ? [new(CreateWater(), new(0, WaterHeight, 0))] : [],
            Sockets = [new(SocketKind.Seat, new(-.55f, .58f, 0), new(0, 180, 0), Joint.Body)],
        };
    }

    static Model BuildTub()
    {
        const float RimHeight = 1.35f;
        var outside = Sdf.Box(2.25f, .95f, 1.2f, cornerRadius: .55f).At(0, .95f, 0)
            .IntersectedWith(blendDistance: .15f, Sdf.Below(RimHeight));
        var rim = Sdf.Box(2.32f, .11f, 1.27f, cornerRadius: .1f).At(0, RimHeight, 0);
        var inside = Sdf.Box(1.95f, 1.1f, .92f, cornerRadius: .5f).At(0, RimHeight + .1f, 0);
        return ShapeMesher.Build(outside.UnionWith(blendDistance: .12f, rim).SubtractedBy(blendDistance: .15f, inside), Paint.Tinted,
            paintRegions: null, cellSize: .15f);
    }

    static void DrawFeet(MeshBuilder mesh) => mesh.ForFourCorners(1.6f, .75f, (x, z) =>
    {
        mesh.AddSphere(new(x, .14f, z), radius: .2f, detail: 5);
        mesh.AddSphere(new(x * .96f, .32f, z * .92f), radius: .22f, detail: 5);
    });

    /// <summary>Adds the foam of a bubble bath to the mesh, with a gap for a seated figure.</summary>
    static void DrawFoam(MeshBuilder mesh)
    {
        const int OuterBubbles = 18, InnerBubbles = 8;
        var random = new Random(6);
        DrawRing(firstIndex: 0, OuterBubbles, distance: .98f);
        DrawRing(firstIndex: OuterBubbles, InnerBubbles, distance: .55f);

        void DrawRing(int firstIndex, int count, float distance)
        {
            for (int i = firstIndex; i < firstIndex + count; i++)
            {
                var direction = Angle.Direction(i * GroundPlan.GoldenAngle);
                var position = direction * distance;
                float size = .13f + random.NextSingle() * .15f;
                bool isWhereBatherSits = position.Y > .3f && MathF.Abs(direction.X) < .4f;
                if (isWhereBatherSits) continue;
                float height = WaterHeight + random.NextSingle() * .12f;
                mesh.AddSphere((position * waterRadii).AtHeight(height), size, detail: 3);
            }
        }
    }

    /// <summary>Creates the water surface of the bath: a transparent sheet with rounded corners.</summary>
    static Toy CreateWater() => new()
    {
        Name = "Water",
        Role = RenderRole.Transparent,
        Opacity = .6f,
        Colour = Palette.Sky.Mix(Palette.Milk, .25f),
        CollisionShapes = [],
        Model = Model.Create(mesh => mesh.AddFlatPlate(default,
            mesh.CreateRoundedRectangle(.45f, left: -1.9f, bottom: -.88f, right: 1.9f, top: .88f), thickness: .04f, edgeRadius: .015f)),
    };
}
