namespace Mobbi.RacingCars;

/// <summary>An unseen plane for a finger that misses the car.</summary>
public sealed class TapDragPlane_BYRC : TableHandle_BYRC;
