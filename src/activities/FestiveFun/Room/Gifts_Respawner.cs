namespace Mobbi.FestiveFun;

/// <summary>Lets presents come down the chimney, one after the other, each in a puff.</summary>
public sealed class Gifts_Respawner : Component
{
    /// <summary>From one to the next in their row.</summary>
    const float Spacing = 1.9f;

    /// <summary>Asleep, in the order in which they come.</summary>
    public List<Gift_DECK> giftsPrefabs = [];

    /// <summary>Where they drop first, and the middle of the row in which they land.⧉2</summary>
    public Transform floor = null!;
    public Transform finalPosition = null!;

    public List<ParticleSystem> particles = [];

    public float respawnWaitingTime = 1.5f;
    public float particleWaitingTime = .5f;

    Coroutine? throwing;

    public bool IsThrowing => throwing is { IsRunning: true };

    public void RespawnGifts() => Restart(ref throwing, GiftRespawner());

    public void StopGifts()
    {
        throwing?.Stop();
        StopParticles();
    }

    protected override void OnStarted() => StopParticles();

    IEnumerator<Wait> GiftRespawner()
    {
        for (int i = 0; i < giftsPrefabs.Count; i++)
        {
            PlayParticles();
            yield return Wait.Seconds(particleWaitingTime);
            var gift = giftsPrefabs[i].Object.Copy(at: Transform.Position, isActive: true).Require<Gift_DECK>();
            SceneController_DECK.Instance.AddGiftToScene(gift);
            Sound.Restart(SFX.fe_christmas_present_chime);
            gift.ThrowIn(floor.Position, finalPosition.Position + new Vector3((i - 1) * Spacing, 0, 0));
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

    void StopParticles()
    {
        foreach (var system in particles) system.Stop();
    }
}
