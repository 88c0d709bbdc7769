namespace Mobbi.RacingCars;

/// <summary>The car as a whole. Receives touches that miss its parts.</summary>
public sealed class Car_BYRC : TableHandle_BYRC;
