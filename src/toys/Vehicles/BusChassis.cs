using static Toybox.Toys.Vehicles.VehicleSockets;

namespace Toybox.Toys.Vehicles;

/// <summary>Dimensions and common parts of a bus.</summary>
/// <param name="HalfLength">Distance from the centre of the bus to its front and to its rear.</param>
/// <param name="RearAxle">X coordinate of the rear axle.</param>
sealed record BusChassis(float HalfLength, float RearAxle)
{
    public const float Width = VanParts.Width;

    public CoachDimensions Dimensions => new(-HalfLength, HalfLength) { Width = Width };

    /// <summary>X coordinates of the bus's axles.</summary>
    public float[] Axles => [RearAxle, FrontAxle];

    float FrontAxle => HalfLength - 1.25f;

    /// <summary>Creates a bus with wheels and a driver's seat.</summary>
    /// <param name="draw">Draws everything except the wheels, in side view.</param>
    public Toy CreateToy(string name, Action<MeshBuilder> draw, Colour rims, params IEnumerable<Socket> passengerSeats)
    {
        var model = Bodywork.CreateVehicleRig(draw);
        model.AddAxles(sideOffset: 1.16f, radius: .76f, thickness: .56f, rims, FrontAxle, RearAxle);
        return new()
        {
            Name = name,
            RiggedModel = model,
            IdleClip = RideClips.Chugging,
            Sockets = [CreateDriverSocket(HalfLength), .. passengerSeats],
        };
    }

    public void DrawControlsAndLamps(MeshBuilder mesh, Colour bumper)
    {
        VanParts.DrawControlsAndHeadlamps(mesh, HalfLength, bumper);
        mesh.AddTailLamps(x: -HalfLength, y: 1.4f, sideOffset: 1);
    }

    /// <summary>Draws a row of passenger seats.</summary>
    /// <param name="positions">X coordinates of the seated passengers.</param>
    public static void DrawSeats(MeshBuilder mesh, float[] positions, float height, Colour colour)
    {
        foreach (float x in positions) mesh.AddSeat(x - VanParts.SeatOffset, height, colour);
    }
}
