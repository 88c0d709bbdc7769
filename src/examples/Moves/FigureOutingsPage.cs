namespace Toybox.Examples;

/// <summary>Gallery page of figure animations for bedtime and outings, and of additive animations.</summary>
sealed class FigureOutingsPage : FriendsPage
{
    static readonly Model iceCream = Model.Create(mesh => mesh.AddIceCream(Palette.Blossom, Palette.Milk));
    static readonly Model balloon = Model.Create(mesh =>
    {
        using (mesh.PushTransform(Vector3.Zero, scale: .7f)) mesh.AddBalloon(Palette.Ocean);
    });

    readonly Toy doctor = Toy.Person(Characters.Doctor);

    protected override void ShowClips()
    {
        ShowBedtime();
        ShowOutings();
        ShowAdditiveAnimations();
    }

    void ShowBedtime()
    {
        Show(otto, ReactionClips.Farting, yaw: 130, size: 1.1f);
        Show(leo, BedtimeClips.FallingAsleep, yaw: 150);
        Show(leo, BedtimeClips.Sleeping, yaw: 150);
        Show(leo, BedtimeClips.WakingUp, yaw: 150);
        Show(ravi, BedtimeClips.LyingFallingAsleep, name: "Falling asleep in bed", yaw: 78, lift: .1f, size: .74f, configure: LieInBed);
        Show(ravi, BedtimeClips.LyingWakingUp, name: "Waking up in bed", yaw: 78, lift: .1f, size: .74f, configure: LieInBed);
    }

    void ShowOutings()
    {
        Show(mei, HoveringClips.Spinning, yaw: 165);
        Show(doctor, OutingClips.Brushing, yaw: 215);
        Show(tom, OutingClips.Shaking, yaw: 150);
        Show(amara, OutingClips.NeedingToPee, yaw: 160);
        Show(noor, TrainRideClips.TrainCelebrating, yaw: 150, configure: Sit);
        Show(leo, TrainRideClips.TrainLaughing, yaw: 150, configure: Sit);
        Show(ravi, TrainRideClips.TrainFretting, yaw: 150, configure: Sit);
        Show(mei, HoveringClips.Hovering, yaw: 155, lift: .5f);
        Show(noor, HoveringClips.Flying, yaw: 140, lift: .6f);
        Show(mei, SwimmingClips.Swimming, yaw: 118, lift: .3f, size: .9f);
        Show(mei, SwimmingClips.Treading, yaw: 150, lift: .7f);
        Show(mei, SwimmingClips.SwimmingSplash, yaw: 150, lift: .7f, configure: animator => animator.SetBool("IsSwimming", true));
    }

    /// <summary>Shows additive animations: a raised arm or a look direction layered over a base animation.</summary>
    void ShowAdditiveAnimations()
    {
        Show(noor, WalkingClips.Walking, name: "Walking, one arm lifted by half", yaw: 130,
            configure: LiftArm(.5f), equip: HeldItems.Give(HoldSockets.RightHand, iceCream));
        Show(otto, FigureClips.Idling, name: "Idling, one arm lifted", yaw: 165, size: .95f,
            configure: LiftArm(1), equip: HeldItems.Give(HoldSockets.RightHand, balloon));
        Show(ravi, FigureClips.Idling, name: "Idling, and the gaze follows a ball", yaw: 180, equip: LookAtBall);
    }

    static void LieInBed(Animator animator)
    {
        animator.Controller = FigureControllers.InBed;
        animator.SetBool("IsSleeping", true);
    }

    static Action<Animator> LiftArm(float amount) => animator =>
    {
        animator.SetLayerWeight(1, 1);
        animator.SetFloat("RightArmLiftAmount", amount);
    };

    void LookAtBall(SceneObject sceneObject, int index)
    {
        Vector3 localPosition = new(.9f * MathF.Cos(index * MathF.PI / 5), 3.1f - .4f * MathF.Abs(index - 2.5f), 1);
        var position = sceneObject.Transform.PointToWorld(localPosition);
        sceneObject.Require<ProceduralAnimation>().LookPoint = position;
        this.AddBackdropPart("Ball", Model.Create(mesh =>
        {
            mesh.Paint = Palette.Poppy;
            mesh.AddSphere(default, radius: .16f, detail: 5);
        }), position);
    }
}
