namespace Mobbi.PlayHouse;

/// <summary>The foam in the bathtub.</summary>
sealed class BathroomSudsmaster : SudsMaster;
