namespace Mobbi.RacingCars;

/// <summary>Invisible plane around the car, so that a drag next to the car also rotates the turntable.</summary>
public sealed class TapDragPlane_BYRC : TableHandle_BYRC;
