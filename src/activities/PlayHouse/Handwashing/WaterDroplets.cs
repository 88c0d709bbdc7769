namespace Mobbi.PlayHouse;

/// <summary>
/// Emits water droplets from the hands while the water is running. Uses two object pools, one for round droplets and one for teardrops.
/// </summary>
sealed class WaterDroplets : Component
{
    // Spawn areas of the droplets, in tens of canvas units.
    static readonly RandomArea handPositions = new(Left: -1.2f, Right: 1.2f, Bottom: -1.2f, Top: 1.2f);
    static readonly RandomArea splashPositions = new(Left: -2, Right: 2, Bottom: -1.5f, Top: 2);

    static readonly Wait loopDelay = Wait.Seconds(.1f);

    public HandwashingController game = null!;
    public Droplet[] ballDroplets = [];
    public Droplet[] tearDroplets = [];
    public UiRect waterSpawnPoint = null!;
    public UiRect dropletParentL = null!;
    public UiRect dropletParentR = null!;
    public UiRect backgroundDropletParentL = null!;
    public UiRect backgroundDropletParentR = null!;

    int tearCount;
    int ballCount;

    public void ToggleDroplets()
    {
        tearCount = 0;
        ballCount = 0;
        ballDroplets.Hide();
        tearDroplets.Hide();
    }

    public void StartWaterSequence() => RunCoroutine(SpawnDropletLoop());

    public IEnumerator<Wait> SpawnDropletLoop()
    {
        while (game.IsWaterRunning)
        {
            WaterSpawn();
            yield return loopDelay;
        }
    }

    /// <summary>Emits two droplets that drift in opposite directions, one in front of the hands and one behind them.</summary>
    public void WaterSpawn()
    {
        bool isLeftInFront = GameRandom.Happens(.5f);
        NewDroplet(1, isLeftInFront ? dropletParentL : backgroundDropletParentL);
        NewDroplet(-1, isLeftInFront ? backgroundDropletParentR : dropletParentR);
    }

    void NewDroplet(int direction, UiRect spawnPoint)
    {
        bool isTear = GameRandom.Happens(.35f);
        var droplet = isTear ? TakeNext(tearDroplets, ref tearCount) : TakeNext(ballDroplets, ref ballCount);
        var position = 10 * handPositions.Pick();
        droplet.LifeCycle(spawnPoint, position, direction, isTear);
    }

    /// <summary>Returns the least recently used droplet of an object pool.</summary>
    /// <param name="useCount">Number of droplets that have been taken from the pool so far.</param>
    static Droplet TakeNext(Droplet[] pool, ref int useCount)
    {
        var droplet = pool[useCount % pool.Length];
        useCount++;
        return droplet;
    }

    public void SplashWaterSpawn()
    {
        var droplet = TakeNext(ballDroplets, ref ballCount);
        var position = 10 * splashPositions.Pick();
        int direction = GameRandom.Happens(.5f) ? 1 : -1;
        droplet.LifeCycle(waterSpawnPoint, position, direction, isTear: false);
    }
}
