namespace Mobbi.RacingCars;

/// <summary>Component for a stage light. A tap turns it on or off.</summary>
public sealed class LightToggle_TRPY : HangingLamp;
