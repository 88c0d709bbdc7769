using static Toybox.AnimatorState;

namespace Mobbi.DoctorDoctor;

/// <summary>A mint and white surgery: the family at the left, clipboard and checks at the right.</summary>
sealed class CheckUpScene : PracticeRoom
{
    const float Wall = 4.2f;
    const float ChartScale = 2.4f;

    static readonly Vector3 waiting = new(-2.9f, 0, -1);
    static readonly Vector3 offscreenPosition = new(-30, 0, -1);

    static readonly AnimatorController chartMoves = FlatMoves.Table("Height chart",
        On("Appear", Clip.Once("Appear", 1.8f, static (pose, t) =>
        {
            pose.Move(Joint.Root, y: 10 * MathF.Max(0, 1 - t * t / .64f));
            if (t > .8f) pose.Squash(Joint.Root, .25f * Curves.Settle(t - .8f));
        }) with { Events = [(.8f, "Landed")] }) with { BlendSeconds = 0 },
        Else(ThingClips.Resting));

    CheckupSceneController room = null!;

    protected override void Build()
    {
        SetUpView(new(0, 4.7f, -15), new(0, 2.8f, 0), "window", "mus_tiptoe_checkup_loop");
        LightingZone.Lighting = LightingPresets.RoomByDay;
        room = AddController<CheckupSceneController>();
        room.confettiCelebration = AddConfetti(room);
        AddFurniture();
        AddFamilies();
        var design = new CheckupLayout(room, AddSheet(distance: 10));
        design.AddBloodPressure();
        design.AddEyeTest();
        var chart = SvgPictures.RenderToy(SvgPictures.CreateToy("Chart", HeightModels.AddChart));
        AddHeightChart(design.AddOption("Height", chart, SvgPictures.RenderToy(Toy.Person(Characters.Leo)), new(0xBFE8E4), plate: null));
        design.AddHearing();
        design.AddHandwashing();
    }

    void AddFurniture()
    {
        WallWindow window = new(-4.4f, Width: 4, Height: 3, SillHeight: 4.3f) { Panes = (1, 1) };
        Add(new RoomBackdrop(Pattern.Checks(new(0xF4F6F0), new(0xBFE3DA)), Pattern.Plain(new(0xA6E2CE)))
        {
            Back = Wall,
            LowerPattern = Pattern.Tiles(new(0xF4FAF6)),
            LowerHeight = 3,
            Windows = [window],
        });
        room.windows.AddRange(this.Casements(window, Wall, Palette.Lagoon));
        room.stoolAttachPoint = Stool<AttachPoint>(new(-5.4f, 0, 2), Palette.Carrot, yaw: 155);
        Add(Toy.RoundRug(Palette.Honey, Palette.Milk, radius: 1.7f), waiting.Add(y: -.04f));
        AddOrnament(Toy.WallClock(Palette.Lagoon), new(.2f, 5.6f, Wall - .1f), "waitingroom_clock_ontap");
        AddOrnament(Toy.PottedPlant(), new(-9, 0, 3.2f), "sfx_leaves_rustle", 1.5f);
        AddOrnament(Toy.Desk(Palette.Milk, Palette.Lagoon), new(3.2f, 0, 3.2f), "sfx_wood_knock");
        AddOrnament(Toy.DoctorsBag(), new(-2.2f, 0, 3.4f), "treatit_medicine_case");
        AddOrnament(Toy.EyeChart(), new(6.6f, 0, 3.4f), "sfx_paper_rustle", 1.6f);
        AddOrnament(Toy.WashBasin(), new(9.6f, 0, 3.4f), "water_drip", 1.2f);
        AddOrnament(Toy.Picture(0), new(3.4f, 4.2f, Wall - .1f), "sfx_wood_knock", 1.2f);
    }

    void AddFamilies()
    {
        room.patientWaitingPoint = Mark("Waiting point", waiting);
        room.screenLeftPosition = Mark("Way in", offscreenPosition);
        room.screenRightPosition = Mark("Way out", -offscreenPosition);
        foreach (var id in DDPatientSelector.Children)
        {
            var child = AddFigure<CheckupTottle>(id, offscreenPosition, isDraggable: false);
            child.teddyBearHoldPoint = child.Object.Require(Hold.BothHands).Require<PropHoldPoint>();
            room.checkupTottles.Add(child);
        }
        var exit = Mark("Parents' way out", default);
        foreach (var id in DDPatientSelector.Parents)
        {
            room.checkupParents.Add(AddFigure<CheckupParent>(id, offscreenPosition, isDraggable: false));
            room.checkupParents[^1].exitPoint = exit;
        }
        var teddy = Add("Teddy");
        Add(Toy.TeddyBear(new(0xF2C27E), Palette.Poppy), new(0, -.7f, -.1f), yaw: 180, scale: .75f, parent: teddy.Transform);
        room.teddyBear = teddy.Add<BaseProp>(static bear => bear.holdPosition = HoldPosition.BothHands);
        CanvasPictures.Hide([.. room.checkupTottles, .. room.checkupParents, room.teddyBear]);
    }

    void AddHeightChart(CheckupOption option)
    {
        Vector3 foot = new(-.5f, 0, .3f);
        var height = Add<CheckupHeightController>();
        height.option = option;
        height.correctHeightRange = new(2.5f, 3.05f);
        var group = height.measuringGroup = Add("Height chart", foot, scale: ChartScale, parent: height.Transform).Transform;

        // The stick counts in units of the chart, and all that is seen in those of toys.
        var falling = group.Object.AddChild("Toy size", scale: 1 / ChartScale).AddChild("Falling");
        height.measuringChartAnimator = falling.WithAnimator(chartMoves);
        falling.Add<HeightBricks>();
        var bricks = AddFitting("Bricks", HeightModels.AddChart, parent: falling.Transform);
        height.measuringChart = bricks.WithBox(new(1.6f, 4.6f, .8f), new(0, 2.3f, 0)).Transform.ForTaps();
        height.upArrow = Arrow("Up arrow", 3.3f, 0, Palette.Leaf);
        height.downArrow = Arrow("Down arrow", 1.5f, 180, Palette.Carrot);
        var pivot = group.Object.AddChild("Stick");
        height.measuringStickPivot = pivot.Transform;
        var stick = AddFitting("Measuring stick", HeightModels.AddStick,
            parent: pivot.AddChild("Toy size", scale: 1 / ChartScale).Transform);
        height.measuringStick = stick.WithBox(new(2.9f, .9f, 1.4f), new(-.45f, .1f, 0)).Add<MobbiTouchInput>();

        height.disappearSmoke = Add(ParticleEffect.Stars, foot.Add(y: 2), scale: 1.6f).Require<ParticleSystem>();
        height.pushingPosition = Mark("Behind the chart", foot.Add(x: 3.3f));
        height.doctor = AddFigure<CheckupDoctor>(CharacterId.Wennet, offscreenPosition, isDraggable: false);
        height.doctor.exitPoint = Mark("Doctor's way out", default);

        MobbiTouchInput Arrow(string name, float y, float angle, Colour colour)
        {
            var arrow = AddFitting(name, mesh => HeightModels.AddArrow(mesh, angle, colour), new(1.95f, y, -.3f), falling.Transform);
            return arrow.WithBox(new(1.6f, 1.7f, .5f)).WithTapResponse("brick_click").Transform.ForTaps();
        }
    }
}
