namespace Mobbi.PlayHouse;

/// <summary>The foam of the bathtub.</summary>
sealed class BathroomSudsmaster : SudsMaster;
