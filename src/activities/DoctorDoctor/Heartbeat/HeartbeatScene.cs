namespace Mobbi.DoctorDoctor;

/// <summary>
/// Heartbeat sub-scene, in which the doctor examines hearts: a dim navy room with a couch below the heart brick, and a glowing X-ray box on
/// the right.
/// </summary>
sealed class HeartbeatScene : DoctorSubScene
{
    const float BackWallZ = 3.4f;

    static readonly Vector3 couchPosition = new(-1.9f, 0, 1.3f);
    static readonly Vector3 boxPosition = new(4.3f, 0, 1.4f);

    HeartbeatSceneController room = null!;

    protected override void Build()
    {
        SetUpView(new(0, 4.9f, -14), new(0, 3.2f, 0), ambience: "monitor", "mus_doctor_loop");
        LightingZone.Lighting = LightingPresets.RoomByDay.Mix(LightingPresets.RoomByNight, .3f).WithSky(LightingPresets.BlueHour);
        room = AddController<HeartbeatSceneController>();
        room.confetti = AddConfetti(room);
        AddWalls();
        AddSeats();
        AddOrnaments();
        AddHeartBrick();
        this.AddXRayBox(room, boxPosition);
        AddFigures();
        room.xrayUI = AddFlatCanvas(distance: 11).AddXRayView();
    }

    void AddWalls()
    {
        WallWindow window = new(1.3f, Width: 2.6f, Height: 2.3f, SillHeight: 4.5f) { Panes = (1, 1) };
        Add(new RoomBackdrop(Pattern.Tiles(new(0x5674B8)), Pattern.Stars(new(0x26346E), new(0x3A4C94)))
        {
            WallZ = BackWallZ,
            LowerPattern = Pattern.Plain(new(0x33488F)),
            LowerHeight = 2.6f,
            Trim = new(0x8FB4E8),
            Windows = [window],
        });
        room.windows.AddRange(this.AddCasements(window, BackWallZ, Palette.Sky));
    }

    // Adds the stool and the couch, with the places around the couch.
    void AddSeats()
    {
        room.stoolAttachPoint = AddStool<AttachPoint>(new(-5, 0, 1.2f), Palette.Honey, yaw: 160);
        AddTappableToy(Toy.ExaminationCouch(), couchPosition, sound: "sfx_boing_small");
        room.couchAttachPoint = AddAttachPoint<AttachPoint>("Couch", couchPosition + new Vector3(.4f, 1.42f, -.5f));
        room.inFrontOfCouch = AddMarker("Couch front position", couchPosition.Add(x: .4f, z: -1.8f));
        room.awayFromPatientPointLeft = AddMarker("Left aside position", couchPosition.Add(x: -1.6f, z: -1.6f));
        room.awayFromPatientPointRight = AddMarker("Right aside position", couchPosition.Add(x: 2.2f, z: -2.7f));
        room.centerStage = AddMarker("Room centre", new(1.4f, 0, -1.2f));
    }

    void AddOrnaments()
    {
        AddTappableToy(Toy.FloorLamp(Palette.Sky), new(-8.6f, 0, 2.4f), sound: "light_switch_on", scale: 1.3f);
        AddTappableToy(Toy.XRay(), new(8.8f, 0, 2.6f), sound: "heartbeat_xray_lights", scale: 1.1f);
        AddTappableToy(Toy.Picture(PictureMotif.Boat), new(-5.2f, 5, BackWallZ - .1f), sound: "sfx_wood_knock", scale: 1.1f);
    }

    void AddHeartBrick()
    {
        var model = AddModel("Heart brick", HeartArt.DrawBrick, new(-1.9f, 5.5f, BackWallZ - .5f))
            .WithBoxCollider(new(3, 2.4f, 1.2f));
        var brick = model.Add<HeartbeatBrick>();
        room.heartbeatBrick = brick;
        brick.heartContainer = model.AddChild("Heart", new(0, 0, -.7f)).Add<SpriteRenderer>();
        brick.inactiveHeart = HeartArt.InactiveHeart;
        brick.heartContainer.Texture = HeartArt.InactiveHeart;
        brick.heartContainer.Size = new(1.7f);
        brick.badHeart = HeartArt.BadHeart;
        brick.goodHeart = HeartArt.GoodHeart;
    }

    void AddFigures()
    {
        var floor = AddFloorBounds(new(0, 0, -1.3f), width: 17, depth: 2.6f);
        room.parents = [.. DDPatientSelector.Parents.Select(id => AddRoomFigure<HeartbeatFig>(id, new(-30, 0, -1)))];
        room.children = [.. DDPatientSelector.Children.Select(id => AddRoomFigure<HeartbeatFig>(id, new(-34, 0, -1.7f)))];
        var doctor = AddRoomFigure<HeartbeatDoctor>(CharacterId.Wennet, new(1.5f, 0, -.4f));
        room.doctorWennet = doctor;
        doctor.Require<TottleHead>().Remove();
        doctor.head = doctor.Object.AddHeadController<HeartbeatDoctorHead>();
        Add(Toy.Stethoscope(), new(0, -.9f, 0), scale: .6f, parent: doctor.Object.Require(HoldSockets.RightHand).Transform);

        T AddRoomFigure<T>(CharacterId id, Vector3 position) where T : HeartbeatFig, new()
        {
            var figure = AddFigure<T>(id, position);
            figure.OriginalPosition = AddMarker($"{id} start position", position);
            figure.collisionHandler = figure.Object.AddCollisionAvoidance<HeartbeatFigCollisionHandler>(floor);
            figure.AddAttachPoints([room.couchAttachPoint, room.stoolAttachPoint, room.xRayBox.Point]);
            return figure;
        }
    }
}
