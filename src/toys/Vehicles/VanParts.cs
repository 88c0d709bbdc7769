using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;

namespace Toybox.Toys.Vehicles;

/// <summary>Common dimensions and parts of vans. Some of the parts are also used for buses.</summary>
static class VanParts
{
    public const float Front = 3.4f;
    public const float Back = -3.4f;
    public const float Width = 2.7f;
    public static readonly CoachDimensions Dimensions = new(Back, Front) { Width = Width };

    const float FrontAxle = Front - 1.2f;
    const float RearAxle = -2.1f;
    public static readonly float[] Axles = [RearAxle, FrontAxle];

    /// <summary>Distance of a passenger's socket in front of the seat's centre, in units.</summary>
    public const float SeatOffset = .05f;

    public static Toy CreateToy(string name, RiggedModel model, Colour rims, Socket[] sockets, AnimatorController? controller = null)
    {
        model.AddAxles(sideOffset: 1.16f, radius: .76f, thickness: .56f, rims, FrontAxle, RearAxle);
        return new()
        {
            Name = name,
            RiggedModel = model,
            IdleClip = RideClips.Chugging,
            Controller = controller,
            Sockets = [CreateDriverSocket(Front), .. sockets],
        };
    }

    public static void DrawVanControlsAndLamps(MeshBuilder mesh, Colour bumper)
    {
        DrawControlsAndHeadlamps(mesh, Front, bumper);
        mesh.AddTailLamps(x: Back, y: 1.4f, sideOffset: 1.05f);
        mesh.AddBumper(x: Back, y: .7f, Width - .3f, bumper);
    }

    public static void DrawControlsAndHeadlamps(MeshBuilder mesh, float front, Colour bumper)
    {
        mesh.AddControls(front);
        mesh.AddFrontEnd(front + .06f, height: 1.35f, sideOffset: .85f, bumper);
    }

    public static void AddRearDoors(RiggedModel model, Colour colour, Colour trim)
    {
        var right = Model.Create(mesh =>
        {
            mesh.Paint = colour;
            mesh.AddStandingBox(-.62f, 0, 0, size: new(1.22f, 2.9f, .16f), edgeRadius: .07f);
            mesh.Paint = GlassPaint;
            mesh.AddStandingBox(-.62f, 1.45f, -.06f, size: new(.75f, .95f, .1f), edgeRadius: .04f, steps: 1);
            mesh.Paint = trim;
            mesh.AddBox(-1.05f, 1, -.1f, size: new(.1f, .4f, .12f), edgeRadius: .04f, steps: 1);
        });
        model.AddLimbPair(Joint.DoorRight, Joint.Body, new(Width / 2 - .08f, .85f, Back - .02f), right, leftModel: right.Mirrored());
    }

    public static Outline CreateBand(MeshBuilder mesh, float from, float to, float bottom, float top) =>
        mesh.CreateRoundedRectangle(.05f, left: from, bottom, right: to, top);
}
