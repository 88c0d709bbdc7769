using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleShells;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of the hollow hull of a space shuttle, with a round window for each pilot.</summary>
sealed class ShuttleHull(Colour trim)
{
    public void AddTo(RiggedModel model)
    {
        const float PortholeHeight = 2.5f;
        float[] portholes = [2.3f, .45f];
        Shape[] windows = [.. portholes.Select(z => CreatePorthole(radius: .84f, PortholeHeight, z))];
        var solidHull = CreateHullShape();
        var hull = solidHull.HollowOut(thickness: .34f, Shuttle.FloorHeight, windows);
        model.AddPart(Joint.Body, ShapeMesher.Build(hull, Palette.Milk.WithGloss(1), GetPaintRegions(), cellSize: .18f));
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            var rims = new WindowRims(mesh.SetPaint(trim), solidHull, thickness: .13f);
            foreach (float z in portholes) rims.AddToSides(PortholeHeight, z, radius: .88f);
        }));
    }

    static Shape CreateHullShape() => Sdf.Ellipsoid(1.6f, 1.7f, 2.4f).At(0, 2.35f, 2)
        .UnionWith(blendDistance: .5f, Sdf.Box(1.5f, 1.5f, 2.9f, cornerRadius: 1).At(0, 2.3f, -1.4f));

    static PaintRegion[] GetPaintRegions()
    {
        var windscreen = Sdf.Box(1, .4f, 1.5f, cornerRadius: .3f).At(0, 2.95f, 4.9f);
        return
        [
            new(Sdf.Below(1.25f), DarkColour.WithGloss(.8f)),
            new(Sdf.HalfSpace(-Vector3.UnitZ, height: -3.85f), DarkColour.WithGloss(.8f)),
            new(windscreen, GlassPaint),
        ];
    }
}
