namespace Mobbi.RescueAdventure;

/// <summary>Waves before he jumps on, and takes up the hose there. His jet reaches the police.</summary>
public sealed class DurrinController : TruckFireman
{
    /// <summary>Seconds from the grip until he has the nozzle.</summary>
    const float GripTime = .31f;

    /// <summary>Where the nozzle lies on the engine.</summary>
    public Transform nozzleRest = null!;

    Coroutine? gripping;

    public bool IsGunInHand { get; private set; }

    protected override bool CanSpray => base.CanSpray && IsGunInHand;

    public override void Board()
    {
        base.Board();
        if (!IsGunInHand) After(ref gripping, GripTime, PickUpHose);
    }

    public void PickUpHose()
    {
        Trigger("GrabHose", .3f);
        Hold(hand);
        IsGunInHand = true;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (!IsGunInHand) Hold(nozzleRest);
    }

    protected override IEnumerator<Wait> ComeOnBoard()
    {
        yield return Wait.Seconds(1);
        this.WaveAtViewer();
        yield return Wait.Seconds(1.75f);
        yield return Wait.For(JumpAndBoard());
    }

    protected override void Greet()
    {
        this.LookAtViewer(2);
        Trigger("WaveAside", .3f);
        PlayOnce(hiClip);
    }

    protected override void HandleWaterOver()
    {
        base.HandleWaterOver();
        game.corvane.SetHitByWater(false);
    }

    void Hold(Transform by)
    {
        nozzle.Parent = by;
        nozzle.SetLocal(default, Quaternion.Identity, Vector3.One);
    }
}
