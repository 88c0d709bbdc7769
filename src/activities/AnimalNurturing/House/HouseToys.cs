namespace Mobbi.AnimalNurturing;

/// <summary>3D models of the picture bricks, doors and plinths in the pet's house, with their fronts facing the viewer.</summary>
static class HouseToys
{
    const float DoorWidth = 2.8f;

    /// <summary>Size of a picture brick without its pegs, in units.</summary>
    public static readonly Vector3 BrickSize = new(1.9f, 1.7f, 1);

    /// <summary>3D model of a brick with two pegs, and flat panels for pictures on the front and back.</summary>
    public static readonly Model PictureBrick = Model.Create(DrawPictureBrick);

    public static readonly Model DoorLeaf = Model.Create(DrawDoorLeaf);

    public static readonly Model Plinth = Model.Create(static mesh =>
    {
        mesh.SetPaint(Paint.Tinted.WithGloss(.3f))
            .AddRevolved(segments: 48, edgeRadius: .12f, new(0, 0), new(1.95f, 0), new(1.8f, .9f), new(0, .9f));
        mesh.SetPaint(Palette.Milk)
            .AddRevolved(segments: 48, edgeRadius: .05f, new(0, .8f), new(1.62f, .8f), new(1.62f, .98f), new(0, .98f));
    });

    /// <summary>3D model of the house's front door with a porch.</summary>
    public static readonly Model Porch = Model.Create(static mesh =>
    {
        DrawArchedDoor(mesh);
        DrawDoorHandles(mesh);
    });

    static void DrawPictureBrick(MeshBuilder mesh)
    {
        const float PegOffset = .48f;
        const float PictureOffset = .49f;
        mesh.SetPaint(Paint.Tinted.WithGloss(.5f));
        mesh.AddStandingBox(0, 0, 0, BrickSize, edgeRadius: .14f);
        mesh.ForBothSides(PegOffset, x => DrawPeg(mesh, new(x, BrickSize.Y - .02f, 0)));
        mesh.SetPaint(Palette.Milk);
        mesh.ForBothSides(PictureOffset, z => mesh.AddStandingBox(0, .13f, z, new(1.62f, 1.44f, .06f), edgeRadius: .02f));
    }

    static void DrawPeg(MeshBuilder mesh, Vector3 position) =>
        mesh.AddRevolved(position, segments: 22, edgeRadius: .05f, new(0, 0), new(.3f, 0), new(.3f, .2f), new(0, .2f));

    /// <summary>Adds the geometry of a kitchen door leaf, with its hinge at the origin.</summary>
    static void DrawDoorLeaf(MeshBuilder mesh)
    {
        const float CentreX = DoorWidth / 2;
        Vector3 knobPosition = new(DoorWidth - .35f, 2.45f, -.28f);
        mesh.SetPaint(new Colour(0xE2574A).WithGloss(.35f)).AddStandingBox(CentreX, 0, 0, new(DoorWidth, 5.4f, .26f), edgeRadius: .08f);
        mesh.SetPaint(new Colour(0xF08A6E).WithGloss(.35f));
        DrawPanel(bottom: .5f, height: 1.7f);
        DrawPanel(bottom: 2.7f, height: 2.1f);
        mesh.SetPaint(Palette.Honey.WithGloss(.8f)).AddSphere(knobPosition, radius: .17f, detail: 8);

        void DrawPanel(float bottom, float height) =>
            mesh.AddStandingBox(CentreX, bottom, -.1f, new(2, height, .16f), edgeRadius: .06f);
    }

    static void DrawArchedDoor(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xFFF8E6).WithGloss(.3f));
        mesh.AddExtruded(CreateArch(mesh, halfWidth: 2.9f), thickness: .5f, edgeRadius: .1f);
        mesh.SetPaint(new Colour(0xF3E0B4).WithGloss(.3f));
        using (mesh.PushTransform(0, 0, -.2f)) mesh.AddExtruded(CreateArch(mesh, halfWidth: 2.3f), thickness: .4f, edgeRadius: .1f);
        // Gap between the two leaves of the door.
        mesh.SetPaint(new Colour(0xE0C484).WithGloss(.3f)).AddStandingBox(0, 0, -.45f, new(.1f, 7.8f, .08f), edgeRadius: .02f);
    }

    static void DrawDoorHandles(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.8f));
        mesh.ForBothSides(.42f, x => mesh.AddSphere(new(x, 3.1f, -.6f), radius: .2f, detail: 8));
    }

    static Outline CreateArch(MeshBuilder mesh, float halfWidth)
    {
        Vector2 archCentre = new(0, 5.6f);
        var arch = Angle.DirectionsBetween(180, 0, steps: 20).Select(direction => direction * halfWidth + archCentre);
        return mesh.RoundedOutline(.05f, [new(-halfWidth, 0), .. arch, new(halfWidth, 0)]);
    }
}
