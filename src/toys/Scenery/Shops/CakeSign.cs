namespace Toybox.Toys.Scenery;

/// <summary>3D model of a shop sign shaped like a sponge cake.</summary>
public static class CakeSign
{
    /// <summary>Adds a sponge cake with icing and a cherry to the mesh.</summary>
    public static void DrawCake(MeshBuilder mesh)
    {
        DrawCakePlate(mesh);
        DrawSponge(mesh);
        DrawIcing(mesh);
        DrawCreamAndCherry(mesh);
    }

    static void DrawCakePlate(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddCylinder(radius: 1.1f, height: .14f, edgeRadius: .06f, segments: 26);
    }

    static void DrawSponge(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .35f).WithGloss(.3f);
        mesh.AddCylinder(new(0, .14f, 0), radius: .9f, height: .75f, edgeRadius: .08f, segments: 26);
    }

    static void DrawIcing(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Blossom;
        mesh.AddRevolved(new(0, .72f, 0), segments: 26, edgeRadius: .16f, new(.85f, 0), new(.98f, 0), new(.98f, .34f), new(0, .38f));
        foreach (var direction in Angle.Directions(9))
            mesh.AddSphere(direction.AtRadius(.9f, .72f), radii: new(.16f, .24f, .16f), detail: 4);
    }

    static void DrawCreamAndCherry(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        foreach (var direction in Angle.Directions(6))
            mesh.AddSphere(direction.AtRadius(.66f, 1.14f), radius: .15f, detail: 4);
        mesh.Paint = Palette.Poppy;
        mesh.AddSphere(new(0, 1.28f, 0), radius: .24f, detail: 5);
    }
}
