namespace Toybox.Toys.Scenery;

/// <summary>Joints and names of the seats on a fairground ride, such as the cabins of a Ferris wheel.</summary>
static class RideSeats
{
    public static readonly Joint[] Joints =
        [Joint.ArmLeft, Joint.ArmRight, Joint.HandLeft, Joint.HandRight, Joint.FootLeft, Joint.FootRight];

    /// <summary>Returns the socket name of a seat by its index. Null for the first seat, which has the default name.</summary>
    public static string? GetName(int index) => index == 0 ? null : $"Seat {index + 1}";
}
