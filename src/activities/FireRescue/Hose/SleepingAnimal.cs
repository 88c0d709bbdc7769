namespace Mobbi.FireRescue;

/// <summary>Type of animal that sleeps on the hose board and blocks the hose.</summary>
/// <param name="Awake">Model that is shown while the animal is awake, for example because the hose has touched it.</param>
/// <param name="Voice">Name of the sound that the animal makes when it wakes up.</param>
sealed record SleepingAnimal(Model Asleep, Model Awake, string Voice);
