namespace Mobbi.SpaceExplorers;

/// <summary>3D models of the cargo cart and its flag. The cart faces along the negative x-axis.</summary>
static class CartModels
{
    /// <summary>Height of the cart's cargo bed above the ground, in units.</summary>
    public const float BedHeight = 1.15f;

    /// <summary>Height of the upper side of the cargo slots, in units.</summary>
    public const float SlotHeight = BedHeight + SlotThickness;

    const float SlotThickness = .12f;

    /// <summary>Number of cargo slots on the cart.</summary>
    public const int SlotCount = 3;

    static readonly Colour darkGrey = new(0x39405F);
    static readonly Colour cartGreen = new(0x2FB07A);

    /// <summary>3D model of the cargo cart without its flag, facing along the negative x-axis.</summary>
    public static readonly Model Cart = Model.Create(mesh =>
    {
        DrawCartBody(mesh);
        DrawBackrestAndBumper(mesh);
        DrawHeadlights(mesh);
        DrawSteeringWheel(mesh);
        DrawCargoSlots(mesh);
        foreach (float x in stackalloc[] { -2.7f, .2f, 3 }) mesh.ForBothSides(1.05f, z => DrawCartWheel(mesh, x, z));
    });

    static void DrawCartBody(MeshBuilder mesh)
    {
        Vector3 loadingBedSize = new(6, .6f, 2.3f);
        Vector3 cabinFloorSize = new(2, .75f, 2.3f);
        Vector3 bonnetSize = new(.8f, 1.1f, 2.1f);
        mesh.SetPaint(cartGreen.WithGloss(1));
        mesh.AddStandingBox(1.2f, .55f, 0, loadingBedSize, edgeRadius: .25f);
        mesh.AddStandingBox(-2.6f, .5f, 0, cabinFloorSize, edgeRadius: .3f);
        mesh.AddStandingBox(-3.45f, .7f, 0, bonnetSize, edgeRadius: .3f, steps: 3);
    }

    static void DrawBackrestAndBumper(MeshBuilder mesh)
    {
        Vector3 backrestSize = new(.4f, 1.9f, 2);
        Vector3 bumperSize = new(.3f, .36f, 2.4f);
        mesh.SetPaint(Palette.Milk.WithGloss(.6f));
        mesh.AddStandingBox(-1.55f, .9f, 0, backrestSize, edgeRadius: .18f);
        mesh.AddBox(-3.95f, .7f, 0, bumperSize, edgeRadius: .14f);
    }

    static void DrawHeadlights(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Honey.Unlit()).ForBothSides(.65f, z => mesh.AddSphere(new(-3.86f, 1.3f, z), radius: .24f, detail: 4));

    static void DrawSteeringWheel(MeshBuilder mesh)
    {
        mesh.SetPaint(darkGrey).AddTube(radius: .06f, segments: 6, new(-3.2f, 1.7f, 0), new(-2.9f, 2.1f, 0));
        using (mesh.PushTransform(new Vector3(-2.9f, 2.12f, 0), roll: -50)) mesh.AddFlatRing(radius: .4f, thickness: .07f);
    }

    static void DrawCargoSlots(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.7f));
        for (int slot = 0; slot < SlotCount; slot++)
        {
            using (mesh.PushTransform(GetSlotX(slot), BedHeight, 0))
                mesh.AddCylinder(radius: .8f, height: SlotThickness, edgeRadius: .05f, segments: 26);
        }
    }

    /// <summary>Returns the x coordinate of a slot on the cart's cargo bed.</summary>
    /// <param name="slot">Zero-based index of the slot, from left to right.</param>
    public static float GetSlotX(int slot) => -.35f + 1.85f * slot;

    static void DrawCartWheel(MeshBuilder mesh, float x, float z)
    {
        Vector2[] tyreProfile = [new(0, -.22f), new(.62f, -.22f), new(.62f, .22f), new(0, .22f)];
        Vector2[] hubcapProfile = [new(0, -.27f), new(.28f, -.27f), new(.28f, .27f), new(0, .27f)];
        using (mesh.PushTransform(new Vector3(x, .62f, z), pitch: 90))
        {
            mesh.SetPaint(darkGrey.WithGloss(.3f)).AddRevolved(segments: 24, edgeRadius: .14f, tyreProfile);
            mesh.SetPaint(Palette.Milk.WithGloss(1)).AddRevolved(segments: 16, edgeRadius: .06f, hubcapProfile);
        }
    }

    /// <summary>3D model of the cargo cart's flag and flagpole.</summary>
    public static readonly Model Flag = Model.Create(mesh =>
    {
        mesh.SetPaint(new Colour(0x8A93B8)).AddTube(radius: .06f, segments: 7, default, new(0, 2.5f, 0));
        mesh.SetPaint(Palette.Honey.Unlit()).AddSphere(new(0, 2.55f, 0), radius: .15f, detail: 4);
        DrawFlagCloth(mesh);
        using (mesh.PushTransform(.55f, 1.98f, 0))
            mesh.SetPaint(Palette.Milk).AddExtruded(Symbols.CreateStar(mesh, radius: .3f), thickness: .16f, edgeRadius: .04f);
    });

    static void DrawFlagCloth(MeshBuilder mesh)
    {
        Vector2[] corners = [new(-.72f, -.5f), new(.7f, -.38f), new(.5f, .05f), new(.7f, .5f), new(-.72f, .5f)];
        mesh.SetPaint(ShuttleModels.Orange.WithGloss(.3f));
        using (mesh.PushTransform(.78f, 1.95f, 0)) mesh.AddExtruded(mesh.RoundedOutline(.1f, corners), thickness: .1f, edgeRadius: .04f);
    }
}
