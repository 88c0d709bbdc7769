using static Mobbi.AirplaneAdventures.LuggageColours;

namespace Mobbi.AirplaneAdventures;

/// <summary>3D models of the luggage train: the truck, the carts and their crates. The front faces the negative x axis.</summary>
static class LuggageTrainModels
{
    public static readonly Model Truck = Model.Create(mesh =>
    {
        // Dark enough to be distinguished from a white cart.
        mesh.SetPaint(Steel.Mix(Ice, .4f)).AddStandingBox(0, .5f, 0, new(3.5f, .7f, 2.1f), edgeRadius: .25f);
        mesh.AddStandingBox(-1.2f, .9f, 0, new(1.2f, 1, 2), edgeRadius: .4f, steps: 3);
        AddDriversPlace(mesh);
        AddBumperAndGrille(mesh);
        AddLamps(mesh);
        AddChassis(mesh);
    });

    public static readonly Model Cart = Model.Create(mesh =>
    {
        mesh.AddStandingBox(0, .5f, 0, new(3.4f, .5f, 2.1f), edgeRadius: .16f);
        AddChassis(mesh);
    });

    /// <summary>3D model of an open crate: two rows of planks between wooden posts.</summary>
    public static readonly Model Crate = Model.Create(mesh =>
    {
        const float PostX = 1.48f;
        const float PostZ = .95f;
        const float PlankHeight = .52f;
        foreach (float y in stackalloc[] { 0, .56f })
        {
            mesh.ForBothSides(PostZ, z => mesh.AddStandingBox(0, y, z, new(3.1f, PlankHeight, .18f), edgeRadius: .08f));
            mesh.ForBothSides(PostX, x => mesh.AddStandingBox(x, y, 0, new(.18f, PlankHeight, 2), edgeRadius: .08f));
        }
        mesh.SetPaint(Palette.Straw.Mix(Palette.Cocoa, .35f)).ForBothSides(PostX,
            x => mesh.ForBothSides(PostZ, z => mesh.AddStandingBox(x, 0, z, new(.28f, 1.2f, .28f), edgeRadius: .08f)));
    });

    /// <summary>3D model of the light inside a highlighted crate.</summary>
    public static readonly Model CrateLight =
        Model.Create(mesh => mesh.SetPaint(Palette.Milk.Unlit()).AddStandingBox(new(2.7f, 1.9f, 1.7f), edgeRadius: .3f));

    /// <summary>3D model of the glowing rim of a highlighted crate.</summary>
    public static readonly Model CrateRim = Model.Create(mesh =>
    {
        const float HalfLength = 1.62f;
        const float HalfWidth = 1.1f;
        const float RimHeight = 1.25f;
        mesh.Paint = Palette.Milk.Mix(Palette.Honey, .3f).Unlit();
        mesh.ForBothSides(HalfWidth,
            z => mesh.AddTube(radius: .11f, segments: 7, new(-HalfLength, RimHeight, z), new(HalfLength, RimHeight, z)));
        mesh.ForBothSides(HalfLength,
            x => mesh.AddTube(radius: .11f, segments: 7, new(x, RimHeight, -HalfWidth), new(x, RimHeight, HalfWidth)));
    });

    static void AddChassis(MeshBuilder mesh)
    {
        mesh.SetPaint(Navy).AddBox(0, .62f, 0, new(4, .16f, .3f), edgeRadius: .06f, steps: 1);
        mesh.ForBothSides(1.05f, x => mesh.ForBothSides(1, z => mesh.AddSideWheel(new(x, .45f, z), radius: .45f, Ice)));
    }

    /// <summary>Adds the driver's seat back and steering wheel to the mesh.</summary>
    static void AddDriversPlace(MeshBuilder mesh)
    {
        Vector3 hub = new(-.55f, 2.15f, 0);
        mesh.SetPaint(Navy).AddStandingBox(1.35f, 1, 0, new(.4f, 1.6f, 1.8f), edgeRadius: .18f);
        mesh.AddTube(radius: .06f, segments: 6, new(-.9f, 1.8f, 0), hub);
        using (mesh.PushTransform(hub, roll: -50)) mesh.AddFlatRing(radius: .4f, thickness: .07f);
    }

    static void AddBumperAndGrille(MeshBuilder mesh)
    {
        mesh.SetPaint(Navy).AddBox(-1.78f, .7f, 0, new(.3f, .36f, 2.3f), edgeRadius: .14f);
        for (int i = 0; i < 4; i++) mesh.AddBox(-.55f + i * .32f, .95f, -1.05f, new(.16f, .22f, .05f), edgeRadius: .02f, steps: 1);
    }

    /// <summary>Adds the truck's headlights and a beacon on a pole to the mesh.</summary>
    static void AddLamps(MeshBuilder mesh)
    {
        using (mesh.PushTransform(1.5f, 2.4f, .6f))
        {
            mesh.SetPaint(Navy).AddTube(radius: .06f, segments: 6, default, new(0, 1.2f, 0));
            mesh.SetPaint(Palette.Honey.Unlit()).AddSphere(new(0, 1.35f, 0), radius: .26f, detail: 4);
        }
        mesh.SetPaint(Palette.Milk.Unlit()).ForBothSides(.7f, z => mesh.AddSphere(new(-1.72f, 1.4f, z), radius: .24f, detail: 4));
    }
}
