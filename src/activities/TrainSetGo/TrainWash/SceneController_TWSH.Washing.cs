using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

// From mud to suds, and from suds to sparkles.
public partial class SceneController_TWSH
{
    const int Carts = 3;

    static readonly Vector3 burstOffset = new(0, 1.5f, -1);

    // For each carriage, in this visit. One that came clean, or is not there, has both from the start.
    readonly bool[] sudsCompleted = new bool[Carts], rinsesCompleted = new bool[Carts];

    public bool AllSudsComplete => !sudsCompleted.Contains(false);

    public bool AllRinsesComplete => !rinsesCompleted.Contains(false);

    bool IsThere(int cart) => mudControllers[cart].Object.IsActiveInHierarchy;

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
        if (!chargingCompleted) Run(Utils.DoAfter(1.5f, ChargingIntro));
        if (AllSudsComplete) dogSpawnTimer.ResetTimer();
    }

    TrainMudController_TWSH GetClosestMudController(Vector3 position) => mudControllers[NearestCart(position, static _ => true)];

    /// <summary>Among the carriages that are there and fit; the first of the train if none does.</summary>
    int NearestCart(Vector3 place, Func<int, bool> fits)
    {
        var (nearest, least) = (0, float.PositiveInfinity);
        for (int cart = 0; cart < mudControllers.Count; cart++)
        {
            float distance = Vector3.DistanceSquared(place, mudControllers[cart].Transform.Position);
            if (distance < least && IsThere(cart) && fits(cart)) (nearest, least) = (cart, distance);
        }
        return nearest;
    }

    void Celebrate()
    {
        foreach (var tottle in tottlesInScene) tottle.Celebrate();
    }
}
