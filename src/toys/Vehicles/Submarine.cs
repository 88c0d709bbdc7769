using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;
using static Toybox.Toys.Vehicles.VehicleShells;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a submarine with a rotating periscope, and two seats behind portholes.</summary>
sealed class Submarine(Colour hull, Colour trim)
{
    const float SideWindowHeight = 2.25f;
    const float FrontWindowZ = 1.05f;
    const float RearWindowZ = -.95f;
    const float BowWindowHeight = 2.15f;

    public Toy Create()
    {
        var model = ToyRig.Create();
        AddHull(model);
        model.AddPart(Joint.Body, SideViewModel.Create(mesh =>
        {
            DrawFins(mesh);
            mesh.AddBumper(x: .1f, y: .2f, width: 2.6f, Palette.Milk);
            mesh.AddBumper(x: -1.3f, y: .2f, width: 2.6f, Palette.Milk);
        }));
        model.AddSideViewPart(Joint.Neck, new(0, 4.3f, -.4f), DrawPeriscope);
        model.AddMovingPart(Joint.TailRotor, new(0, 1.95f, -3.55f), mesh => ShipPropeller.Draw(mesh, radius: .75f, Palette.Honey));
        return new()
        {
            Name = "Submarine",
            RiggedModel = model,
            IdleClip = WorkClips.SubmarineDiving,
            Sockets = [CreateSeatSocket(.95f, height: 1), CreateSeatSocket(-1, height: 1, name: "Back seat")],
        };
    }

    void AddHull(RiggedModel model)
    {
        Shape tower = Sdf.Box(.75f, .7f, 1.05f, cornerRadius: .5f).At(0, 3.85f, -.3f);
        Shape skin = Sdf.Ellipsoid(1.65f, 1.8f, 3.3f).At(0, 1.95f, 0).UnionWith(blendDistance: .35f, tower);
        Shape frontWindow = CreatePorthole(radius: .85f, SideWindowHeight, FrontWindowZ);
        Shape rearWindow = CreatePorthole(radius: .85f, SideWindowHeight, RearWindowZ);
        Shape bowWindow = CreateFrontPorthole(radius: .72f, BowWindowHeight, z: 1.2f);
        Shape hollowHull = skin.HollowOut(thickness: .36f, floor: .95f, frontWindow, rearWindow);
        PaintRegion[] regions = [new(Sdf.Below(1.02f), trim.WithGloss(1)), new(bowWindow, GlassPaint)];
        model.AddPart(Joint.Body, ShapeMesher.Build(hollowHull, hull.WithGloss(1), regions));
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            var rims = new WindowRims(mesh.SetPaint(Palette.Milk), skin, thickness: .15f);
            rims.AddToSides(SideWindowHeight, FrontWindowZ, radius: .92f);
            rims.AddToSides(SideWindowHeight, RearWindowZ, radius: .92f);
            rims.AddToFront(BowWindowHeight, radius: .74f);
        }));
    }

    void DrawFins(MeshBuilder mesh)
    {
        mesh.Paint = trim;
        var fin = mesh.RoundedOutline(radius: .2f, new(-.75f, .35f), new(.35f, .2f), new(.1f, 1.1f), new(-.75f, 1.35f));
        foreach (float angle in stackalloc[] { 0f, 90, 180, 270 })
            using (mesh.PushTransform(new Vector3(-2.95f, 1.95f, 0), pitch: angle))
                mesh.AddExtruded(fin, thickness: .2f, edgeRadius: .09f);
    }

    static void DrawPeriscope(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddTube(radius: .13f, segments: 10, new(0, 0, 0), new(0, .75f, 0), new(.12f, 1, 0), new(.5f, 1.02f, 0));
        mesh.Paint = LampPaint;
        mesh.AddSphere(new(.56f, 1.02f, 0), radii: new(.08f, .15f, .15f), detail: 4);
    }
}
