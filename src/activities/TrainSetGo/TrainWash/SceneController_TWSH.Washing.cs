using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

// From mud to suds, and from suds to sparkles.
public partial class SceneController_TWSH
{
    const int CartSlots = 3;

    static readonly Vector3 burstOffset = new(0, 1.5f, -1);

    // For each carriage, in this visit. One that came clean, or is not there, has both from the start.
    readonly bool[] sudsCompleted = new bool[CartSlots], rinsesCompleted = new bool[CartSlots];

    public bool AllSudsComplete => !sudsCompleted.Contains(false);

    public bool AllRinsesComplete => !rinsesCompleted.Contains(false);

    void HandleTrainParked(TrainStationTrigger_TSG? trigger)
    {
        ResetTimeout();
        Run(InvitationToPlay());
        CallWorker();
    }

    IEnumerator<Wait> InvitationToPlay()
    {
        foreach (var tottle in tottlesInScene) TurnAndWaveTottle(tottle);
        yield return Wait.Seconds(1.5f);
        if (AllSudsComplete) ChargingIntro();
        else StartCleaningSequence();
    }

    void HandleHitByBrush(TrainMudController_TWSH mud) => rinsesCompleted[mudControllers.IndexOf(mud)] = false;

    void HandleTrainCleaned(TrainMudController_TWSH mud)
    {
        int cart = mudControllers.IndexOf(mud);
        if (sudsCompleted[cart]) return;
        sudsCompleted[cart] = true;
        Celebrate();
        bubbleBurstParticles[cart].Transform.Position = Train.GetCartTransform(cart).Position + burstOffset;
        bubbleBurstParticles[cart].Play();
        Run(BubbleAndAskForWater());
    }

    IEnumerator<Wait> BubbleAndAskForWater()
    {
        for (int second = 0; second <= 2; second++)
        {
            if (second > 0) yield return Wait.Seconds(1);
            Sound.PlayAgain(SFX.tsg_bubble_spawn, Train.Transform);
        }
        PointAt(waterGun);
    }

    void HandleHitByWater(Transform hit)
    {
        bool isColliding = hit != waterGroundCollisionTransform;
        if (isColliding) GetClosestMudController(hit.Position).HitByWater();
        waterGun.PlayWaterStreamSFX(isColliding);
    }

    void HandleTrainRinsed(TrainMudController_TWSH mud)
    {
        int cart = mudControllers.IndexOf(mud);
        if (!sudsCompleted[cart] || rinsesCompleted[cart]) return;
        rinsesCompleted[cart] = true;
        mud.PlaySparkle();
        mud.SetSudsMultiplier(1);
        Celebrate();
        brush.ResetSuds(cart);
        if (!AllRinsesComplete) return;
        confetti.RevealConfetti();
        if (!chargingCompleted) After(1.5f, ChargingIntro);
        if (AllSudsComplete) dogSpawnTimer.ResetTimer();
    }

    TrainMudController_TWSH GetClosestMudController(Vector3 position) => mudControllers[mudControllers.NearestTo(position)];

    void Celebrate()
    {
        foreach (var tottle in tottlesInScene) tottle.Celebrate();
    }
}
