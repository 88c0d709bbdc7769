namespace Mobbi.Cars;

/// <summary>Painted wooden toy house with a gable roof, for the play mat. Houses with high walls have windows on two floors.</summary>
readonly record struct WoodenHouse(float Width, float WallHeight, Colour RoofColour, Colour WallColour)
{
    public static readonly Colour Wood = new(0xEFC68F);
    public static readonly Colour Glass = new(0x9FDCEB);

    /// <summary>Adds the house to the mesh, with the centre of its ground floor at the origin.</summary>
    public void Draw(MeshBuilder mesh)
    {
        float windowWidth = Width > 2.2f ? .5f : .34f;
        bool hasUpperFloor = WallHeight > 2;
        mesh.SetPaint(WallColour.WithGloss(.2f)).AddStandingBox(0, 0, 0, new(Width, WallHeight, 1.9f), edgeRadius: .12f);
        using (mesh.PushTransform(0, WallHeight, 0)) DrawRoof(mesh, Width, height: .42f * Width, RoofColour);
        DrawDoor(mesh, RoofColour.Mix(Palette.Cocoa, .15f));
        mesh.ForBothSides(.32f * Width, x => DrawWindow(mesh, x, .45f, windowWidth));
        if (hasUpperFloor) mesh.ForBothSides(.24f * Width, x => DrawWindow(mesh, x, 1.5f, width: .5f));
        // Round window in the gable.
        mesh.SetPaint(Glass).AddSphere(new(0, WallHeight + .16f * Width, -.95f), new Vector3(.2f, .2f, .08f), detail: 5);
    }

    /// <summary>Adds a gable roof to the mesh, with the centre of its eaves at the origin.</summary>
    /// <param name="height">Height of the ridge above the eaves.</param>
    public static void DrawRoof(MeshBuilder mesh, float width, float height, Colour colour)
    {
        const float Overhang = .3f;
        var gable = mesh.RoundedOutline(.06f, new(-width / 2, 0), new(width / 2, 0), new(0, height));
        mesh.SetPaint(Wood.WithGloss(.15f)).AddExtruded(new Vector3(0, -.04f, 0), gable, thickness: 1.86f, edgeRadius: .06f);

        float slope = float.RadiansToDegrees(MathF.Atan2(height, width / 2));
        float length = new Vector2(width / 2, height).Length() + Overhang;
        mesh.Paint = colour.WithGloss(.25f);
        mesh.ForBothSides(1, side =>
        {
            var centre = new Vector3(side * (width / 4 + .06f), height / 2 + .06f, 0);
            using (mesh.PushTransform(centre, roll: -side * slope)) mesh.AddBox(0, 0, 0, new(length, .24f, 2.3f), edgeRadius: .08f);
        });
    }

    static void DrawDoor(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(0, 0, -.98f, new(.62f, 1.05f, .14f), edgeRadius: .1f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(.17f, .5f, -1.07f), radius: .07f, detail: 3);
    }

    static void DrawWindow(MeshBuilder mesh, float x, float y, float width)
    {
        mesh.SetPaint(Palette.Milk).AddStandingBox(x, y, -.95f, new(width + .14f, .64f, .1f), edgeRadius: .05f);
        mesh.SetPaint(Glass).AddStandingBox(x, y + .07f, -.99f, new(width, .5f, .1f), edgeRadius: .04f);
    }
}
