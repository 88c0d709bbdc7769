namespace Mobbi.FireRescue;

/// <summary>Water spout at an outlet of the hose board.</summary>
sealed class WhoseHoseWaterSpout : Component
{
    public WaterStream waterStream = null!;

    /// <summary>Origin of the water jet, which points along the z axis.</summary>
    public Transform waterOrigin = null!;

    /// <summary>Raised every frame while the water jet hits an object. The argument is the object's transform.</summary>
    public event Action<Transform>? OnStreamHit;

    public void SquirtFor(float seconds) => RunCoroutine(Squirt(seconds));

    /// <summary>Turns the water jet off. Airborne water continues to fall.</summary>
    public void StopSquirting()
    {
        StopCoroutines();
        waterStream.SetActive(false);
    }

    /// <summary>Turns the water jet off, and removes all airborne water immediately.</summary>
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
