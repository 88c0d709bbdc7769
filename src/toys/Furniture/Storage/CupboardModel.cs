namespace Toybox.Toys.Furniture;

/// <summary>Model of a cupboard with drawers.</summary>
public static class CupboardModel
{
    /// <summary>Adds a cupboard with drawers, which faces the camera.</summary>
    public static void AddCupboard(this MeshBuilder mesh, int width, int height, Colour wood, Colour doors, int drawers = 2)
    {
        mesh.Paint = wood;
        mesh.AddStandingBox(new(width, height, 1.6f), edgeRadius: .12f);
        using (mesh.PushTransform(0, height - .05f, -.06f)) mesh.AddStandingBox(new(width + .3f, .26f, 1.9f), edgeRadius: .1f);
        float drawerHeight = (height - .4f) / drawers;
        for (int i = 0; i < drawers; i++)
        {
            using var _ = mesh.PushTransform(0, .2f + (i + .5f) * drawerHeight, -.82f);
            mesh.Paint = doors;
            mesh.AddBox(new(width - .4f, drawerHeight - .18f, .2f), edgeRadius: .08f);
            mesh.Paint = Palette.Honey;
            mesh.AddSphere(new(0, 0, -.18f), radius: .13f, detail: 5);
        }
    }
}
