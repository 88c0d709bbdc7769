namespace Toybox.Examples;

/// <summary>All that the small figure can do.</summary>
sealed class FigureMovesPage(int page) : MovesPage
{
    static readonly Model brick = Model.Create(mesh => mesh.Brick(2, 1, .7f));
    static readonly Model apple = Model.Create(mesh => mesh.Apple(Palette.Poppy));
    static readonly Model cup = Model.Create(mesh => mesh.Cup(Palette.Ocean));
    static readonly Model iceCream = Model.Create(mesh => mesh.IceCream(Palette.Blossom, Palette.Milk));
    static readonly Model guitar = Model.Create(mesh => mesh.Guitar(Palette.Carrot));
    static readonly Model balloon = Model.Create(mesh => { using (mesh.At(Vector3.Zero, scale: .7f)) mesh.Balloon(Palette.Ocean); });

    protected override void Build()
    {
        Toy noor = Toy.Person(Characters.Noor);
        Toy leo = Toy.Person(Characters.Leo);
        Toy ravi = Toy.Person(Characters.Ravi);
        Toy tom = Toy.Person(Characters.Tom);
        Toy mei = Toy.Person(Characters.Mei);
        Toy otto = Toy.Person(Characters.Otto);
        Toy amara = Toy.Person(Characters.Amara);
        Toy doctor = Toy.Person(Characters.Doctor);
        if (page == 1)
        {
            Show(noor, FigureClips.Idling);
            Show(leo, FigureClips.Walking, yaw: 118);
            Show(noor, FigureClips.Running, yaw: 112);
            Show(ravi, FigureClips.Waving, yaw: 170);
            Show(tom, FigureClips.Laughing, yaw: 160, size: 1.1f);
            Show(leo, FigureClips.Celebrating, yaw: 165);
            Show(mei, FigureClips.Freaking, yaw: 170);
            Show(ravi, FigureClips.Fretting, yaw: 160);
            Show(noor, FigureClips.Hopping, yaw: 125);
            Show(leo, FigureClips.Jumping, yaw: 112, lift: .3f);
            Show(mei, FigureClips.Hanging, yaw: 165, lift: .45f);
            Show(otto, FigureClips.Falling, yaw: 160, lift: .5f, size: 1.1f);
            Show(leo, FigureClips.Landing, yaw: 140);
            Show(noor, FigureClips.StandingUp, yaw: 128);
            Show(amara, FigureClips.Sitting, yaw: 145);
            Show(mei, FigureClips.SittingWaving, yaw: 160, say: Sit);
            Show(leo, FigureClips.PickingUp, yaw: 120);
            Show(ravi, FigureClips.WalkingHolding, yaw: 125, dress: GiveItem(Hold.BothHands, brick, Palette.Honey));
            Show(amara, FigureClips.Eating, yaw: 158, dress: GiveItem(Hold.RightHand, apple));
            Show(tom, FigureClips.Drinking, yaw: 158, size: 1.1f, say: Sit, dress: GiveItem(Hold.RightHand, cup));
            Show(noor, FigureClips.Guitar, yaw: 170, dress: GiveItem(Hold.Belly, guitar));
        }
        else if (page == 2)
        {
            Show(otto, FigureClips.Farting, yaw: 130, size: 1.1f);
            Show(leo, BedtimeClips.FallingAsleep, yaw: 150);
            Show(leo, BedtimeClips.Sleeping, yaw: 150);
            Show(leo, BedtimeClips.WakingUp, yaw: 150);
            Show(ravi, BedtimeClips.LyingFallingAsleep, "Falling asleep in bed", 78, .1f, .74f, LieInBed);
            Show(ravi, BedtimeClips.LyingWakingUp, "Waking up in bed", 78, .1f, .74f, LieInBed);
            Show(mei, OutingClips.Spinning, yaw: 165);
            Show(doctor, OutingClips.Brushing, yaw: 215);
            Show(tom, OutingClips.Shaking, yaw: 150);
            Show(amara, OutingClips.NeedingToPee, yaw: 160);
            Show(noor, OutingClips.TrainCelebrating, yaw: 150, say: Sit);
            Show(leo, OutingClips.TrainLaughing, yaw: 150, say: Sit);
            Show(ravi, OutingClips.TrainFretting, yaw: 150, say: Sit);
            Show(mei, OutingClips.Hovering, yaw: 155, lift: .5f);
            Show(noor, OutingClips.Flying, yaw: 140, lift: .6f);
            Show(mei, FigureClips.Swimming, yaw: 118, lift: .3f, size: .9f);
            Show(mei, FigureClips.Treading, yaw: 150, lift: .7f);
            Show(mei, FigureClips.SwimmingSplash, yaw: 150, lift: .7f, say: animator => animator.SetBool("IsSwimming", true));
            Show(noor, FigureClips.Walking, "Walking, one arm lifted by half", 130, say: LiftArm(.5f),
                dress: GiveItem(Hold.RightHand, iceCream));
            Show(otto, FigureClips.Idling, "Idling, one arm lifted", 165, size: .95f, say: LiftArm(1),
                dress: GiveItem(Hold.RightHand, balloon));
            Show(ravi, FigureClips.Idling, "Idling, and the gaze follows a ball", 180, dress: LookAtBall);
        }
        FrameCamera();
    }

    internal static Action<SceneObject, int> GiveItem(string spot, Model model, Colour colour = default) => (sceneObject, _) =>
    {
        // Two hands hold a thing around its middle.
        float middle = spot == Hold.BothHands ? model[DetailLevel.Far].Bounds.Centre.Y : 0;
        var held = sceneObject.Require(spot).AddChild("Thing", new(0, -middle, 0)).Add<ModelRenderer>();
        held.Model = model;
        held.Colour = colour;
    };

    static void Sit(Animator animator) => animator.SetBool("IsSitting", true);

    static void LieInBed(Animator animator)
    {
        animator.Controller = FigureMoves.InBed;
        animator.SetBool("IsSleeping", true);
    }

    static Action<Animator> LiftArm(float by) => animator =>
    {
        animator.SetLayerWeight(1, 1);
        animator.SetFloat("RightArmLiftAmount", by);
    };

    void LookAtBall(SceneObject sceneObject, int i)
    {
        var ball = sceneObject.Transform.PointToWorld(new(.9f * MathF.Cos(i * MathF.PI / 5), 3.1f - .4f * MathF.Abs(i - 2.5f), 1));
        sceneObject.Require<ProceduralAnimation>().LookPoint = ball;
        this.AddBackdropPart("Ball", Model.Create(mesh => { mesh.Paint = Palette.Poppy; mesh.AddSphere(default, .16f, 5); }), ball);
    }
}
