namespace Mobbi.RacingCars;

/// <summary>
/// The measure that all parts keep, so that each fits each: in units of toys, with z ahead. Bodies count from the deck of the wheels,
/// drivers from their seat.
/// </summary>
static class CarDimensions
{
    /// <summary>From the ground.⧉2</summary>
    public const float DeckHeight = .95f;
    public const float Seat = 1.98f;

    /// <summary>How far behind the middle the driver sits.</summary>
    public const float SeatOffset = .5f;

    public const float FrontAxle = 1.8f;
    public const float BackAxle = -1.75f;

    /// <summary>From the middle to the middle of a wheel, and to its inner side: what is low has to stay within that.⧉2</summary>
    public const float WheelOffset = 1.4f;
    public const float WheelInnerOffset = 1;

    public static readonly Paint Dark = Palette.Night.Mix(Palette.Straw, .1f).Shine(.5f);

    public static readonly Colour Steel = new(0xC3CADB);
}
