namespace Toybox.Toys.Vehicles;

/// <summary>Creates sockets for people who sit or stand in vehicles.</summary>
public static class VehicleSockets
{
    /// <summary>Height of the driver's seat above the ground, in units.</summary>
    public const float DriverSeatHeight = 1.1f;

    /// <summary>Creates the socket of the driver's seat in a vehicle's cab.</summary>
    /// <param name="frontZ">Z coordinate of the front of the vehicle.</param>
    public static Socket CreateDriverSocket(float frontZ) => CreateSeatSocket(frontZ - 1.5f, DriverSeatHeight);

    public static Socket CreateSeatSocket(float z, float height, string? name = null) =>
        new(SocketKind.Seat, new(0, height, z), ParentJoint: Joint.Body, CustomName: name);

    /// <summary>Creates a socket for a character who stands in a vehicle.</summary>
    internal static Socket CreateStandSocket(float z, float height, string? name = null) =>
        new(SocketKind.Stand, new(0, height, z), ParentJoint: Joint.Body, CustomName: name);

    /// <summary>
    /// Creates the sockets for a row of seats, one behind the other. They are named "Seat", "Seat 2", "Seat 3" and so on.
    /// </summary>
    /// <param name="positions">Z coordinates of the seats.</param>
    /// <param name="firstNumber">Number of the first seat. Use 2 if the driver already has the socket "Seat".</param>
    internal static IEnumerable<Socket> CreateSeatSockets(IEnumerable<float> positions, float height, int firstNumber = 1) =>
        positions.Select((z, i) =>
        {
            int number = firstNumber + i;
            return CreateSeatSocket(z, height, number == 1 ? null : $"Seat {number}");
        });
}
