namespace Mobbi.RacingCars;

/// <summary>
/// Component for the panel with the row of collected stars. The panel is visible while the player is in the race sub-scene.
/// </summary>
public sealed class CollectableUITransitionController_GPRX : SlidingPanel;
