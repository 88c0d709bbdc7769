namespace Toybox.Examples;

/// <summary>Gallery page with animations of small figures.</summary>
sealed class FigureMovesPage(int page) : MovesPage
{
    static readonly Model brick = Model.Create(mesh => mesh.AddBrick(width: 2, depth: 1, height: .7f));
    static readonly Model apple = Model.Create(mesh => mesh.AddApple(Palette.Poppy));
    static readonly Model cup = Model.Create(mesh => mesh.AddCup(Palette.Ocean));
    static readonly Model iceCream = Model.Create(mesh => mesh.AddIceCream(Palette.Blossom, Palette.Milk));
    static readonly Model guitar = Model.Create(mesh => mesh.AddGuitar(Palette.Carrot));
    static readonly Model balloon = Model.Create(mesh =>
    {
        using (mesh.PushTransform(Vector3.Zero, scale: .7f)) mesh.AddBalloon(Palette.Ocean);
    });

    readonly Toy noor = Toy.Person(Characters.Noor);
    readonly Toy leo = Toy.Person(Characters.Leo);
    readonly Toy ravi = Toy.Person(Characters.Ravi);
    readonly Toy tom = Toy.Person(Characters.Tom);
    readonly Toy mei = Toy.Person(Characters.Mei);
    readonly Toy otto = Toy.Person(Characters.Otto);
    readonly Toy amara = Toy.Person(Characters.Amara);
    readonly Toy doctor = Toy.Person(Characters.Doctor);

    protected override void ShowClips()
    {
        if (page == 1)
        {
            ShowMovement();
            ShowSitting();
            ShowHoldingItems();
        }
        else if (page == 2)
        {
            ShowBedtime();
            ShowOutings();
            ShowAdditiveAnimations();
        }
    }

    void ShowMovement()
    {
        Show(noor, FigureClips.Idling);
        Show(leo, WalkingClips.Walking, yaw: 118);
        Show(noor, WalkingClips.Running, yaw: 112);
        Show(ravi, WavingClips.Waving, yaw: 170);
        Show(tom, ReactionClips.Laughing, yaw: 160, size: 1.1f);
        Show(leo, ReactionClips.Celebrating, yaw: 165);
        Show(mei, ReactionClips.Freaking, yaw: 170);
        Show(ravi, ReactionClips.Fretting, yaw: 160);
        Show(noor, JumpingClips.Hopping, yaw: 125);
        Show(leo, JumpingClips.Jumping, yaw: 112, lift: .3f);
        Show(mei, HangingClips.Hanging, yaw: 165, lift: .45f);
        Show(otto, HangingClips.Falling, yaw: 160, lift: .5f, size: 1.1f);
        Show(leo, JumpingClips.Landing, yaw: 140);
    }

    void ShowSitting()
    {
        Show(noor, JumpingClips.StandingUp, yaw: 128);
        Show(amara, SeatedClips.Sitting, yaw: 145);
        Show(mei, SeatedClips.SittingWaving, yaw: 160, configure: Sit);
    }

    void ShowHoldingItems()
    {
        Show(leo, FigureHandClips.PickingUp, yaw: 120);
        Show(ravi, WalkingClips.WalkingHolding, yaw: 125, equip: GiveItem(HoldSockets.BothHands, brick, Palette.Honey));
        Show(amara, FigureHandClips.Eating, yaw: 158, equip: GiveItem(HoldSockets.RightHand, apple));
        Show(tom, FigureHandClips.Drinking, yaw: 158, size: 1.1f, configure: Sit, equip: GiveItem(HoldSockets.RightHand, cup));
        Show(noor, FigureHandClips.Guitar, yaw: 170, equip: GiveItem(HoldSockets.Belly, guitar));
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

    /// <summary>Adds examples of additive animations: the animator overlays a raised arm or a gaze on another animation.</summary>
    void ShowAdditiveAnimations()
    {
        Show(noor, WalkingClips.Walking, name: "Walking, one arm lifted by half", yaw: 130,
            configure: LiftArm(.5f), equip: GiveItem(HoldSockets.RightHand, iceCream));
        Show(otto, FigureClips.Idling, name: "Idling, one arm lifted", yaw: 165, size: .95f,
            configure: LiftArm(1), equip: GiveItem(HoldSockets.RightHand, balloon));
        Show(ravi, FigureClips.Idling, name: "Idling, and the gaze follows a ball", yaw: 180, equip: LookAtBall);
    }

    internal static Action<SceneObject, int> GiveItem(string socket, Model model, Colour colour = default) => (sceneObject, _) =>
    {
        // An item in both hands is held at its centre, other items at their origin.
        float middle = socket == HoldSockets.BothHands ? model[DetailLevel.Far].Bounds.Centre.Y : 0;
        var item = sceneObject.Require(socket).AddChild("Thing", new(0, -middle, 0)).Add<ModelRenderer>();
        item.Model = model;
        item.Colour = colour;
    };

    static void Sit(Animator animator) => animator.SetBool("IsSitting", true);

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
