namespace Mobbi.RacingCars;

/// <summary>Invisible plane around the car, which lets the player rotate the turntable by dragging next to the car.</summary>
public sealed class TapDragPlane_BYRC : TableHandle_BYRC;
