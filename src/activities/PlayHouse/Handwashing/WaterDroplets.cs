using static Mobbi.PlayHouse.CanvasExtensions;

namespace Mobbi.PlayHouse;

/// <summary>
/// Component that emits drops from the hands while water is running. The drops come from two object pools: round drops and teardrops.
/// </summary>
sealed class WaterDroplets : Component
{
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

    /// <summary>Returns the next round drop from its object pool.</summary>
    Droplet GetNextBall()
    {
        var ball = ballDroplets[ballCount % ballDroplets.Length];
        ballCount++;
        return ball;
    }

    Droplet GetNextTear()
    {
        var tear = tearDroplets[tearCount % tearDroplets.Length];
        tearCount++;
        return tear;
    }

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

    /// <summary>Emits one drop in front of the hands and another one behind them, which drift in opposite directions.</summary>
    public void WaterSpawn()
    {
        bool isLeftInFront = GameRandom.Happens(.5f);
        NewDroplet(1, isLeftInFront ? dropletParentL : backgroundDropletParentL);
        NewDroplet(-1, isLeftInFront ? backgroundDropletParentR : dropletParentR);
    }

    public void SplashWaterSpawn()
    {
        var drop = GetNextBall();
        var position = 10 * GetRandomPoint(-2, 2, -1.5f, 2);
        int direction = GameRandom.Happens(.5f) ? 1 : -1;
        drop.LifeCycle(waterSpawnPoint, position, direction, isTear: false);
    }

    void NewDroplet(int direction, UiRect spawnPoint)
    {
        bool isTear = GameRandom.Happens(.35f);
        var drop = isTear ? GetNextTear() : GetNextBall();
        drop.LifeCycle(spawnPoint, 10 * GetRandomPoint(-1.2f, 1.2f, -1.2f, 1.2f), direction, isTear);
    }
}
