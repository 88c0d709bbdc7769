namespace Mobbi.SchoolDays;

/// <summary>Classroom sub-scene, with a counting game, a story rug, a rocking horse and a toilet.</summary>
sealed class ClassScene : SchoolSubScene
{
    internal const float WallZ = 4.2f;

    SceneController_CLAS controller = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByDay;
        LookFrom(new(0, 5.6f, -11), new(0, 1.25f, .2f));
        SetSoundscape("counting", ambience: "class");
        controller = AddController<SceneController_CLAS>();
        AddRoom();
        this.AddCountingGame(controller);
        AddPeople();
        this.AddStoryCorner(controller, new(-.6f, 0, 1.7f));
        AddRockingHorse(new(2.45f, 0, 2.5f));
        this.AddBathroom(controller, new(4.45f, 0, 2.9f));
        controller.confetti = AddConfettiCannons();
    }

    void AddRoom()
    {
        WallWindow view = new(-2.7f, Width: 4.1f, Height: 4, SillHeight: 3.4f) { Panes = (1, 1) };
        Add(new RoomBackdrop(Pattern.Boards(new(0xE9B878)), Pattern.Plain(new(0xB9E6D0)))
        {
            WallZ = 2 * WallZ, Windows = [view],
            LowerPattern = Pattern.Boards(new(0xF4D8A4)) with { IsRotated = true }, LowerHeight = 2.4f,
        });
        AddWindow();
        Add(Toy.Bunting(width: 6), new(1.4f, 3.35f, WallZ - .15f)).AddTapResponse(sound: "sfx_paper_rustle");
    }

    void AddWindow()
    {
        const float Width = 4;
        const float Height = 3.4f;
        var window = Add("Window", new(-2.35f, 2.05f, WallZ - .1f));
        window.Transform.Sizing = Sizing.Toy;
        window.AddPart("Casement", ClassroomModels.CreateWindowFrame(Width, Height));
        window.AddTouchArea(new Vector3(Width, Height, .5f), new(Width / 2, Height / 2, 0));
        controller.window = window.Add<PassageDoor>(door =>
        {
            door.swingingTransform = window.Require("Casement").Transform;
            door.openRotation = new(0, 70, 0);
        });
    }

    void AddPeople()
    {
        var teacher = AddPerson(Characters.Teacher, new(-3.9f, 0, -1.2f), yaw: 140);
        teacher.TottleType = Tottle_CLAS.FigType.Adult;
        controller.figs =
        [
            teacher,
            AddPerson(Characters.Mei, new(-2.2f, 0, .1f), yaw: 215),
            AddPerson(Characters.Ravi, new(-1, 0, 1.1f), yaw: 140),
            AddPerson(Characters.Zuri, new(0, 0, .8f), yaw: 220),
        ];
        AddWheelchairKid();
    }

    Tottle_CLAS AddPerson(Appearance appearance, Vector3 position, float yaw)
    {
        var figure = AddFigure<Tottle_CLAS>(appearance, position, yaw);
        figure.Require<Animator>().Controller = RockingClips.Rider;
        return figure;
    }

    void AddWheelchairKid()
    {
        var kid = AddFigure<WheelChairKid_CLAS>(Characters.Kito, new(1.3f, 0, .3f), yaw: 195);
        controller.wheelChairFig = kid;
        kid.rider = AddPerson(Characters.Kito with { WheelchairColour = null }, default, FacingCamera);
        kid.rider.Object.IsActive = false;
        kid.fakeWheelChair = Add(Toy.Wheelchair()).AddTapResponse(sound: "sfx_wheelchair_squeak");
        kid.fakeWheelChair.Object.IsActive = false;
    }

    void AddRockingHorse(Vector3 position)
    {
        const float PivotHeight = .25f;
        var root = Add("Rocking horse", position.Add(y: PivotHeight));
        Add(Toy.RockingHorse(Palette.Milk, Palette.Cocoa), new(0, -PivotHeight, 0), yaw: 100, parent: root.Transform);
        var horse = root.Add<RockingHorse_CLAS>();
        controller.rockingHorse = horse;
        horse.attachPoint = AddAttachPoint<AttachPoint>("Saddle", new(0, .89f - PivotHeight, 0), yaw: 125, parent: root.Transform);
        foreach (var figure in controller.figs) figure.AddAttachPoint(horse.attachPoint);
        var wheelchairKid = controller.wheelChairFig;
        wheelchairKid.RockingHorseAP = horse.attachPoint;
        wheelchairKid.WheelChairSpot = this.AddWheelchairPlace("Wheelchair position", position + new Vector3(-1, 0, -.95f), yaw: 200);
        wheelchairKid.AddAttachPoint(wheelchairKid.WheelChairSpot);
    }
}
