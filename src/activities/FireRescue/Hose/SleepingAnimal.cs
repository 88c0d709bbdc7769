namespace Mobbi.FireRescue;

/// <summary>Type of sleeping animal that blocks the hose on the hose board.</summary>
/// <param name="Awake">Model for the awake animal, for example after the hose has touched it.</param>
/// <param name="Voice">Name of the sound that the animal makes when it wakes up.</param>
sealed record SleepingAnimal(Model Asleep, Model Awake, string Voice);
