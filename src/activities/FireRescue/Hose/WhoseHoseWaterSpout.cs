namespace Mobbi.FireRescue;

/// <summary>A nozzle at the end of the hose board, and its jet.</summary>
sealed class WhoseHoseWaterSpout : Component
{
    public WaterStream waterStream = null!;

    /// <summary>The nozzle: it spouts along its z axis.</summary>
    public Transform waterOrigin = null!;

    /// <summary>Told what the jet lands on, for as long as it does.</summary>
    public event Action<Transform>? OnStreamHit;

    public void SquirtFor(float seconds) => Run(Squirt(seconds));

    /// <summary>What flies already flies on.</summary>
    public void StopSquirting()
    {
        StopCoroutines();
        waterStream.SetActive(false);
    }

    public void StopSquirtingImmediately()
    {
        StopCoroutines();
        waterStream.StopImmediately();
        // Nobody steps it while the child is away, and its line would still hang in the air then.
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
