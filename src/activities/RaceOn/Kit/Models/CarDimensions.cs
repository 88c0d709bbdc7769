namespace Mobbi.RacingCars;

/// <summary>
/// Dimensions shared by all car parts, so that any body, wheels and driver fit together. They are in toy units, and the z axis points
/// forward. The origin of a body is on the deck, and the origin of a driver is on the seat.
/// </summary>
static class CarDimensions
{
    /// <summary>Height of the deck, on which the body stands, above the ground, in toy units.</summary>
    public const float DeckHeight = .95f;

    /// <summary>Height of the driver's seat above the ground, in toy units.</summary>
    public const float SeatHeight = 1.98f;

    /// <summary>Distance of the driver's seat behind the centre of the car, in toy units.</summary>
    public const float SeatOffset = .5f;

    public const float FrontAxle = 1.8f;
    public const float BackAxle = -1.75f;

    /// <summary>Horizontal distance between the centre of the car and the centre of a wheel, in toy units.</summary>
    public const float WheelOffset = 1.4f;

    /// <summary>
    /// Horizontal distance between the centre of the car and the inner side of a wheel, in toy units. Low parts must not be wider.
    /// </summary>
    public const float WheelInnerOffset = 1;

    public static readonly Paint Dark = Palette.Night.Mix(Palette.Straw, .1f).WithGloss(.5f);

    public static readonly Colour Steel = new(0xC3CADB);
}
