namespace Mobbi.BeeKeeping;

/// <summary>
/// Controller of the honey truck scene. Each time the player enters, a truck arrives and starts with an order of two jars.
/// </summary>
public sealed class HNEY_SceneController : AbstractSceneController<HNEY_SceneController>
{
    const float HopHeight = .05f;
    const float HopSeconds = .2f;

    public Bellun_HNEY Bellun = null!;

    /// <summary>
    /// Figure that watches from behind the shelf. She waves at the player when the truck shows its order, and when the player is idle.
    /// </summary>
    public MobbiTottle Ismera = null!;

    public TruckMovement truck = null!;
    public SpawnHoneyJar hive = null!;

    /// <summary>Bee that repeatedly brings pollen to the hive.</summary>
    public Bee_HNEY bee1 = null!;

    /// <summary>Bee that flies across the screen once each time the player enters the scene.</summary>
    public BeeStart_HNEY bee = null!;

    Coroutine? hop;

    protected override void Prepare()
    {
        base.Prepare();
        bee.ResetToStart();
        bee1.Object.IsActive = false;
        truck.Hide();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        bee1.Object.IsActive = true;
        bee.StartMoving();
        truck.Begin();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        truck.ResetTruck();
    }

    public override void HandleTimeOut()
    {
        Bellun.WaveAtCamera();
        Ismera.WaveAtCamera();
        hive.hiveBurst.Play();
        MakeHiveHop();
        Sound.PlayIfIdle(SFX.beee_mobbi_prompt_01, Transform);
    }

    void MakeHiveHop()
    {
        if (hop is { IsRunning: true }) return;
        var hiveTransform = hive.Transform;
        var restPosition = hiveTransform.Position;
        hop = Over(HopSeconds, SetHiveHeight, onComplete: () => hiveTransform.Position = restPosition);

        void SetHiveHeight(float progress) =>
            hiveTransform.Position = restPosition.Add(y: HopHeight * MathF.Sin(progress * MathF.PI));
    }
}
