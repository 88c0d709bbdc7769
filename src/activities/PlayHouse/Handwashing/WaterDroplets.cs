using static Mobbi.PlayHouse.CanvasExtensions;

namespace Mobbi.PlayHouse;

/// <summary>Emits drops from the hands while water is running. The drops come from two object pools: round drops and teardrops.</summary>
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

    /// <summary>Returns the next round drop from the pool.</summary>
    Droplet TakeBall()
    {
        var ball = ballDroplets[ballCount % ballDroplets.Length];
        ballCount++;
        return ball;
    }

    Droplet TakeTear()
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

    public void StartWaterSequence() => Run(SpawnDropletLoop());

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
        bool isLeftInFront = Chance.Happens(.5f);
        NewDroplet(1, isLeftInFront ? dropletParentL : backgroundDropletParentL);
        NewDroplet(-1, isLeftInFront ? backgroundDropletParentR : dropletParentR);
    }

    public void SplashWaterSpawn()
    {
        var drop = TakeBall();
        var position = 10 * RandomPointIn(-2, 2, -1.5f, 2);
        int direction = Chance.Happens(.5f) ? 1 : -1;
        drop.LifeCycle(waterSpawnPoint, position, direction, isTear: false);
    }

    void NewDroplet(int direction, UiRect spawnPoint)
    {
        bool isTear = Chance.Happens(.35f);
        var drop = isTear ? TakeTear() : TakeBall();
        drop.LifeCycle(spawnPoint, 10 * RandomPointIn(-1.2f, 1.2f, -1.2f, 1.2f), direction, isTear);
    }
}
