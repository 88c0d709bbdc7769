namespace Mobbi.BeeKeeping;

/// <summary>Runs the yard: each visit begins with an order of two jars, and a truck that backs in.</summary>
public sealed class HNEY_SceneController : AbstractSceneController<HNEY_SceneController>
{
    const float HopHeight = .05f;
    const float HopSeconds = .2f;

    public Bellun_HNEY Bellun = null!;

    /// <summary>Looks on, and waves when there is something to do.</summary>
    public MobbiTottle Ismera = null!;

    public TruckMovement truck = null!;
    public SpawnHoneyJar hive = null!;

    /// <summary>Comes and goes all the time.</summary>
    public Bee_HNEY bee1 = null!;

    /// <summary>Flies across once.</summary>
    public BeeStart_HNEY bee = null!;

    Coroutine? hop;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        bee.Prepare();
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
        Bellun.WaveAt(null);
        Ismera.WaveAt(null);
        hive.hiveBurst.Play();
        if (hop is not { IsRunning: true })
        {
            var target = hive.Transform;
            var position = hive.Transform.Position;
            hop = Over(HopSeconds, progress => target.Position = position.Add(y: HopHeight * MathF.Sin(progress * MathF.PI)),
                () => target.Position = position);
        }
        Sound.PlayIfIdle(SFX.beee_mobbi_prompt_01, Transform);
    }
}
