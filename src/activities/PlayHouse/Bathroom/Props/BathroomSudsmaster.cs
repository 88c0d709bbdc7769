namespace Mobbi.PlayHouse;

/// <summary>Soap foam in the bathtub.</summary>
sealed class BathroomSudsmaster : SudsMaster;
