namespace Toybox.Toys.Furniture;

/// <summary>3D models of a serving tray and a baking tray.</summary>
static class TrayModels
{
    /// <summary>Adds a serving tray with two handles to the mesh.</summary>
    public static void DrawTray(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(new(2.3f, .1f, 1.5f), edgeRadius: .04f);
        mesh.ForBothSides(.72f, z => mesh.AddStandingBox(0, 0, z, size: new(2.3f, .24f, .12f), edgeRadius: .05f));
        mesh.ForBothSides(1.1f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, 0, 0), yaw: 90))
            {
                var side = mesh.CreateSymmetricOutline(radius: .1f, new(.76f, 0), new(.76f, .2f), new(.4f, .42f));
                var grip = mesh.CreateRoundedRectangle(radius: .05f, left: -.26f, bottom: .2f, right: .26f, top: .31f);
                mesh.AddExtruded(side, thickness: .12f, edgeRadius: .05f, grip);
            }
        });
    }

    /// <summary>Adds a flat baking tray to the mesh.</summary>
    public static void DrawBakingTray(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .3f)).AddStandingBox(new(1.9f, .08f, 1.4f), edgeRadius: .03f);
        mesh.ForBothSides(.68f, z => mesh.AddStandingBox(0, 0, z, size: new(1.9f, .17f, .08f), edgeRadius: .035f));
        mesh.ForBothSides(.93f, x => mesh.AddStandingBox(x, 0, 0, size: new(.08f, .17f, 1.4f), edgeRadius: .035f));
    }
}
