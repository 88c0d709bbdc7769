namespace Mobbi.RacingCars;

/// <summary>Stage light that the player turns on and off with a tap.</summary>
public sealed class LightToggle_TRPY : HangingLamp;
