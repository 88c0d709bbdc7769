namespace Mobbi.RacingCars;

/// <summary>Touch area of the whole car. Receives touches that miss the individual parts.</summary>
public sealed class Car_BYRC : TableHandle_BYRC;
