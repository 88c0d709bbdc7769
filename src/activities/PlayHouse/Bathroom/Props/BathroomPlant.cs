namespace Mobbi.PlayHouse;

/// <summary>Pot plant that spins when it is tapped.</summary>
sealed class BathroomPlant : SceneObjectClickSpin;
