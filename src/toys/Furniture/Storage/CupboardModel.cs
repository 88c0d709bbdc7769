namespace Toybox.Toys.Furniture;

/// <summary>3D model of a cupboard with drawers.</summary>
public static class CupboardModel
{
    /// <summary>Adds a cupboard with drawers to the mesh, facing the camera.</summary>
    public static void AddCupboard(this MeshBuilder mesh, int width, int height, Colour wood, Colour doors, int drawers = 2)
    {
        mesh.Paint = wood;
        mesh.AddStandingBox(new(width, height, 1.6f), edgeRadius: .12f);
        mesh.AddStandingBox(0, height - .05f, -.06f, size: new(width + .3f, .26f, 1.9f), edgeRadius: .1f);
        float drawerHeight = (height - .4f) / drawers;
        for (int i = 0; i < drawers; i++)
            using (mesh.PushTransform(0, .2f + (i + .5f) * drawerHeight, -.82f))
                DrawDrawer(mesh, width - .4f, drawerHeight - .18f, doors);
    }

    static void DrawDrawer(MeshBuilder mesh, float width, float height, Colour colour)
    {
        mesh.SetPaint(colour).AddBox(new(width, height, .2f), edgeRadius: .08f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.18f), radius: .13f, detail: 5);
    }
}
