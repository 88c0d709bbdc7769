namespace Mobbi.FireRescue;

/// <summary>An animal on a ledge of the board. No hose goes through there.</summary>
/// <param name="Awake">As it looks when somebody bumps into it.</param>
/// <param name="Voice">What it says then.</param>
sealed record Sleeper(Model Asleep, Model Awake, string Voice);
