using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;

namespace Toybox.Toys.Vehicles;

/// <summary>Extension methods that add seats and the driver's controls to the mesh of a vehicle.</summary>
public static class VehicleInterior
{
    /// <summary>Adds a seat with a backrest to the mesh of a vehicle.</summary>
    /// <param name="y">Height of the seating surface.</param>
    public static void AddSeat(this MeshBuilder mesh, float x, float y, Colour colour, float width = 1.3f, float backrestHeight = .9f)
    {
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = colour.WithGloss(.4f);
        mesh.AddStandingBox(x, y - .3f, 0, size: new(1, .3f, width), edgeRadius: .12f, steps: 1);
        mesh.AddStandingBox(x - .56f, y - .3f, 0, size: new(.24f, .3f + backrestHeight, width), edgeRadius: .11f, steps: 1);
    }

    /// <summary>Adds the driver's seat, the steering wheel and the door handles to the mesh.</summary>
    /// <param name="frontX">X coordinate of the front of the vehicle.</param>
    public static void AddControls(this MeshBuilder mesh, float frontX)
    {
        mesh.AddSeat(frontX - 1.55f, DriverSeatHeight, Palette.Night.Mix(Palette.Ocean, .4f));
        mesh.AddTiltedSteeringWheel(x: frontX - .7f, y: 1.95f);
        mesh.AddDoorHandles(x: frontX - 2.05f, y: 1.72f, width: 2.66f);
    }

    public static void AddTiltedSteeringWheel(this MeshBuilder mesh, float x, float y, float lean = 40)
    {
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = DarkColour;
        mesh.AddTube(radius: .05f, segments: 6, new(x + .35f, y - .3f, 0), new(x, y, 0));
        using (mesh.PushTransform(new Vector3(x, y, 0), roll: lean))
            mesh.AddRevolved(segments: 18, Outline.SmoothOpen(new(.25f, 0), new(.37f, 0), new(.37f, .09f), new(.25f, .09f), new(.25f, 0)));
    }

    /// <summary>Adds a door handle to each side of a vehicle, below the driver's window.</summary>
    public static void AddDoorHandles(this MeshBuilder mesh, float x, float y, float width)
    {
        if (mesh.Level != DetailLevel.Near) return;
        mesh.Paint = MetalColour;
        mesh.ForBothSides(width / 2, side => mesh.AddBox(x, y, side, size: new(.34f, .1f, .12f), edgeRadius: .04f, steps: 1));
    }
}
