namespace Mobbi.RacingCars;

/// <summary>Panel with the row of stars. It is visible while the player is in the sub-scene.</summary>
public sealed class CollectableUITransitionController_GPRX : SlidingPanel;
