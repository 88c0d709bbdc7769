namespace Mobbi.PlayHouse;

/// <summary>Pot plant that spins when tapped.</summary>
sealed class BathroomPlant : SceneObjectClickSpin;
