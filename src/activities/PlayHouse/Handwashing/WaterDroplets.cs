using static Mobbi.PlayHouse.CanvasExtensions;

namespace Mobbi.PlayHouse;

/// <summary>Throws drops off the hands while the water runs, from two pools that are used in turn.</summary>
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

    Droplet NextBall => ballDroplets[ballCount++ % ballDroplets.Length];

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

    /// <summary>One drop before the hands and one behind them, to opposite sides.</summary>
    public void WaterSpawn()
    {
        bool isLeftInFront = Chance.Happens(.5f);
        NewDroplet(1, isLeftInFront ? dropletParentL : backgroundDropletParentL);
        NewDroplet(-1, isLeftInFront ? backgroundDropletParentR : dropletParentR);
    }

    public void SplashWaterSpawn() =>
        NextBall.LifeCycle(waterSpawnPoint, 10 * RandomPointIn(-2, 2, -1.5f, 2), Chance.Happens(.5f) ? 1 : -1, isTear: false);

    void NewDroplet(int direction, UiRect spawnPoint)
    {
        bool isTear = Chance.Happens(.35f);
        var drop = isTear ? tearDroplets[tearCount++ % tearDroplets.Length] : NextBall;
        drop.LifeCycle(spawnPoint, 10 * RandomPointIn(-1.2f, 1.2f, -1.2f, 1.2f), direction, isTear);
    }
}
