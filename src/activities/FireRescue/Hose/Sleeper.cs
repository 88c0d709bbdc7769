namespace Mobbi.FireRescue;

/// <summary>A sleeping animal on the hose board, which blocks the hose.</summary>
/// <param name="Awake">Model that is shown when the hose bumps into the animal.</param>
/// <param name="Voice">Name of the sound that the animal makes then.</param>
sealed record Sleeper(Model Asleep, Model Awake, string Voice);
