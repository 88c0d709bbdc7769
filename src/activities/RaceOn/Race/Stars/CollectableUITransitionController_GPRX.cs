namespace Mobbi.RacingCars;

/// <summary>Sliding panel with the row of collected stars. Visible while the player is in the race sub-scene.</summary>
public sealed class CollectableUITransitionController_GPRX : SlidingPanel;
