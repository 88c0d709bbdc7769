namespace Mobbi.PlayHouse;

/// <summary>Soap foam in a sink or bathtub. The foam rises once its raising speed is set.</summary>
class SudsMaster : MobbiSuds
{
    float targetWobbleSpeed;

    /// <summary>Sets the wobble speed of the foam columns. Increasing it also sends a wave through the columns.</summary>
    public void SetSudsWobbleSpeed(float speed)
    {
        SetSudsBobbingSpeed(speed);
        bool isFaster = speed > targetWobbleSpeed;
        targetWobbleSpeed = speed;
        if (!isFaster) return;
        for (int i = 0; i < sudsEmitters.Length; i++) sudsEmitters[i].Bob(.2f * i);
    }

    protected override void OnStarted()
    {
        Init();
        StartSuds(raiseSpeed: 0, wobbleSpeed: 0);
    }
}
