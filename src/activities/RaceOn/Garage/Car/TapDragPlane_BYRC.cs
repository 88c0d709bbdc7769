namespace Mobbi.RacingCars;

/// <summary>The air around the car.</summary>
public sealed class TapDragPlane_BYRC : TableHandle_BYRC;
