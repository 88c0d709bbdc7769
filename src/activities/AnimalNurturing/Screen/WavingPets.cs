namespace Mobbi.AnimalNurturing;

/// <summary>Makes the pets in front of the house wave in turn until the player has chosen one.</summary>
sealed class WavingPets : Component
{
    const float WaveInterval = 5;

    public readonly List<SceneObject> pets = [];

    int nextIndex;

    protected override void OnEnabled() => RunCoroutine(WaveInTurn());

    IEnumerator<Wait> WaveInTurn()
    {
        while (true)
        {
            yield return Wait.Seconds(WaveInterval);
            var pet = pets[nextIndex % pets.Count];
            nextIndex++;
            pet.Require<Animator>().SetTrigger("Wave");
            Sound.PlayIfIdle($"vo_pets_pet_{pet.Name.ToLowerInvariant()}_winking", pet.Transform, volume: .6f);
        }
    }
}
