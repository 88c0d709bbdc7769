namespace Mobbi.Cars;

/// <summary>Geometry that is visible through the workshop's open gate: a workbench, tyres, and tools on the wall.</summary>
static class WorkshopInterior
{
    const float WorkbenchZ = 2.1f;

    public static void Draw(MeshBuilder mesh, float width)
    {
        DrawWallAndFloor(mesh, width);
        DrawWorkbench(mesh);
        using (mesh.PushTransform(-1.9f, 1.5f, 2)) DrawTyres(mesh);
        DrawTools(mesh);
    }

    static void DrawWallAndFloor(MeshBuilder mesh, float width)
    {
        mesh.Paint = new Colour(0xF2B878).WithGlow(.15f);
        mesh.AddBox(0, 2.2f, 2.6f, new(width, 4.6f, .2f), edgeRadius: .02f, steps: 1);
        mesh.Paint = new Colour(0xC8A488);
        mesh.AddBox(0, .03f, 1.3f, new(width, .06f, 2.6f), edgeRadius: .01f, steps: 1);
    }

    static void DrawWorkbench(MeshBuilder mesh)
    {
        const float X = 1.7f, LegHeight = 1.2f;
        mesh.Paint = WorkshopModel.Wood;
        mesh.AddBox(X, 1.25f, WorkbenchZ, new(2.6f, .2f, .9f), edgeRadius: .06f);
        mesh.ForBothSides(1.1f,
            x => mesh.AddBox(X + x, LegHeight / 2, WorkbenchZ, new(.2f, LegHeight, .7f), edgeRadius: .05f, steps: 1));
        DrawToolbox(mesh);
    }

    static void DrawToolbox(MeshBuilder mesh)
    {
        const float X = 1.5f;
        mesh.Paint = Palette.Ocean;
        mesh.AddBox(X, 1.6f, WorkbenchZ, new(.9f, .5f, .5f), edgeRadius: .1f);
        // Handle.
        mesh.Paint = Palette.Honey;
        mesh.AddBox(X, 1.95f, WorkbenchZ, new(.5f, .12f, .12f), edgeRadius: .05f, steps: 1);
    }

    static void DrawTyres(MeshBuilder mesh)
    {
        foreach (var (x, y, rim) in new[] { (-.75f, -.6f, Palette.Milk), (.75f, -.6f, Palette.Honey), (0, .7f, Palette.Poppy) })
            using (mesh.PushTransform(new Vector3(x, y, 0), yaw: 90)) mesh.AddWheel(radius: .72f, thickness: .5f, rim);
    }

    static void DrawTools(MeshBuilder mesh)
    {
        foreach (var (x, colour) in new[] { (.6f, Palette.Poppy), (1.4f, Palette.Honey), (2.2f, Palette.Leaf), (2.9f, Palette.Ocean) })
        {
            mesh.Paint = colour;
            mesh.AddBox(x, 3.1f, 2.45f, new(.16f, .9f, .1f), edgeRadius: .05f, steps: 1);
            mesh.Paint = CarBodyShapes.Steel;
            mesh.AddSphere(new(x, 3.62f, 2.42f), new Vector3(.2f, .16f, .08f), detail: 4);
        }
    }
}
