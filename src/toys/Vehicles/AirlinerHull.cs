using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleShells;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of the hollow hull of an airliner, with a round window for each passenger.</summary>
sealed class AirlinerHull(Colour stripe, float[] seatPositions)
{
    const float WindowHeight = 2.95f;

    public void AddTo(RiggedModel model)
    {
        var cabin = Sdf.Capsule(new(0, 2.8f, 3.2f), new(0, 2.8f, -1.2f), radius: 1.7f, endRadius: 1.7f);
        var rear = Sdf.Capsule(new(0, 2.8f, -1.2f), new(0, 3.6f, -5), radius: 1.7f, endRadius: .4f);
        var skin = cabin.UnionWith(blendDistance: .3f, rear);
        var windscreen = Sdf.Box(1.3f, .45f, 1.5f, cornerRadius: .3f).At(0, 3.3f, 5.5f);
        var stripeRegion = Sdf.Box(9, .16f, 9, cornerRadius: .01f).At(0, 1.98f, 0);
        Shape[] windows = [.. seatPositions.Select(z => CreatePorthole(radius: .84f, WindowHeight, z))];
        var hull = skin.HollowOut(thickness: .34f, floor: 1.5f, windows);
        PaintRegion[] regions = [new(stripeRegion, stripe.WithGloss(1)), new(windscreen, GlassPaint)];
        model.AddPart(Joint.Body, ShapeMesher.Build(hull, Palette.Milk.WithGloss(1), regions, cellSize: .18f));
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            var rims = new WindowRims(mesh.SetPaint(stripe), skin, thickness: .12f);
            foreach (float z in seatPositions) rims.AddToSides(WindowHeight, z, radius: .88f);
        }));
    }
}
