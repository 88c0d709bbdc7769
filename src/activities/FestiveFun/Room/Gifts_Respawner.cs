namespace Mobbi.FestiveFun;

/// <summary>Throws presents out of the fireplace one by one, each with a particle effect.</summary>
public sealed class Gifts_Respawner : Component
{
    // Distance between two neighbouring presents on the floor, in units.
    const float Spacing = 1.9f;

    /// <summary>Inactive prefabs of the presents, in order of appearance.</summary>
    public List<Gift_DECK> giftsPrefabs = [];

    /// <summary>Spot in front of the fire where the presents first hit the floor.</summary>
    public Transform floor = null!;

    /// <summary>Centre of the row where the presents come to rest.</summary>
    public Transform finalPosition = null!;

    public List<ParticleSystem> particles = [];

    /// <summary>Delay from the appearance of a present to the particle effect of the next one, in seconds.</summary>
    public float respawnWaitingTime = 1.5f;

    /// <summary>Delay from the particle effect in the fireplace to the appearance of the present, in seconds.</summary>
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
