namespace Toybox.Toys.Scenery;

/// <summary>3D model of a hospital with an illuminated heart on its roof.</summary>
static class Hospital
{
    static readonly PublicBuilding building = new(BayCount: 5, StoreyCount: 2, Palette.Milk, TrimColour: Palette.Lagoon, DrawHeartSign);

    public static Toy CreateToy() =>
        new() { Name = "Hospital", Lamps = [(new(0, 6.9f, -1.9f), 1.6f)], Model = Model.Create(building.Draw) };

    static void DrawHeartSign(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.WithGloss(.6f);
        mesh.AddStandingBox(0, 0, -.8f, size: new(2.6f, 2.3f, .5f), edgeRadius: .16f);
        mesh.Paint = Palette.Poppy.WithGlow(.8f, coloured: true);
        mesh.AddExtruded(new(0, 1.15f, -1.1f), Symbols.CreateHeart(mesh, radius: .85f), thickness: .2f, edgeRadius: .08f);
    }
}
