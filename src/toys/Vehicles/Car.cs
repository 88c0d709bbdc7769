using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a car with two seats, one behind the other, so that both figures are visible.</summary>
sealed class Car(string name, Colour body, Colour roof, Colour rims, Action<MeshBuilder>? extras = null)
{
    public const float Width = 2.6f;
    const float BeltHeight = 1.85f;
    const float Front = 3.02f, Back = -Front;
    const float FrontAxle = 1.95f;
    const float RearAxle = -FrontAxle;
    static readonly Socket[] seats =
        [CreateSeatSocket(.15f, DriverSeatHeight), CreateSeatSocket(-1.4f, DriverSeatHeight, name: "Back seat")];

    public Toy Create()
    {
        var model = CreateVehicleRig(mesh =>
        {
            DrawUnderbody(mesh);
            DrawCabin(mesh);
            mesh.AddFrontEnd(Front, height: 1.35f, sideOffset: .85f, Palette.Milk, bumperHeight: .78f);
            mesh.AddTailLamps(Back, y: 1.4f, sideOffset: .9f);
            mesh.AddBumper(x: -3, y: .78f, width: 2.5f, Palette.Milk);
            mesh.AddDoorHandles(x: -.35f, y: 1.62f, Width + .08f);
            extras?.Invoke(mesh);
        });
        model.AddAxles(sideOffset: 1.12f, radius: .7f, thickness: .52f, rims, FrontAxle, RearAxle);
        return new() { Name = name, RiggedModel = model, IdleClip = RideClips.Chugging, Sockets = seats };
    }

    void DrawUnderbody(MeshBuilder mesh)
    {
        var outline = mesh.CreateBodyOutline(cornerRadius: .3f, bottom: .55f, archRadius: .86f, [RearAxle, FrontAxle],
            new(-3.05f, 1.1f), new(-2.9f, 1.78f), new(-2.2f, BeltHeight), new(1.1f, BeltHeight), new(2.6f, 1.7f), new(3.05f, 1.2f));
        mesh.Paint = body;
        mesh.AddExtruded(outline, Width, edgeRadius: .24f);
        mesh.Paint = DarkColour;
        mesh.AddBox(-.6f, BeltHeight, 0, size: new(2.9f, .06f, Width - .55f), edgeRadius: .03f, steps: 1);
        mesh.AddTiltedSteeringWheel(x: .85f, y: 2.05f);
    }

    void DrawCabin(MeshBuilder mesh)
    {
        mesh.Paint = roof;
        const float WallBottom = BeltHeight - .12f, WallTop = 3.72f, SillY = 2.1f, WindowTop = 3.42f;
        var wall = mesh.RoundedOutline(radius: .2f,
            new(-2.4f, WallBottom), new(1.4f, WallBottom), new(.65f, WallTop), new(-2, WallTop));
        var rearWindow = mesh.RoundedOutline(radius: .18f,
            new(-2, SillY), new(-.72f, SillY), new(-.72f, WindowTop), new(-1.78f, WindowTop));
        var frontWindow = mesh.RoundedOutline(radius: .18f,
            new(-.45f, SillY), new(.95f, SillY), new(.45f, WindowTop), new(-.45f, WindowTop));
        mesh.AddSidePanels(Width - .2f, thickness: .18f, edgeRadius: .07f, wall, rearWindow, frontWindow);
        mesh.AddSideProfile(Width - .1f, cornerRadius: .25f, edgeRadius: .18f,
            new(-2.15f, 3.6f), new(.8f, 3.6f), new(.5f, 4.02f), new(-1.85f, 4.02f));
    }
}
