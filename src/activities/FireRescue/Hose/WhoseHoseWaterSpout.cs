namespace Mobbi.FireRescue;

/// <summary>A water nozzle that the hose can be connected to, and its jet.</summary>
sealed class WhoseHoseWaterSpout : Component
{
    public WaterStream waterStream = null!;

    /// <summary>Position of the nozzle. The jet leaves it along the z axis.</summary>
    public Transform waterOrigin = null!;

    /// <summary>Raised in every frame in which the jet hits an object.</summary>
    public event Action<Transform>? OnStreamHit;

    public void SquirtFor(float seconds) => Run(Squirt(seconds));

    /// <summary>Stops the jet. Water that has already left the nozzle continues to fly.</summary>
    public void StopSquirting()
    {
        StopCoroutines();
        waterStream.SetActive(false);
    }

    /// <summary>Stops the jet, and removes all of its water.</summary>
    public void StopSquirtingImmediately()
    {
        StopCoroutines();
        waterStream.StopImmediately();
        // The jet is not updated while the player is away, so its last line would remain visible.
        waterStream.Require<LineRenderer>().SetPoints([]);
    }

    protected override void OnCreated() => waterStream.OnStreamHit += HandleStreamHit;

    protected override void OnDestroyed() => waterStream.OnStreamHit -= HandleStreamHit;

    protected override void OnUpdate()
    {
        if (WhoseHoseSceneController.Instance is { IsActiveScene: true }) waterStream.UpdateStream(waterOrigin);
    }

    void HandleStreamHit(Transform hit) => OnStreamHit?.Invoke(hit);

    IEnumerator<Wait> Squirt(float seconds)
    {
        waterStream.SetActive(true);
        yield return Wait.Seconds(seconds);
        waterStream.SetActive(false);
    }
}
