using static Mobbi.DoctorDoctor.HeartbeatArt;
using static Toybox.AnimatorState;

namespace Mobbi.DoctorDoctor;

/// <summary>A dim navy room: the couch under the heart brick, and at the right the glowing X-ray box.</summary>
sealed class HeartbeatScene : PracticeRoom
{
    const float Wall = 3.4f;
    const float PictureSize = 1213;

    static readonly Vector3 couch = new(-1.9f, 0, 1.3f);
    static readonly Vector3 box = new(4.3f, 0, 1.4f);

    static readonly AnimatorController boxMoves = FlatMoves.Table("X-ray box",
        While("IsShowingXray", Clip.Loop("Humming", 1, static (pose, t) => pose.Squash(Joint.Root, .012f * Curves.Swing(t, 4)))),
        Else(ThingClips.Resting));

    HeartbeatSceneController room = null!;

    protected override void Build()
    {
        SetUpView(new(0, 4.9f, -14), new(0, 3.2f, 0), "monitor", "mus_doctor_loop");
        LightingZone.Lighting = LightingPresets.RoomByDay.Mix(LightingPresets.RoomByNight, .3f).WithSky(LightingPresets.BlueHour);
        room = AddController<HeartbeatSceneController>();
        room.confetti = AddConfetti(room);
        AddFurniture();
        AddXRayBox();
        AddFigures();
        AddXRayView();
    }

    void AddFurniture()
    {
        WallWindow window = new(1.3f, Width: 2.6f, Height: 2.3f, SillHeight: 4.5f) { Panes = (1, 1) };
        Add(new RoomBackdrop(Pattern.Tiles(new(0x5674B8)), Pattern.Stars(new(0x26346E), new(0x3A4C94)))
        {
            Back = Wall,
            LowerPattern = Pattern.Plain(new(0x33488F)),
            LowerHeight = 2.6f,
            Trim = new(0x8FB4E8),
            Windows = [window],
        });
        room.windows.AddRange(this.Casements(window, Wall, Palette.Sky));
        room.stoolAttachPoint = Stool<AttachPoint>(new(-5, 0, 1.2f), Palette.Honey, yaw: 160);
        AddOrnament(Toy.ExaminationCouch(), couch, "sfx_boing_small");
        room.couchAttachPoint = Seat<AttachPoint>("Couch", couch + new Vector3(.4f, 1.42f, -.5f));
        room.inFrontOfCouch = Mark("Before the couch", couch.Add(x: .4f, z: -1.8f));
        room.awayFromPatientPointLeft = Mark("Left of the patient", couch.Add(x: -1.6f, z: -1.6f));
        room.awayFromPatientPointRight = Mark("Right of the patient", couch.Add(x: 2.4f, z: -1.6f));
        room.centerStage = Mark("Middle of the room", new(1.4f, 0, -1.2f));
        AddOrnament(Toy.FloorLamp(Palette.Sky), new(-8.6f, 0, 2.4f), "light_switch_on", 1.3f);
        AddOrnament(Toy.XRay(), new(8.8f, 0, 2.6f), "heartbeat_xray_lights", 1.1f);
        AddOrnament(Toy.Picture(1), new(-5.2f, 5,  Wall - .1f), "sfx_wood_knock", 1.1f);

        var brick = AddFitting("Heart brick", AddHeartBrick, new(-1.9f, 5.5f, Wall - .5f)).WithBox(new(3, 2.4f, 1.2f));
        var heart = room.heartbeatBrick = brick.Add<HeartbeatBrick>();
        heart.heartContainer = brick.AddChild("Heart", new(0, 0, -.7f)).Add<SpriteRenderer>();
        heart.inactiveHeart = InactiveHeart;
        heart.heartContainer.Texture = InactiveHeart;
        heart.heartContainer.Size = new(1.7f);
        heart.badHeart = BadHeart;
        heart.goodHeart = GoodHeart;
    }

    void AddXRayBox()
    {
        var sceneObject = Add("X-ray box", box);
        var cabinet = room.xRayBox = sceneObject.Add<HeartbeatXRayBox>();
        var visual = AddFitting("Cabinet", AddCabinet, parent: sceneObject.Transform);
        cabinet.anim = visual.WithAnimator(boxMoves);
        // Only its back and its roof take fingers, so that a patient can be pulled out through the door.
        sceneObject.WithBox(new(BoxWidth + .4f, BoxHeight, .2f), new(0, BoxHeight / 2, 1));
        sceneObject.WithBox(new(BoxWidth + .6f, 1.2f, 2.2f), new(0, BoxHeight + .4f, 0));
        cabinet.touchInput = cabinet.ForTaps();
        cabinet.Point = Seat<AttachPoint>(HeartbeatXRayBox.PointName, box.Add(z: .05f), isSeat: false);
        room.inFrontOfBox = Mark("Before the box", box.Add(x: -.3f, z: -2));
        cabinet.door = AddFitting("Door", AddDoor, new(BoxWidth / 2, 0, BoxFrontZ - .1f), visual.Transform).Transform;
        cabinet.doorOpenRotation = new(0, -115, 0);
        cabinet.doorRenderer = cabinet.door.Object.AddChild("Bones", new(-BoxWidth / 2, 2.23f, 0)).Add<SpriteRenderer>();
        cabinet.doorRenderer.Size = new(2.5f, 3.8f);
        cabinet.childSkeleton = ChildOnDoor;
        cabinet.adultSkeleton = AdultOnDoor;
        // Behind the patient: before him, it would turn his face grey.
        sceneObject.AddChild("Glow", new(0, 2.6f, .8f)).Add<Glow>(static glow =>
        {
            glow.Colour = new(0x50E0FF);
            glow.Intensity = .7f;
            glow.Radius = 3.4f;
            glow.Range = 7;
        });

        var siren = cabinet.sirenLight = sceneObject.AddChild("Siren", new(0, BoxHeight + .5f, 0)).Add<HeartbeatXRaySiren>();
        siren.lightRenderer =
            AddFitting("Lit dome", static mesh => mesh.In(new Colour(0xFF7A50).Unlit()).AddSphere(default, .54f),
            parent: siren.Transform).Transform;
        siren.lightRenderer.Add<Glow>().Colour = new(0xFF7A50);
        siren.flashParticles = Add(ParticleEffect.Stars, new(0, .4f, -.5f), parent: siren.Transform).Require<ParticleSystem>();
    }

    void AddFigures()
    {
        var floor = AddFloorBounds(new(0, 0, -1.3f), 17, 2.6f);
        room.parents = [.. DDPatientSelector.Parents.Select(id => Make<HeartbeatFig>(id, new(-30, 0, -1)))];
        room.children = [.. DDPatientSelector.Children.Select(id => Make<HeartbeatFig>(id, new(-34, 0, -1.7f)))];
        var doctor = room.doctorWennet = Make<HeartbeatDoctor>(CharacterId.Wennet, new(1.5f, 0, -.4f));
        doctor.Require<TottleHead>().Remove();
        doctor.head = doctor.Object.WithHead<HeartbeatDoctorHead>();
        Add(Toy.Stethoscope(), new(0, -.9f, 0), scale: .6f, parent: doctor.Object.Require(Hold.RightHand).Transform);

        T Make<T>(CharacterId id, Vector3 position) where T : HeartbeatFig, new()
        {
            var fig = AddFigure<T>(id, position);
            fig.OriginalPosition = Mark($"{id}'s place", position);
            fig.collisionHandler = fig.Object.WithAvoidance<HeartbeatFigCollisionHandler>(floor);
            fig.AddAttachPoints([room.couchAttachPoint, room.stoolAttachPoint, room.xRayBox.Point]);
            return fig;
        }
    }

    void AddXRayView()
    {
        var sheet = AddSheet(distance: 11);
        var view = room.xrayUI = sheet.Add("X-ray").Add<HeartbeatXRayUI>();
        view.xRaySprites =
        [
            .. DDPatientSelector.Children
                .Select(static id =>
                    new HeartbeatXRayUI.XRaySprites(id, PracticeCharacters.CreatePortrait(id, Face.Smiling, 1.36f, 3.05f, 640),
                    ChildSkeleton)),
            .. DDPatientSelector.Parents.Append(CharacterId.Wennet)
                .Select(static id =>
                    new HeartbeatXRayUI.XRaySprites(id, PracticeCharacters.CreatePortrait(id, Face.Smiling, 1.56f, 3.5f, 640),
                    AdultSkeleton)),
        ];
        view.propSprites = [.. Enum.GetValues<HeartbeatSceneController.Ailment>()[1..]
            .Select(static toy => new HeartbeatXRayUI.PropSprite(toy, SvgPictures.RenderToy(ToyOf(toy))))];

        var panel = view.viewTransform = sheet.Add("View", new(960, 1380), new(-80, 0));
        panel.AddPanel("Frame", Palette.Milk, panel.Size + new Vector2(50));
        view.xRayImage = panel.AddPanel("Picture of the patient", new(0x7FD6EC), panel.Size).ForTaps();
        view.humanImage = panel.Show("Patient", null, new(PictureSize));
        var lens = panel.Add("Lens", new(440));
        var viewer = view.handHeldViewer = lens.Add<HeartbeatXRayViewer>();
        viewer.container = panel;
        var glass = lens.Add("Glass", new(400));
        glass.Add<UiMask>().Radius = 200;
        glass.Show("Screen", null, new(400)).Colour = new Colour(0x0C3560);
        viewer.inside = glass.Add("Inside");
        view.skeletonImage = viewer.inside.Show("Skeleton", null, new(PictureSize));
        view.propImage = viewer.inside.Show("Swallowed toy", null, new(210));
        lens.Show("Rim", Lens, new(620));
        lens.Add("Reach", new(480)).Add<UiImage>(static reach => (reach.Colour, reach.IsLoosePiece) = (Tint.Clear, true));
        view.poofParticles = panel.AddParticleEffect(ParticleEffect.Stars, scale: 1.4f);
        panel.SetShown(false);
    }
}
