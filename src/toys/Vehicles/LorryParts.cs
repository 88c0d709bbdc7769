using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;

namespace Toybox.Toys.Vehicles;

/// <summary>Common dimensions and parts of lorries: the cab, the chassis and the wheels.</summary>
static class LorryParts
{
    public const float Front = 3.6f;
    public const float Width = 2.6f;
    public const float FrontAxle = Front - 1.2f;
    public const float RearAxle = -2.35f;
    public const float LoadBack = -3.7f;
    public const float LoadFront = Front - CabLength - .1f;
    public const float LoadCentre = (LoadBack + LoadFront) / 2;
    public const float LoadLength = LoadFront - LoadBack;

    /// <summary>Creates the base model of a lorry, with its cab, chassis and wheels.</summary>
    /// <param name="drawLoad">Draws the other fixed parts, such as a flatbed or a container behind the cab, or a beacon on its
    /// roof.</param>
    public static RiggedModel CreateTruck(Colour cab, Colour roof, Action<MeshBuilder> drawLoad, float wheelRadius = .76f)
    {
        var model = CreateVehicleRig(mesh =>
        {
            mesh.Paint = DarkColour;
            mesh.AddStandingBox(LoadCentre, .95f, 0, size: new(LoadLength + .2f, .5f, 1.3f), edgeRadius: .1f, steps: 1);
            mesh.AddCab(Front, cab, roof, Palette.Milk);
            drawLoad(mesh);
        });
        model.AddAxles(sideOffset: 1.14f, wheelRadius, thickness: .56f, Palette.Honey, FrontAxle, RearAxle);
        return model;
    }

    public static Toy CreateToy(string name, RiggedModel model, Socket[] sockets, AnimatorController? controller = null) => new()
    {
        Name = name,
        RiggedModel = model,
        IdleClip = RideClips.Chugging,
        Controller = controller,
        Sockets = [CreateDriverSocket(Front), .. sockets],
    };

    public static Outline CreatePanel(MeshBuilder mesh, float back, float front, float bottom, float top) =>
        mesh.CreateRoundedRectangle(.08f, left: back, bottom, right: front, top);
}
