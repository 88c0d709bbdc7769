using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a rowing boat with two seats. The oars move with the arms of the rowing figure.</summary>
sealed class RowingBoat(Colour hull, Colour trim)
{
    const float RearBenchX = -1.2f;
    const float FrontBenchX = .75f;

    public Toy Create()
    {
        var model = CreateVehicleRig(mesh =>
        {
            Paint inside = Palette.Straw.Mix(Palette.Cocoa, .3f).WithGloss(.4f);
            HullShape shape = new(Length: 5.4f, Width: 2.7f, Height: 1.25f, RelativeSternWidth: .72f, Sheer: .3f);
            mesh.AddHull(shape, hull, inside, rim: trim);
            mesh.Paint = Palette.Cocoa.Mix(Palette.Straw, .4f).WithGloss(.4f);
            foreach (float x in stackalloc[] { FrontBenchX, RearBenchX })
                mesh.AddBox(x, .62f, 0, size: new(.8f, .16f, 2.05f), edgeRadius: .06f);
        });
        AddOars(model, rowlock: new(1.25f, 1.35f, 0), wood: Palette.Straw.Mix(Palette.Carrot, .3f), blade: trim);
        return new()
        {
            Name = "Rowing boat",
            RiggedModel = model,
            IdleClip = WorkClips.BoatRowing,
            Sockets = [CreateSeatSocket(RearBenchX, height: .72f), CreateSeatSocket(FrontBenchX, height: .72f, name: "Front seat")],
        };
    }

    /// <summary>Adds two oars to a rowing boat. They move with the arms of the rowing figure.</summary>
    /// <param name="rowlock">Position of the right oar's rowlock (pivot) on the rim of the boat.</param>
    static void AddOars(RiggedModel boat, Vector3 rowlock, Colour wood, Colour blade)
    {
        var rightOar = Model.Create(mesh =>
        {
            Vector3 handle = new(-.75f, .12f, 0);
            Vector3 neck = new(1.7f, -.35f, 0);
            mesh.SetPaint(wood).AddTube(radius: .08f, segments: 7, handle, neck);
            using (mesh.PushTransform(neck + new Vector3(.35f, -.07f, 0), roll: -11))
                mesh.SetPaint(blade).AddSphere(default, radii: new(.55f, .07f, .26f), detail: 5);
        });
        boat.AddLimbPair(Joint.ArmRight, Joint.Body, rowlock, rightOar, leftModel: rightOar.Mirrored());
    }
}
