namespace Mobbi.DoctorDoctor;

/// <summary>
/// Check-up sub-scene: a mint and white surgery, with the family on the left, and the clipboard and medical checks on the right.
/// </summary>
sealed class CheckUpScene : DoctorSubScene
{
    const float BackWallZ = 4.2f;

    /// <summary>Off-screen position where the characters wait until they enter the room.</summary>
    public static readonly Vector3 OffscreenPosition = new(-30, 0, -1);

    static readonly Vector3 waitingPosition = new(-2.9f, 0, -1);

    CheckupSceneController room = null!;

    protected override void Build()
    {
        SetUpView(new(0, 4.7f, -15), new(0, 2.8f, 0), ambience: "window", "mus_tiptoe_checkup_loop");
        LightingZone.Lighting = LightingPresets.RoomByDay;
        room = AddController<CheckupSceneController>();
        room.confettiCelebration = AddConfetti(room);
        AddFurniture();
        AddFamilies();
        var layout = new CheckupLayout(room, AddFlatCanvas(distance: 10));
        layout.AddBloodPressure();
        layout.AddEyeTest();
        var chart = SvgPictures.Render(SvgPictures.CreateToy("Chart", HeightModels.DrawChart));
        var child = SvgPictures.Render(Toy.Person(Characters.Leo));
        this.AddHeightChart(layout.AddOption("Height", chart, child, new(0xBFE8E4), panelColour: null));
        layout.AddHearing();
        layout.AddHandwashing();
    }

    void AddFurniture()
    {
        WallWindow window = new(-4.4f, Width: 4, Height: 3, SillHeight: 4.3f) { Panes = (1, 1) };
        Add(new RoomBackdrop(Pattern.Checks(new(0xF4F6F0), new(0xBFE3DA)), Pattern.Plain(new(0xA6E2CE)))
        {
            WallZ = BackWallZ,
            LowerPattern = Pattern.Tiles(new(0xF4FAF6)),
            LowerHeight = 3,
            Windows = [window],
        });
        room.windows.AddRange(this.AddCasements(window, BackWallZ, Palette.Lagoon));
        room.stoolAttachPoint = AddStool<AttachPoint>(new(-5.4f, 0, 2), Palette.Carrot, yaw: 155);
        Add(Toy.RoundRug(Palette.Honey, Palette.Milk, radius: 1.7f), waitingPosition.Add(y: -.04f));
        AddTappableToy(Toy.WallClock(Palette.Lagoon), new(.2f, 5.6f, BackWallZ - .1f), sound: "waitingroom_clock_ontap");
        AddTappableToy(Toy.PottedPlant(), new(-9, 0, 3.2f), sound: "sfx_leaves_rustle", scale: 1.5f);
        AddTappableToy(Toy.Desk(Palette.Milk, Palette.Lagoon), new(3.2f, 0, 3.2f), sound: "sfx_wood_knock");
        AddTappableToy(Toy.DoctorsBag(), new(-2.2f, 0, 3.4f), sound: "treatit_medicine_case");
        AddTappableToy(Toy.EyeChart(), new(6.6f, 0, 3.4f), sound: "sfx_paper_rustle", scale: 1.6f);
        AddTappableToy(Toy.WashBasin(), new(9.6f, 0, 3.4f), sound: "water_drip", scale: 1.2f);
        AddTappableToy(Toy.Picture(PictureMotif.Hills), new(3.4f, 4.2f, BackWallZ - .1f), sound: "sfx_wood_knock", scale: 1.2f);
    }

    void AddFamilies()
    {
        room.patientWaitingPoint = AddMarker("Waiting point", waitingPosition);
        room.screenLeftPosition = AddMarker("Off-screen entry", OffscreenPosition);
        room.screenRightPosition = AddMarker("Off-screen exit", -OffscreenPosition);
        foreach (var id in DDPatientSelector.Children)
        {
            var child = AddFigure<CheckupTottle>(id, OffscreenPosition, isDraggable: false);
            child.teddyBearHoldPoint = child.Object.Require(HoldSockets.BothHands).Require<PropHoldPoint>();
            room.checkupTottles.Add(child);
        }
        var exit = AddMarker("Parent exit point", default);
        foreach (var id in DDPatientSelector.Parents)
        {
            var parent = AddFigure<CheckupParent>(id, OffscreenPosition, isDraggable: false);
            parent.exitPoint = exit;
            room.checkupParents.Add(parent);
        }
        var teddy = Add("Teddy");
        Add(Toy.TeddyBear(new(0xF2C27E), Palette.Poppy), new(0, -.7f, -.1f), yaw: 180, scale: .75f, parent: teddy.Transform);
        room.teddyBear = teddy.Add<BaseProp>(static bear => bear.holdPosition = HoldPosition.BothHands);
        CanvasPictures.Hide([.. room.checkupTottles, .. room.checkupParents, room.teddyBear]);
    }
}
