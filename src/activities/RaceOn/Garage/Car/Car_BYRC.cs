namespace Mobbi.RacingCars;

/// <summary>What is left to touch of the car between its parts.</summary>
public sealed class Car_BYRC : TableHandle_BYRC;
