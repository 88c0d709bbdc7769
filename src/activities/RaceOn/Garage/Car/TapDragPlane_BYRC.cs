namespace Mobbi.RacingCars;

/// <summary>Invisible plane around the car. A drag that misses the car rotates the turntable as well.</summary>
public sealed class TapDragPlane_BYRC : TableHandle_BYRC;
