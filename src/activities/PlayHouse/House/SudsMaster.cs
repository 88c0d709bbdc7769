namespace Mobbi.PlayHouse;

/// <summary>The foam of a sink or a tub. It waits from the start, and rises as fast as it is told.</summary>
class SudsMaster : MobbiSuds
{
    float targetWobbleSpeed;

    /// <summary>A higher speed than before sends a new wave through the columns.</summary>
    public void SetSudsWobbleSpeed(float speed)
    {
        SetSudsBobbingSpeed(speed);
        if (speed > targetWobbleSpeed)
            for (int i = 0; i < sudsEmitters.Length; i++) sudsEmitters[i].Bob(.2f * i);
        targetWobbleSpeed = speed;
    }

    protected override void OnStarted()
    {
        Init();
        StartSuds(0, 0);
    }
}
