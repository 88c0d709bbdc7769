namespace Mobbi.AirplaneAdventures;

/// <summary>Spawner for objects that drift through the sky: balloons, seagulls, planes and rainbows.</summary>
public sealed class IncidentalItemManager : Component, FH_SceneController.ITransitionHandler
{
    public FH_SceneController game = null!;

    /// <summary>Interval between attempts to spawn an object in the sky, such as a balloon, in seconds.</summary>
    public float addIncidentalTime = 3;

    public int maxIncidentalsCount = 5;
    public AbstractIncidental hotAirBalloonPrefab = null!;
    public AbstractIncidental rainbowPrefab = null!;
    public AbstractIncidental seagullPrefab = null!;
    public AbstractIncidental airplanePrefab = null!;

    readonly List<AbstractIncidental> incidentals = [];
    Coroutine? incidentalObserver;

    public void OnTransitionInComplete() => Restart(ref incidentalObserver, AddIncidentalsPeriodically());

    public void OnTransitionAway() => incidentalObserver?.Stop();

    protected override void OnCreated() => game.RegisterTransitionHandler(this);

    protected override void OnDestroyed() => game.UnregisterTransitionHandler(this);

    IEnumerator<Wait> AddIncidentalsPeriodically()
    {
        while (true)
        {
            yield return Wait.Seconds(addIncidentalTime);
            if (incidentals.Count < maxIncidentalsCount) AddIncidental();
        }
    }

    // Tries to spawn an object in the sky. The rarest kinds are tried first, and at most one object is spawned.
    void AddIncidental()
    {
        (AbstractIncidental Prefab, float Chance, FloatRange Depth)[] kinds =
        [
            (rainbowPrefab, .025f, (40, 50)),
            (seagullPrefab, .25f, (20, 30)),
            (airplanePrefab, .25f, (30, 40)),
            (hotAirBalloonPrefab, .4f, (40, 75)),
        ];
        foreach (var (prefab, chance, depth) in kinds)
            if (TryAddIncidental(prefab, chance, depth)) return;
    }

    // Spawns an object in the sky with a given probability. Only one object of each kind can exist at a time, except for balloons.
    bool TryAddIncidental(AbstractIncidental prefab, float chance, FloatRange depth)
    {
        if (!GameRandom.Happens(chance)) return false;
        if (prefab is not HotAirBalloon && incidentals.Exists(incidental => incidental.Name == prefab.Name)) return false;
        Vector3 position = new(0, GetYRangeNearPlane(), depth.Lerp(GameRandom.NextValue));
        var incidental = prefab.Object.Copy(position: position, isActive: true).Require<AbstractIncidental>();
        incidental.OnLeaveScreen += HandleIncidentalOffscreen;
        incidental.Init(game.MainCam, game.paralaxingTarget);
        incidentals.Add(incidental);
        return true;
    }

    // Returns a random spawn height for an object in the sky, up to slightly above the plane. Most objects get the minimum height.
    float GetYRangeNearPlane()
    {
        const float MinHeight = 10;
        const float MaxAbovePlane = 3;
        float top = game.paralaxingTarget.Transform.Position.Y + MaxAbovePlane;
        return MathF.Max(GameRandom.Range(-top, top), MinHeight);
    }

    void HandleIncidentalOffscreen(AbstractIncidental incidental)
    {
        if (incidentals.Remove(incidental)) incidental.Object.Destroy();
    }
}
