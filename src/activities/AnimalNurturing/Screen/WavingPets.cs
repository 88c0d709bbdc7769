namespace Mobbi.AnimalNurturing;

/// <summary>Those who hope to be chosen wave in turn.</summary>
sealed class WavingPets : Component
{
    const float WaveInterval = 5;

    public readonly List<SceneObject> pets = [];

    int next;

    protected override void OnEnabled() => Run(Wave());

    IEnumerator<Wait> Wave()
    {
        while (true)
        {
            yield return Wait.Seconds(WaveInterval);
            var pet = pets[next++ % pets.Count];
            pet.Require<Animator>().SetTrigger("Wave");
            Sound.PlayIfIdle($"vo_pets_pet_{pet.Name.ToLowerInvariant()}_winking", pet.Transform, volume: .6f);
        }
    }
}
