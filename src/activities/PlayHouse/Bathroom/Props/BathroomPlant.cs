namespace Mobbi.PlayHouse;

/// <summary>The pot plant, which spins at a tap.</summary>
sealed class BathroomPlant : SceneObjectClickSpin;
