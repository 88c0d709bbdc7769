namespace Mobbi.RacingCars;

/// <summary>Stage light. A tap turns it on or off.</summary>
public sealed class LightToggle_TRPY : HangingLamp;
