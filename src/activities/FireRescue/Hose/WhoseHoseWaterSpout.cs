namespace Mobbi.FireRescue;

/// <summary>Water spout at an outlet of the hose board, with its water jet.</summary>
sealed class WhoseHoseWaterSpout : Component
{
    public WaterStream waterStream = null!;

    /// <summary>Position of the spout. Its z axis is the direction of the water jet.</summary>
    public Transform waterOrigin = null!;

    /// <summary>Raised in every frame in which the water jet hits an object. The argument is the transform of that object.</summary>
    public event Action<Transform>? OnStreamHit;

    public void SquirtFor(float seconds) => RunCoroutine(Squirt(seconds));

    /// <summary>Stops the water jet. Water that is already in the air continues to fall.</summary>
    public void StopSquirting()
    {
        StopCoroutines();
        waterStream.SetActive(false);
    }

    /// <summary>Stops the water jet and removes all water immediately.</summary>
    public void StopSquirtingImmediately()
    {
        StopCoroutines();
        waterStream.StopImmediately();
        // Clears the line of the jet, which would remain visible because the jet is not updated while the player is away.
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
