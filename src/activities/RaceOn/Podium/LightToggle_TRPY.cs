namespace Mobbi.RacingCars;

/// <summary>The stage light. A tap switches it.</summary>
public sealed class LightToggle_TRPY : HangingLamp;
