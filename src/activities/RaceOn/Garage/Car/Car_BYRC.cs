namespace Mobbi.RacingCars;

/// <summary>Component for the touch area of the whole car, which receives touches that miss the individual parts.</summary>
public sealed class Car_BYRC : TableHandle_BYRC;
