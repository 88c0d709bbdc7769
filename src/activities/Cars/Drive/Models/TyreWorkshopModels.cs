using static Mobbi.Cars.Props;

namespace Mobbi.Cars;

/// <summary>3D models for the roadside workshop: a tool board, spare tyres, and the flat tyre in the driver's thought bubble.</summary>
static class TyreWorkshopModels
{
    /// <summary>3D model of a tool board between two posts, with a sign above it.</summary>
    public static readonly Toy ToolWall = CreateProp("Tool wall", static mesh =>
    {
        mesh.Paint = Palette.Milk;
        mesh.ForBothSides(1.9f, x => mesh.AddTube(radius: .11f, segments: 8, new(x, 0, 0), new(x, 4.1f, 0)));
        mesh.Paint = Palette.Lagoon;
        mesh.AddBox(0, 2.1f, 0, new(3.9f, 2.3f, .16f), edgeRadius: .08f);
        mesh.Paint = Palette.Honey;
        mesh.AddBox(0, 4.1f, -.02f, new(4.4f, 1.1f, .2f), edgeRadius: .1f);
    });

    public static readonly Toy Tyres = CreateProp("Tyres", static mesh =>
    {
        Colour[] rims = [Palette.Honey, Palette.Poppy, Palette.Sky];
        for (int i = 0; i < rims.Length; i++)
            using (mesh.PushTransform(.12f * (i % 2), .3f + .56f * i, .08f * (i % 2)))
            {
                mesh.Paint = RoadsideColours.Rubber;
                mesh.AddFlatRing(radius: .62f, thickness: .29f);
                mesh.Paint = rims[i];
                mesh.AddCylinder(radius: .4f, height: .1f);
            }
    });

    /// <summary>3D model of an upright flat tyre, for the driver's thought bubble.</summary>
    public static readonly Toy FlatTyre = CreateProp("Flat tyre", static mesh =>
    {
        using (mesh.PushTransform(Vector3.Zero, pitch: -90))
        {
            mesh.Paint = RoadsideColours.Rubber;
            mesh.AddFlatRing(radius: .75f, thickness: .34f);
            mesh.Paint = Palette.Honey;
            mesh.AddCylinder(radius: .5f, height: .12f);
        }
        mesh.Paint = RoadsideColours.Rubber;
        mesh.AddStandingBox(0, -1.15f, 0, new(1.9f, .4f, .6f), edgeRadius: .18f);
    });
}
