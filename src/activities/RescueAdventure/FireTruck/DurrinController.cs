namespace Mobbi.RescueAdventure;

/// <summary>Fireman Durrin, who jumps onto the fire engine and picks up the hose. His water jet can hit the police bike.</summary>
public sealed class DurrinController : TruckFireman
{
    /// <summary>Delay between the landing on the fire engine and picking up the hose, in seconds.</summary>
    const float GripTime = .31f;

    /// <summary>Rest pose of the nozzle on the fire engine, while nobody is holding it.</summary>
    public Transform nozzleRest = null!;

    Coroutine? gripping;

    /// <summary>Whether the fireman is holding the nozzle.</summary>
    public bool IsGunInHand { get; private set; }

    protected override bool CanSpray => base.CanSpray && IsGunInHand;

    public override void StandOnTruck()
    {
        base.StandOnTruck();
        if (!IsGunInHand) After(ref gripping, GripTime, PickUpHose);
    }

    public void PickUpHose()
    {
        SetTriggerBriefly("GrabHose", resetAfter: .3f);
        AttachNozzle(hand);
        IsGunInHand = true;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (!IsGunInHand) AttachNozzle(nozzleRest);
    }

    protected override IEnumerator<Wait> WalkAndBoard()
    {
        yield return Wait.Seconds(1);
        this.WaveAtViewer();
        yield return Wait.Seconds(1.75f);
        yield return Wait.For(JumpAndBoard());
    }

    protected override void WaveFromTruck()
    {
        this.LookAtViewer(2);
        SetTriggerBriefly("WaveAside", resetAfter: .3f);
        PlayOnce(hiClip);
    }

    protected override void HandleWaterStopped()
    {
        base.HandleWaterStopped();
        game.firemanCorvane.SetHitByWater(false);
    }

    void AttachNozzle(Transform parent)
    {
        nozzle.Parent = parent;
        nozzle.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
    }
}
