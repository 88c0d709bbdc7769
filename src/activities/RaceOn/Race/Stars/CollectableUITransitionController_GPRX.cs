namespace Mobbi.RacingCars;

/// <summary>The plate with the row of stars. It is there while the child is.</summary>
public sealed class CollectableUITransitionController_GPRX : SlidingPanel;
