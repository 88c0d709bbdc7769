using static Mobbi.DoctorDoctor.HeartbeatArt;
using static Toybox.AnimatorState;

namespace Mobbi.DoctorDoctor;

/// <summary>A dim navy room: the couch under the heart brick, and at the right the glowing X-ray box.</summary>
sealed class HeartbeatScene : PracticeRoom
{
    const float Wall = 3.4f, PictureSize = 1213;

    static readonly Vector3 couch = new(-1.9f, 0, 1.3f), box = new(4.3f, 0, 1.4f);

    static readonly AnimatorController boxMoves = FlatMoves.Table("X-ray box",
        While("IsShowingXray", Clip.Loop("Humming", 1, static (pose, t) => pose.Squash(Joint.Root, .012f * Curves.Swing(t, 4)))),
        Else(ThingClips.Resting));

    HeartbeatSceneController room = null!;

    protected override void Build()
    {
        Frame(new(0, 4.9f, -14), new(0, 3.2f, 0), "monitor", "mus_doctor_loop");
        Stage.Lighting = LightingPresets.RoomByDay.Mix(LightingPresets.RoomByNight, .3f).WithSky(LightingPresets.BlueHour);
        room = AddController<HeartbeatSceneController>();
        room.confetti = AddConfetti(room);
        Furnish();
        XRayBox();
        Figures();
        XRayView();
    }

    void Furnish()
    {
        WallWindow window = new(1.3f, Width: 2.6f, Height: 2.3f, Sill: 4.5f) { Panes = (1, 1) };
        Add(new RoomBackdrop(Pattern.Tiles(new(0x5674B8)), Pattern.Stars(new(0x26346E), new(0x3A4C94)))
        {
            Back = Wall,
            Lower = Pattern.Plain(new(0x33488F)),
            LowerHeight = 2.6f,
            Trim = new(0x8FB4E8),
            Windows = [window],
        });
        room.windows.AddRange(this.Casements(window, Wall, Palette.Sky));
        room.stoolAttachPoint = Stool<AttachPoint>(new(-5, 0, 1.2f), Palette.Honey, yaw: 160);
        Ornament(Toy.ExaminationCouch(), couch, "sfx_boing_small");
        room.couchAttachPoint = Seat<AttachPoint>("Couch", couch + new Vector3(.4f, 1.42f, -.5f));
        room.beforeCouch = Mark("Before the couch", couch.Add(x: .4f, z: -1.8f));
        room.awayFromPatientPointLeft = Mark("Left of the patient", couch.Add(x: -1.6f, z: -1.6f));
        room.awayFromPatientPointRight = Mark("Right of the patient", couch.Add(x: 2.4f, z: -1.6f));
        room.centerStage = Mark("Middle of the room", new(1.4f, 0, -1.2f));
        Ornament(Toy.FloorLamp(Palette.Sky), new(-8.6f, 0, 2.4f), "light_switch_on", 1.3f);
        Ornament(Toy.XRay(), new(8.8f, 0, 2.6f), "heartbeat_xray_lights", 1.1f);
        Ornament(Toy.Picture(1), new(-5.2f, 5,  Wall - .1f), "sfx_wood_knock", 1.1f);

        var brick = Fitting("Heart brick", HeartBrick, new(-1.9f, 5.5f, Wall - .5f)).WithBox(new(3, 2.4f, 1.2f));
        var heart = room.heartbeatBrick = brick.Add<HeartbeatBrick>();
        heart.heartContainer = brick.AddChild("Heart", new(0, 0, -.7f)).Add<SpriteRenderer>();
        heart.heartContainer.Texture = heart.inactiveHeart = InactiveHeart;
        heart.heartContainer.Size = new(1.7f);
        heart.badHeart = BadHeart;
        heart.goodHeart = GoodHeart;
    }

    void XRayBox()
    {
        var sceneObject = Add("X-ray box", box);
        var cabinet = room.xRayBox = sceneObject.Add<HeartbeatXRayBox>();
        var visual = Fitting("Cabinet", Cabinet, parent: sceneObject.Transform);
        cabinet.anim = visual.Moving(boxMoves);
        // Only its back and its roof take fingers, so that a patient can be pulled out through the door.
        sceneObject.WithBox(new(BoxWide + .4f, BoxHigh, .2f), new(0, BoxHigh / 2, 1));
        sceneObject.WithBox(new(BoxWide + .6f, 1.2f, 2.2f), new(0, BoxHigh + .4f, 0));
        cabinet.touchInput = cabinet.ForTaps();
        cabinet.Point = Seat<AttachPoint>(HeartbeatXRayBox.PointName, box.Add(z: .05f), isSeat: false);
        room.beforeBox = Mark("Before the box", box.Add(x: -.3f, z: -2));
        cabinet.door = Fitting("Door", Door, new(BoxWide / 2, 0, BoxFront - .1f), visual.Transform).Transform;
        cabinet.doorOpenRotation = new(0, -115, 0);
        cabinet.doorRenderer = cabinet.door.Object.AddChild("Bones", new(-BoxWide / 2, 2.23f, 0)).Add<SpriteRenderer>();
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

        var siren = cabinet.sirenLight = sceneObject.AddChild("Siren", new(0, BoxHigh + .5f, 0)).Add<HeartbeatXRaySiren>();
        siren.lightRenderer =
            Fitting("Lit dome", static mesh => mesh.In(new Colour(0xFF7A50).Unlit()).Ball(default, .54f), parent: siren.Transform).Transform;
        siren.lightRenderer.Add<Glow>().Colour = new(0xFF7A50);
        siren.flashParticles = Add(ParticleEffect.Stars, new(0, .4f, -.5f), parent: siren.Transform).Require<ParticleSystem>();
    }

    void Figures()
    {
        var floor = Floor(new(0, 0, -1.3f), 17, 2.6f);
        room.parents = [.. DDPatientSelector.Parents.Select(id => Make<HeartbeatFig>(id, new(-30, 0, -1)))];
        room.children = [.. DDPatientSelector.Children.Select(id => Make<HeartbeatFig>(id, new(-34, 0, -1.7f)))];
        var doctor = room.doctorWennet = Make<HeartbeatDoctor>(CharacterId.Wennet, new(1.5f, 0, -.4f));
        doctor.Require<TottleHead>().Remove();
        doctor.head = doctor.Object.WithHead<HeartbeatDoctorHead>();
        Add(Toy.Stethoscope(), new(0, -.9f, 0), scale: .6f, parent: doctor.Object.Require(Hold.RightHand).Transform);

        T Make<T>(CharacterId id, Vector3 position) where T : HeartbeatFig, new()
        {
            var fig = Figure<T>(id, position);
            fig.OriginalPosition = Mark($"{id}'s place", position);
            fig.collisionHandler = fig.Object.Mingle<HeartbeatFigCollisionHandler>(floor);
            fig.AddAttachPoints([room.couchAttachPoint, room.stoolAttachPoint, room.xRayBox.Point]);
            return fig;
        }
    }

    void XRayView()
    {
        var sheet = AddSheet(distance: 11);
        var view = room.xrayUI = sheet.Add("X-ray").Add<HeartbeatXRayUI>();
        view.xRaySprites =
        [
            .. DDPatientSelector.Children
                .Select(static id =>
                    new HeartbeatXRayUI.XRaySprites(id, Likeness.HeadOn(id, Face.Smiling, 1.36f, 3.05f, 640), ChildSkeleton)),
            .. DDPatientSelector.Parents.Append(CharacterId.Wennet)
                .Select(static id =>
                    new HeartbeatXRayUI.XRaySprites(id, Likeness.HeadOn(id, Face.Smiling, 1.56f, 3.5f, 640), AdultSkeleton)),
        ];
        view.propSprites = [.. Enum.GetValues<HeartbeatSceneController.Ailment>()[1..]
            .Select(static toy => new HeartbeatXRayUI.PropSprite(toy, SvgPictures.Of(ToyOf(toy))))];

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
        view.poofParticles = panel.AddSpray(ParticleEffect.Stars, scale: 1.4f);
        panel.SetShown(false);
    }
}
