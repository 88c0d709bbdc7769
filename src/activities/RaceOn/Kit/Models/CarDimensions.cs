namespace Mobbi.RacingCars;

/// <summary>
/// Shared dimensions of car parts, in toy units, so that any body, wheels and driver fit together. The z axis points forward. The origin of
/// a body is on the deck, that of a driver on the seat.
/// </summary>
static class CarDimensions
{
    /// <summary>Height above the ground of the deck that supports the car body, in toy units.</summary>
    public const float DeckHeight = .95f;

    /// <summary>Height of the driver's seat above the ground, in toy units.</summary>
    public const float SeatHeight = 1.98f;

    /// <summary>Distance of the driver's seat behind the centre of the car, in toy units.</summary>
    public const float SeatOffset = .5f;

    public const float FrontAxle = 1.8f;
    public const float BackAxle = -1.75f;

    /// <summary>Horizontal distance from the centre of the car to the centre of a wheel, in toy units.</summary>
    public const float WheelOffset = 1.4f;

    /// <summary>
    /// Horizontal distance from the centre of the car to the inner side of a wheel, in toy units. Low parts of a body must not extend
    /// further.
    /// </summary>
    public const float WheelInnerOffset = 1;

    public static readonly Paint Dark = Palette.Night.Mix(Palette.Straw, .1f).WithGloss(.5f);

    public static readonly Colour Steel = new(0xC3CADB);
}
