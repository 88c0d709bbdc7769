using static Mobbi.DoctorDoctor.HeartbeatArt;
using static Toybox.AnimatorState;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Sub-scene in which the doctor examines hearts: a dim navy room with a couch below the heart brick, and a glowing X-ray box on the right.
/// </summary>
sealed class HeartbeatScene : PracticeRoom
{
    const float BackWallZ = 3.4f;
    const float PortraitSize = 1213;

    static readonly Vector3 couchPosition = new(-1.9f, 0, 1.3f);
    static readonly Vector3 boxPosition = new(4.3f, 0, 1.4f);

    static readonly AnimatorController boxController = CanvasAnimations.CreateController("X-ray box",
        While("IsShowingXray", Clip.Loop("Humming", seconds: 1, AnimateHumming)),
        Else(ObjectClips.Resting));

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
        AddXRayBox();
        AddFigures();
        AddXRayView();
    }

    static void AnimateHumming(Pose pose, float t) => pose.Squash(Joint.Root, .012f * Curves.SineWave(t, 4));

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
        AddOrnament(Toy.ExaminationCouch(), couchPosition, sound: "sfx_boing_small");
        room.couchAttachPoint = AddSeat<AttachPoint>("Couch", couchPosition + new Vector3(.4f, 1.42f, -.5f));
        room.inFrontOfCouch = AddMarker("Before the couch", couchPosition.Add(x: .4f, z: -1.8f));
        room.awayFromPatientPointLeft = AddMarker("Left of the patient", couchPosition.Add(x: -1.6f, z: -1.6f));
        room.awayFromPatientPointRight = AddMarker("Right of the patient", couchPosition.Add(x: 2.4f, z: -1.6f));
        room.centerStage = AddMarker("Middle of the room", new(1.4f, 0, -1.2f));
    }

    void AddOrnaments()
    {
        AddOrnament(Toy.FloorLamp(Palette.Sky), new(-8.6f, 0, 2.4f), sound: "light_switch_on", scale: 1.3f);
        AddOrnament(Toy.XRay(), new(8.8f, 0, 2.6f), sound: "heartbeat_xray_lights", scale: 1.1f);
        AddOrnament(Toy.Picture(motif: 1), new(-5.2f, 5, BackWallZ - .1f), sound: "sfx_wood_knock", scale: 1.1f);
    }

    void AddHeartBrick()
    {
        var model = AddModel("Heart brick", HeartbeatArt.DrawHeartBrick, new(-1.9f, 5.5f, BackWallZ - .5f))
            .WithBoxCollider(new(3, 2.4f, 1.2f));
        var brick = model.Add<HeartbeatBrick>();
        room.heartbeatBrick = brick;
        brick.heartContainer = model.AddChild("Heart", new(0, 0, -.7f)).Add<SpriteRenderer>();
        brick.inactiveHeart = InactiveHeart;
        brick.heartContainer.Texture = InactiveHeart;
        brick.heartContainer.Size = new(1.7f);
        brick.badHeart = BadHeart;
        brick.goodHeart = GoodHeart;
    }

    void AddXRayBox()
    {
        var root = Add("X-ray box", boxPosition);
        var box = root.Add<HeartbeatXRayBox>();
        room.xRayBox = box;
        var cabinet = AddModel("Cabinet", DrawCabinet, parent: root.Transform);
        box.anim = cabinet.AddCanvasAnimator(boxController);
        // Only the back and the top have colliders, so that the player can drag a patient out through the open door.
        root.WithBoxCollider(new(BoxWidth + .4f, BoxHeight, .2f), new(0, BoxHeight / 2, 1));
        root.WithBoxCollider(new(BoxWidth + .6f, 1.2f, 2.2f), new(0, BoxHeight + .4f, 0));
        box.touchInput = box.AddTapInput();
        box.Point = AddSeat<AttachPoint>(HeartbeatXRayBox.AttachPointName, boxPosition.Add(z: .05f), triggersSit: false);
        room.inFrontOfBox = AddMarker("Before the box", boxPosition.Add(x: -.3f, z: -2));
        AddBoxDoor(box, cabinet.Transform);
        AddBoxLight(root);
        box.sirenLight = AddSiren(root);
    }

    void AddBoxDoor(HeartbeatXRayBox box, Transform cabinet)
    {
        box.door = AddModel("Door", DrawDoor, new(BoxWidth / 2, 0, BoxFrontZ - .1f), cabinet).Transform;
        box.doorOpenRotation = new(0, -115, 0);
        box.doorRenderer = box.door.Object.AddChild("Bones", new(-BoxWidth / 2, 2.23f, 0)).Add<SpriteRenderer>();
        box.doorRenderer.Size = new(2.5f, 3.8f);
        box.childSkeleton = ChildOnDoor;
        box.adultSkeleton = AdultOnDoor;
    }

    // The light is behind the patient. From the front, it would make the patient's face look grey.
    static void AddBoxLight(SceneObject box) => box.AddChild("Glow", new(0, 2.6f, .8f)).Add<Glow>(static glow =>
    {
        glow.Colour = new(0x50E0FF);
        glow.Intensity = .7f;
        glow.Radius = 3.4f;
        glow.Range = 7;
    });

    HeartbeatXRaySiren AddSiren(SceneObject box)
    {
        Colour colour = new(0xFF7A50);
        var siren = box.AddChild("Siren", new(0, BoxHeight + .5f, 0)).Add<HeartbeatXRaySiren>();
        var dome = AddModel("Lit dome", mesh => mesh.SetPaint(colour.Unlit()).AddSphere(default, radius: .54f), parent: siren.Transform);
        siren.lightRenderer = dome.Transform;
        dome.Add<Glow>().Colour = colour;
        siren.flashParticles = Add(ParticleEffect.Stars, new(0, .4f, -.5f), parent: siren.Transform).Require<ParticleSystem>();
        return siren;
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
            figure.OriginalPosition = AddMarker($"{id}'s place", position);
            figure.collisionHandler = figure.Object.AddCollisionAvoidance<HeartbeatFigCollisionHandler>(floor);
            figure.AddAttachPoints([room.couchAttachPoint, room.stoolAttachPoint, room.xRayBox.Point]);
            return figure;
        }
    }

    void AddXRayView()
    {
        var sheet = AddFlatCanvas(distance: 11);
        var view = sheet.AddChild("X-ray").Add<HeartbeatXRayUI>();
        room.xrayUI = view;
        SetSprites(view);
        var panel = sheet.AddChild("View", new(960, 1380), new(-80, 0));
        view.viewTransform = panel;
        panel.AddPanel("Frame", Palette.Milk, panel.Size + new Vector2(50));
        view.xRayImage = panel.AddPanel("Picture of the patient", new(0x7FD6EC), panel.Size).AddTapInput();
        view.humanImage = panel.AddPicture("Patient", texture: null, new(PortraitSize));
        AddLens(view, panel);
        view.poofParticles = panel.AddParticleEffect(ParticleEffect.Stars, scale: 1.4f);
        panel.SetShown(false);
    }

    static void SetSprites(HeartbeatXRayUI view)
    {
        var childSprites = DDPatientSelector.Children
            .Select(static id => CreateXRaySprites(id, centreY: 1.36f, height: 3.05f, ChildSkeleton));
        var adultSprites = DDPatientSelector.Parents.Append(CharacterId.Wennet)
            .Select(static id => CreateXRaySprites(id, centreY: 1.56f, height: 3.5f, AdultSkeleton));
        view.xRaySprites = [.. childSprites, .. adultSprites];
        var ailments = Enum.GetValues<HeartbeatSceneController.Ailment>()
            .Where(static ailment => ailment != HeartbeatSceneController.Ailment.None);
        view.propSprites =
            [.. ailments.Select(static ailment => new HeartbeatXRayUI.PropSprite(ailment, SvgPictures.Render(GetToy(ailment))))];
    }

    static void AddLens(HeartbeatXRayUI view, UiRect panel)
    {
        const float GlassSize = 400;
        var lens = panel.AddChild("Lens", new(440));
        var viewer = lens.Add<HeartbeatXRayViewer>();
        view.handHeldViewer = viewer;
        viewer.container = panel;
        var glass = lens.AddChild("Glass", new(GlassSize));
        glass.Add<UiMask>().Radius = GlassSize / 2;
        glass.AddPicture("Screen", texture: null, new(GlassSize)).Colour = new Colour(0x0C3560);
        viewer.xrayPicture = glass.AddChild("Inside");
        view.skeletonImage = viewer.xrayPicture.AddPicture("Skeleton", texture: null, new(PortraitSize));
        view.propImage = viewer.xrayPicture.AddPicture("Swallowed toy", texture: null, new(210));
        lens.AddPicture("Rim", Lens, new(620));
        lens.AddChild("Reach", new(480)).Add<UiImage>(static touchArea =>
        {
            touchArea.Colour = RgbaColour.Clear;
            touchArea.IsLoosePiece = true;
        });
    }

    static HeartbeatXRayUI.XRaySprites CreateXRaySprites(CharacterId id, float centreY, float height, Texture skeleton) =>
        new(id, PracticeCharacters.CreatePortrait(id, Face.Smiling, centreY, height, 640), skeleton);
}
