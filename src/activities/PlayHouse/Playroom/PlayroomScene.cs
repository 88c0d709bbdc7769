using static Mobbi.PlayHouse.PlayroomModels;
using static Toybox.AnimatorState;

namespace Mobbi.PlayHouse;

/// <summary>Sub-scene of the playroom, with a couch on the left, a rocking horse in the middle, and a slide on the right.</summary>
sealed class PlayroomScene : HouseRoom
{
    /// <summary>Z coordinate of the playroom's back wall.</summary>
    const float BackWallZ = 1.1f;

    /// <summary>Height of the invisible ceiling that stops the balloons, in units.</summary>
    const float CeilingHeight = 4.5f;

    static readonly Clip drawerOpening = Clip.Once("Open", seconds: 1.7f, static (pose, t) =>
        pose.Move(Joint.Root, z: .65f * Curves.InterpolateKeys(t, (0, 0), (.25f, 1.1f), (.4f, 1), (1.3f, 1), (1.7f, 0))));

    static readonly Clip drawerWobbling =
        Clip.Once("Wobble", seconds: 1, static (pose, t) => pose.Move(Joint.Root, z: .25f * HouseCurves.Hops.Evaluate(t)));

    static readonly Clip balloonSwaying =
        Clip.Loop("Swaying", seconds: 4, static (pose, t) => pose.Rotate(Joint.Root, z: 5 * Curves.SineWave(t, .25f)));

    static readonly AnimatorController drawerController = new AnimatorController("Drawer", new AnimatorLayer("All")).With("Drawer",
        WhenTriggered("Open", drawerOpening),
        WhenTriggered("Wobble", drawerWobbling),
        Else(ObjectClips.Resting));

    static readonly AnimatorController balloonController = new AnimatorController("Balloon", new AnimatorLayer("All")).With("Balloon",
        WhenTriggered("Wobble", ObjectClips.Wobble) with { BlendSeconds = .05f },
        WhenTriggered("Deflate", ObjectClips.Shake.Looped()),
        Else(balloonSwaying));

    PlayroomController room = null!;

    protected override void Build()
    {
        SetUpView();
        AddWalls();

        room = AddController<PlayroomController>();
        room.aSource = AddSoundSource("Sounds");
        room.HorizontalRange = new(Left: -4.1f, Right: 3.9f);
        AddCouch();
        AddSlideAndSteps();
        AddHorse();
        AddKids();
        var chest = AddFurniture("Chest", Tallboy, new(.65f, 0, BackWallZ - .45f));
        AddBalloons(chest);
        var radio = AddRadio(chest.Transform.Position.Add(y: 1.76f));
        var guitar = AddGuitar();
        AddBackgroundMusic(radio.aSourceLoop, guitar.aSource);
        AddOrnaments();
    }

    void SetUpView()
    {
        LookFrom(new(Position: new(-.2f, 4.15f, -11.25f), Pivot: new(-.2f, 1.86f, -1.3f)));
        LightingZone.Lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Golden);
        ViewSettings.ambientLoop = HouseSounds.GetClip("ambience_house_loop");
    }

    void AddWalls() =>
        Add(new RoomBackdrop(Pattern.Boards(new(0xE8B878)), Pattern.Stripes(new(0xFAB8A0), new(0xFCE4A8)))
        {
            WallZ = BackWallZ / ToyScale,
            LowerPattern = Pattern.Plain(new(0xFFF2DA)),
            LowerHeight = 2.6f,
            Windows = [new(-7.4f, Width: 4.4f, Height: 3.6f, SillHeight: 4.4f) { Curtains = Palette.Sky }],
        });

    static SnapMarker AddSnapMarker(Transform target, BaseSnapPeg? seat) => target.Add<SnapMarker>(marker => marker.SnapPeg = seat);

    void AddCouch()
    {
        const float X = -3.75f;
        const float Z = .1f;
        const float Size = 1.1f;
        const float SeatSpacing = .86f;
        var couch = AddOrnament(Toy.Sofa(Palette.Plum, Palette.Honey, seats: 3), new(X, 0, Z), sound: "boing", scale: Size);
        couch.WithBoxes((new(6.2f, .84f, 2.1f), new(0, .42f, 0)), (new(5.9f, 2.1f, .5f), new(0, 1.05f, .95f)));
        room.bounceCheckMarkers = [AddSeat(-1), AddSeat(0), AddSeat(1)];

        SnapMarker AddSeat(int column)
        {
            Vector3 position = new(X + column * SeatSpacing * Size, .43f * Size, Z - .22f);
            var peg = AddSnapPeg<BaseSnapPeg>("Couch seat", position, 180 + column * 8);
            return AddSnapMarker(peg.Transform, peg);
        }
    }

    void AddSlideAndSteps()
    {
        const float Downhill = 240;
        AddSlide();
        foreach (var (i, step) in Steps.Index()) AddStool(Stools[i], step);
        var topPeg = AddSnapPeg<BaseSnapPeg>("Top of the slide", SlidePath[0], yaw: 225);
        room.slideStepPegs = [.. Steps.Select(step => AddSnapPeg<BaseSnapPeg>("Step", step, yaw: 215, isSeat: false)), topPeg];
        room.slidePoints = [.. SlidePath.Select(point => AddMarker("Slide point", point, Downhill))];
        room.slideCheckMarkers = [.. room.slidePoints[..^2].Select((point, i) => AddSnapMarker(point, seat: i == 0 ? topPeg : null))];
        room.slideEndSnapPeg = AddSnapPeg<BaseSnapPeg>("Foot of the slide", SlidePath[^1], yaw: 220);
        room.bottomStepsPoint = AddMarker("Before the steps", new(3.45f, 0, -2.3f));
        room.boopPoints =
        [
            AddMarker("Landing place", new(-.55f, 0, -3), yaw: 160).Add<PlayroomBoopPoint>(),
            AddMarker("Landing place", new(1.55f, 0, -2.75f), yaw: 200).Add<PlayroomBoopPoint>(),
        ];
    }

    void AddSlide()
    {
        var upper = SlidePath[1];
        var lower = SlidePath[^2];
        var slide = Add("Slide", SlidePath[2] with { Y = 0 });
        slide.AddChild("Look", -slide.Transform.Position).WithModel(Slide);
        // The collider is lower than the kids who sit on the slide, so that touches reach the kids first.
        var chute = slide.AddChild("Chute", (upper + lower) / 2 - slide.Transform.Position);
        chute.Transform.Rotation = Angle.LookRotation(lower - upper);
        chute.AddTouchArea(new(1.1f, .1f, Vector3.Distance(upper, lower)), new(0, -.12f, 0));
        slide.WithRattle("slide");
    }

    /// <summary>Adds a stool that serves as a step of the slide.</summary>
    /// <param name="top">Centre of the stool's upper side.</param>
    void AddStool(Model model, Vector3 top)
    {
        var stool = AddFurniture("Stool", model, top with { Y = 0 });
        stool.AddTouchArea(new(.95f, top.Y, .95f), new(0, top.Y / 2, 0));
        stool.WithRattle("drum");
    }

    void AddHorse()
    {
        const float PivotHeight = .35f;
        const float Heading = 108;
        const float X = -1.6f;
        const float Z = -1.85f;
        var rocker = Add("Rocking horse", new(X, PivotHeight, Z), new(PlayroomRockingHorse.RestAngle, Heading, 0));
        var visual = Add(Toy.RockingHorse(new Colour(0xC8743C), Palette.Milk, Palette.Poppy), new(X, 0, Z), Heading, scale: 1.25f);
        visual.WithBoxes(
            (new(1, .45f, 3), new(0, .25f, 0)),
            (new(1, 1.7f, 1.9f), new(0, .95f, 0)),
            (new(.8f, 1.1f, 1.1f), new(0, 2.15f, 1.1f)));
        visual.Transform.Parent = rocker.Transform;

        var horse = rocker.Add<PlayroomRockingHorse>();
        room.playroomRockingHorse = horse;
        horse.room = room;
        horse.aSource = room.aSource;
        horse.saddle = AddSnapPeg<BaseSnapPeg>("Saddle", visual.Transform.PointToWorld(new(0, 1.82f, -.12f)), Heading);
        horse.saddle.Transform.Parent = rocker.Transform;
        var creaks = HouseSounds.GetClipVariants("creak");
        horse.rockingLeftClip = creaks[0];
        horse.rockingRightClip = creaks[1];
        room.rockingHorseBackflipPoint = AddMarker("Behind the horse", new(-3.05f, 0, -2.3f), yaw: 130);
        room.runAwayPoint = AddMarker("Out of the way", new(-3.9f, 0, -2.9f), yaw: 250);
    }

    void AddKids()
    {
        var couchSeats = room.bounceCheckMarkers;
        room.KidsInScene.Add(AddKid(Family.Daughter, voice: 0, couchSeats[2].Transform.Position));
        room.KidsInScene.Add(AddKid(Family.Son, voice: 1, new(2.45f, 0, -2.56f), yaw: 160));
        room.playroomAlternateKids = [AddKid(Characters.Mei, voice: 2, default), AddKid(Characters.Ravi, voice: 2, default)];
        room.playroomAlternateKids.Hide();
        room.friendSpawnPoint = room.SlideStartSnapPeg.Transform;
        AddTeddyBear(couchSeats[0].Transform.Position);
    }

    void AddTeddyBear(Vector3 position)
    {
        var toy = Add(Toy.Animal("teddy"), position, yaw: 175, scale: .85f, name: "Teddy");
        toy.Require<Animator>().Controller = HouseAnimators.Person;
        var bear = toy.AddCharacter<PlayroomBear>();
        bear.growlClips = HouseSounds.GetClipVariants("teddy");
        SetUpKid(bear, voice: 0);
    }

    PlayroomKid AddKid(Appearance appearance, int voice, Vector3 position, float yaw = 180)
    {
        var kid = AddPerson<PlayroomKid>(appearance, position, yaw);
        kid.AddSnapPegs([.. room.slideStepPegs, room.RockingHorseSnapPeg]);
        SetUpKid(kid, voice);
        return kid;
    }

    /// <summary>Adds a kid or the teddy bear to the room.</summary>
    /// <param name="voice">Index of the kid's voice, from 0 to 2.</param>
    void SetUpKid(PlayroomKid kid, int voice)
    {
        kid.room = room;
        kid.GuitarPoint = AddGuitarHolder(kid);
        kid.voice = new(voice);
        kid.SetAudioSource(room.aSource);
        var couchPegs = room.bounceCheckMarkers.Select(static marker => marker.SnapPeg!);
        kid.AddSnapPegs([.. couchPegs, room.SlideStartSnapPeg, room.slideEndSnapPeg]);
    }

    PlayroomGuitar AddGuitar()
    {
        var sceneObject = AddGuitarProp(Palette.Poppy, new(-4.15f, .33f, -1.85f), lean: -10);
        var guitar = sceneObject.Add<PlayroomGuitar>();
        room.playroomGuitar = guitar;
        guitar.room = room;
        guitar.origin = Add("Place of the guitar", sceneObject.Transform.Position, sceneObject.Transform.EulerAngles).Transform;
        guitar.floorLevel = sceneObject.Transform.Position.Y;
        guitar.aSource = AddInstrument("Guitar tune", tune: "mus_strumming_loop");
        return guitar;
    }

    /// <summary>Adds the radio with its disco ball.</summary>
    PlayroomRadio AddRadio(Vector3 position)
    {
        var discoBall = AddDiscoBall(new(-1, 3.85f, -1));

        var radioObject = Add(Toy.Radio(), position, name: "Radio");
        var radio = radioObject.Add<PlayroomRadio>();
        room.radio = radio;
        radio.room = room;
        radio.animator = radioObject.AddAnimator(Radios.Controller);
        radio.radioSongs = [HouseSounds.GetClip("mus_boogie_loop"), HouseSounds.GetClip("mus_disco_loop")];
        radio.staticClip = HouseSounds.GetClip("static");
        radio.discoBall = discoBall;
        radio.musicalNotes = Add(Radios.Notes, position.Add(y: .7f, z: -.3f)).Require<ParticleSystem>();
        radio.aSourceLoop = AddInstrument("Songs");
        return radio;
    }

    /// <summary>Adds the disco ball with its light, and the lamp that it replaces while the radio is playing.</summary>
    DiscoBall AddDiscoBall(Vector3 position)
    {
        const float LiftHeight = 2;
        var ball = Add("Disco ball", position).AddMirrorBall<DiscoBall>();
        ball.liftHeight = LiftHeight;
        ball.lightToggle = Add("Lamp", position).AddHangingLamp<LightToggle>(Palette.Lagoon);
        ball.lightToggle.room = room;
        ball.lightToggle.liftHeight = LiftHeight;
        ball.stage = LightingZone;
        ball.defaultLighting = LightingZone.Lighting;
        ball.discoLighting = LightingZone.Lighting.Mix(LightingPresets.RoomByNight, .62f);
        var spots = Add<DiscoBallShaderEffect>(position, name: "Disco light");
        spots.brightness = 1.5f;
        spots.projector = spots.Add<Projector>(static projector => projector.FirstColour = new(0xE080FF));
        ball.discoBallShaderEffect = spots;
        ball.spotProjector = spots.projector;
        return ball;
    }

    void AddBalloons(SceneObject chest)
    {
        var drawer = chest.AddDrawer(new(0, 1.15f, -.38f), Palette.Honey).Object;
        var balloonDrawer = chest.WithBoxCollider(new(1.1f, 1.7f, .8f), new(0, .85f, 0)).Add<PlayroomBalloonDraw>();
        room.balloonDraw = balloonDrawer;
        balloonDrawer.room = room;
        balloonDrawer.drawAnimator = drawer.AddAnimator(drawerController);
        balloonDrawer.spawnPoint = chest.AddChild("Balloons come out", new(0, 1.5f, -.8f)).Transform;
        balloonDrawer.balloonColours = [Palette.Poppy, Palette.Honey, Palette.Ocean, Palette.Lime, Palette.Blossom, Palette.Plum];
        balloonDrawer.drawOpenClip = HouseSounds.GetClip("drawer");
        balloonDrawer.balloon = AddBalloonTemplate();
        AddInvisibleWalls();
    }

    /// <summary>Adds invisible walls that keep the balloons inside the view and away from the buttons.</summary>
    void AddInvisibleWalls()
    {
        Add("Ceiling").WithBoxCollider(new(20, 2, 12), new(0, CeilingHeight + 1, -2));
        foreach (float side in (float[])[-1, 1])
            Add("Side wall").WithBoxCollider(new(2, 4, 12), new(side * 5.3f - .2f, CeilingHeight - 1, -2));
    }

    Balloon AddBalloonTemplate()
    {
        var sceneObject = Add("Balloon");
        sceneObject.IsActive = false;
        sceneObject.Layer = PlayHouse.Balloon.Layer;
        sceneObject.Add<SphereCollider>(static collider =>
        {
            collider.Radius = .43f;
            collider.Bounciness = .4f;
        });
        var skin = sceneObject.AddChild("Skin").WithModel(PlayroomModels.Balloon);
        var balloon = sceneObject.Add<Balloon>();
        balloon.room = room;
        balloon.balloonMesh = skin.Require<ModelRenderer>();
        balloon.animator = skin.AddAnimator(balloonController);
        balloon.rigidbody = AddFloatingBody(sceneObject);
        balloon.deflateBubbles = ParticleEffect.Bubbles.Instantiate(sceneObject.Transform, new(0, -.6f, 0)).Require<ParticleSystem>();
        balloon.deflateBubbles.PlaysOnStart = false;
        balloon.deflateBubbles.Rate = 30;
        balloon.explosionParticles = ParticleEffect.Stars.Instantiate(sceneObject.Transform).Require<ParticleSystem>();
        balloon.aSource = sceneObject.Add<SoundSource>();
        balloon.inflateClip = HouseSounds.GetClip("inflate");
        balloon.deflateClip = HouseSounds.GetClip("deflate");
        balloon.popClip = HouseSounds.GetClip("bang");
        balloon.squeakClip = HouseSounds.GetClip("squeak");
        balloon.dragLockY = new(1, CeilingHeight - .5f);
        return balloon;
    }

    /// <summary>Adds a physics body without gravity to a balloon. The body only moves parallel to the back wall.</summary>
    static PhysicsBody AddFloatingBody(SceneObject sceneObject) => sceneObject.Add<PhysicsBody>(static body =>
    {
        body.UsesGravity = false;
        body.IsDynamic = false;
        body.Mass = 1;
        body.Drag = .6f;
        body.FrozenAxes = Axes.MoveZ | Axes.Rotate;
    });

    void AddOrnaments()
    {
        AddRug(Toy.RoundRug(Palette.Lagoon, Palette.Sky), new(-.7f, 0, -1.8f), scale: 1.55f);
        AddOrnament(Toy.Bunting(width: 9), new(3.1f, 4.35f, BackWallZ - .15f), sound: "flutter");
        AddOrnament(Toy.BeanBag(Palette.Honey), new(-4.3f, 0, -1.3f), sound: "cloth", scale: .7f);
        AddOrnament(Toy.Picture(motif: 0), new(-.9f, 2.35f, BackWallZ - .08f), sound: "knock");
        AddOrnament(Toy.StackingRings(), new(-.6f, 0, BackWallZ - .4f), sound: "rattle");
        AddOrnament(Toy.Drum(), new(5.4f, 0, .3f), sound: "drum");
        AddOrnament(Toy.FloorLamp(), new(-6.2f, 0, .5f), sound: "switch", scale: 1.2f);
    }
}
