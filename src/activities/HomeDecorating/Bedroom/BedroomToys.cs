using static Toybox.Palette;

namespace Mobbi.HomeDecorating;

/// <summary>3D models of the bedroom furniture, in scene units.</summary>
static class BedroomToys
{
    /// <summary>Light purple for the furniture.</summary>
    public static readonly Colour Lilac = new(0xB79BE8);

    /// <summary>Dark blue for the furniture and the frame of the paintable wall.</summary>
    public static readonly Colour MidnightBlue = new(0x3B4BA8);

    /// <summary>3D model of an open drawer with rolled-up clothes.</summary>
    public static readonly Model Drawer = Model.Create(static mesh =>
    {
        Vector3 front = new(0, .24f, 0);
        DrawDrawerFront(mesh, front);
        DrawDrawerBox(mesh);
        DrawKnob(mesh, front);
        DrawClothes(mesh);
    });

    /// <summary>3D model of a chest of drawers without its top drawer.</summary>
    public static readonly Model Chest = Model.Create(static mesh =>
    {
        const float Width = 1.6f, WallHeight = 1.24f, WallThickness = .12f;
        // Side walls, back wall and bottom.
        mesh.Paint = MidnightBlue.Mix(Lilac, .4f).WithGloss(.35f);
        mesh.ForBothSides(.78f, x => mesh.AddStandingBox(x, 0, 0, new(WallThickness, WallHeight, .9f), edgeRadius: .04f));
        mesh.AddStandingBox(0, 0, .36f, new(Width, WallHeight, WallThickness), edgeRadius: .04f);
        mesh.AddStandingBox(0, .02f, 0, new(Width, WallThickness, .86f), edgeRadius: .04f);
        // Top.
        mesh.Paint = Milk.Mix(Lilac, .2f).WithGloss(.4f);
        mesh.AddStandingBox(0, 1.2f, -.02f, new(1.8f, .13f, 1.06f), edgeRadius: .05f);
        // Lower drawer, which does not open.
        Vector3 lowerDrawer = new(0, .38f, -.42f);
        DrawDrawerFront(mesh, lowerDrawer);
        DrawKnob(mesh, lowerDrawer);
    });

    /// <summary>
    /// Creates the 3D model of a brick for the paintable wall. The pivot is at its centre, and its pegs point towards the camera.
    /// </summary>
    public static Model CreateWallBrick(Vector2 size) => Model.Create(mesh =>
    {
        mesh.AddBox(0, 0, 0, new(size.X - .04f, size.Y - .04f, .3f), edgeRadius: .06f);
        mesh.ForBothSides(size.X / 4, x =>
        {
            using (mesh.PushTransform(x, 0, -.17f)) mesh.AddUprightDisc(radius: .15f, thickness: .12f, edgeRadius: .04f, segments: 18);
        });
    });

    /// <summary>Creates the 3D model of the frame around the paintable wall. The pivot is at the bottom left corner of the wall.</summary>
    public static Model CreateFrame(Vector2 size) => Model.Create(mesh =>
    {
        const float Border = .34f;
        mesh.Paint = MidnightBlue.WithGloss(.3f);
        mesh.AddBox(size.X / 2, size.Y / 2, .14f, new(size.X + Border, size.Y + Border, .2f), edgeRadius: .1f);
    });

    static void DrawDrawerFront(MeshBuilder mesh, Vector3 position)
    {
        mesh.Paint = Lilac.Mix(Milk, .5f).WithGloss(.4f);
        mesh.AddBox(position.X, position.Y, position.Z, new(1.42f, .46f, .1f), edgeRadius: .05f);
    }

    // Draws the bottom and the side walls of the open drawer.
    static void DrawDrawerBox(MeshBuilder mesh)
    {
        const float Y = .05f, Z = .36f, Depth = .7f, Thickness = .06f;
        mesh.Paint = Milk;
        mesh.AddStandingBox(0, Y, Z, new(1.25f, Thickness, Depth), edgeRadius: .02f);
        mesh.ForBothSides(.6f, x => mesh.AddStandingBox(x, Y, Z, new(Thickness, .34f, Depth), edgeRadius: .02f));
    }

    static void DrawKnob(MeshBuilder mesh, Vector3 drawerFront)
    {
        mesh.Paint = Honey.WithGloss(.5f);
        mesh.AddSphere(drawerFront.Add(y: .02f, z: -.09f), radius: .08f, detail: 5);
    }

    // Draws three rolled-up pieces of clothing in the open drawer.
    static void DrawClothes(MeshBuilder mesh)
    {
        const float Spacing = .36f;
        foreach (var (x, colour) in new[] { (-Spacing, Blossom), (0, Honey), (Spacing, Palette.Sky) })
        {
            mesh.Paint = colour.WithGloss(.3f);
            mesh.AddSphere(new(x, .24f, .3f), new Vector3(.17f, .15f, .24f), detail: 5);
        }
    }
}
