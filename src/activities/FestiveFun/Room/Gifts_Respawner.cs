namespace Mobbi.FestiveFun;

/// <summary>Component that throws the presents out of the fireplace one by one, with a particle effect for each present.</summary>
public sealed class Gifts_Respawner : Component
{
    // Distance between two neighbouring presents on the floor, in units.
    const float Spacing = 1.9f;

    /// <summary>Inactive prefabs of the presents, in the order in which they appear.</summary>
    public List<Gift_DECK> giftsPrefabs = [];

    /// <summary>Transform in front of the fire at the position where the presents first touch the floor.</summary>
    public Transform floor = null!;

    /// <summary>Transform at the centre of the row in which the presents land.</summary>
    public Transform finalPosition = null!;

    public List<ParticleSystem> particles = [];

    /// <summary>Delay between the appearance of a present and the particle effect of the next present, in seconds.</summary>
    public float respawnWaitingTime = 1.5f;

    /// <summary>Delay between the particle effect in the fireplace and the present appearing there, in seconds.</summary>
    public float particleWaitingTime = .5f;

    Coroutine? throwing;

    public bool IsThrowing => throwing is { IsRunning: true };

    protected override void OnStarted() => StopParticles();

    void StopParticles()
    {
        foreach (var system in particles) system.Stop();
    }

    public void RespawnGifts() => Restart(ref throwing, GiftRespawner());

    IEnumerator<Wait> GiftRespawner()
    {
        for (int i = 0; i < giftsPrefabs.Count; i++)
        {
            PlayParticles();
            yield return Wait.Seconds(particleWaitingTime);
            var gift = giftsPrefabs[i].Object.Copy(position: Transform.Position, isActive: true).Require<Gift_DECK>();
            SceneController_DECK.Instance.AddGiftToScene(gift);
            Sound.Restart(SFX.fe_christmas_present_chime);
            float placesFromCentre = i - (giftsPrefabs.Count - 1) / 2f;
            var landingPoint = finalPosition.Position + new Vector3(placesFromCentre * Spacing, 0, 0);
            gift.ThrowIntoRoom(floor.Position, landingPoint);
            yield return Wait.Seconds(respawnWaitingTime);
        }
    }

    void PlayParticles()
    {
        foreach (var system in particles)
        {
            system.Clear();
            system.Play();
        }
    }

    public void StopGifts()
    {
        throwing?.Stop();
        StopParticles();
    }
}
