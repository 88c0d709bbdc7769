namespace Mobbi.Treehouse;

/// <summary>Swarm with a constant number of fireflies. Each one that fades out is replaced.</summary>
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

    void InstantiateFireFly(Vector3 centre)
    {
        var fly = Scatter(centre);
        availableFlies.Add(fly);
        var destination = GetRandomRelativePosition(fly.Transform.Position);
        fly.RunCoroutine(fly.FlyingRoutine(destination, () =>
        {
            availableFlies.Remove(fly);
            fly.Object.Destroy();
            InstantiateFireFly(centre);
        }));
    }

    /// <summary>Stops the sounds of all fireflies except the one that was tapped.</summary>
    protected override void HandleTap(FireFly light)
    {
        foreach (var other in availableFlies)
            if (other != light) Sound.Stop(SFX.th_fireflies_on_tap, other.Transform);
    }
}
