namespace Mobbi.RacingCars;

/// <summary>The car as a whole, for a finger that touches none of its parts.</summary>
public sealed class Car_BYRC : TableHandle_BYRC;
