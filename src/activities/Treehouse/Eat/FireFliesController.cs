namespace Mobbi.Treehouse;

/// <summary>Component for a swarm with a constant number of fireflies. When a firefly has faded out, a new one appears.</summary>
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

    /// <summary>Stops the sounds of all other fireflies. Called when a firefly is tapped.</summary>
    protected override void HandleTap(FireFly light)
    {
        foreach (var other in availableFlies)
            if (other != light) Sound.Stop(SFX.th_fireflies_on_tap, other.Transform);
    }
}
