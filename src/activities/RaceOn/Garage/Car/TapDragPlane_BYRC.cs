namespace Mobbi.RacingCars;

/// <summary>Component for an invisible plane around the car, so that a drag next to the car also rotates the turntable.</summary>
public sealed class TapDragPlane_BYRC : TableHandle_BYRC;
