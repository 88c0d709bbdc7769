namespace Mobbi.Treehouse;

/// <summary>A swarm that keeps its size: for each firefly that has faded a new one comes.</summary>
public sealed class FireFliesController : NightLights<FireFly>
{
    public int numFlies = 25;
    public FireFly flyTemplate = null!;

    readonly List<FireFly> availableFlies = [];

    protected override FloatRange Sizes => (.015f, .025f);

    protected override FireFly Template => flyTemplate;

    protected override void OnStarted()
    {
        for (int i = 0; i < numFlies; i++) InstantiateFireFly(Transform.Position);
    }

    /// <summary>Only the last one that was tapped chimes.</summary>
    protected override void HandleTap(FireFly light)
    {
        foreach (var other in availableFlies)
            if (other != light) Sound.Stop(SFX.th_fireflies_on_tap, other.Transform);
    }

    void InstantiateFireFly(Vector3 around)
    {
        var fly = Scatter(around);
        availableFlies.Add(fly);
        fly.Run(fly.FlyingRoutine(GetRandomRelativePosition(fly.Transform.Position), () =>
        {
            availableFlies.Remove(fly);
            fly.Object.Destroy();
            InstantiateFireFly(around);
        }));
    }
}
