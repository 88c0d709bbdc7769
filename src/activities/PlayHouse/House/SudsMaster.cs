namespace Mobbi.PlayHouse;

/// <summary>Component for soap foam in a sink or a bathtub, which rises when its raising speed is set.</summary>
class SudsMaster : MobbiSuds
{
    float targetWobbleSpeed;

    /// <summary>Sets the speed at which the columns of foam wobble. An increase also sends a wave through the columns.</summary>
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
