using Quillmark.VideoPlayer;

namespace Toybox.Toys.Films;

using static Toybox.Curves;

/// <summary>Tutorial video without words that shows what the player can do: build, tap characters, and swipe to the next scene.</summary>
/// <param name="saysNumbers">Whether a voice counts the storeys of the tower in English.</param>
public sealed class Welcome(bool saysNumbers = false) : Film
{
    const float TowerX = -3.4f;
    const float NextPlaceX = 17;

    /// <summary>
    /// Fraction of the distance to the camera by which the pointing hand is moved forward, so that it stays in front of the scene.
    /// </summary>
    const float HandNearness = .35f;

    // Start times of the pointing hand's actions, in seconds.
    const float FirstBrickTime = .6f;
    const float RoofTime = 3.4f;
    const float TapTime = 7;
    const float SwipeTime = 9.8f;
    const float EndTime = 17;

    // Start times of the hand's movements to the dog and to the start of the swipe, in seconds.
    const float TapApproachTime = TapTime - 1;
    const float SwipeApproachTime = SwipeTime - .8f;

    // Delays after the pointing hand appears with a brick, in seconds.
    const float ArrivalDelay = 1.3f;
    const float ReleaseDelay = 1.4f;
    const float LandingDelay = 1.6f;
    const float FallSeconds = .2f;

    // Animation of the farmer, who turns to the camera and waves from the seat.
    static readonly Clip greeting = Clip.Loop("Greeting", seconds: 4, static (pose, t) =>
    {
        SeatedClips.Sitting.Evaluate(pose, t);
        pose.Rotate(Joint.Body, y: -30);
        pose.Rotate(Joint.Head, x: -8, y: -30, z: 5 * SineWave(t, 1.25f));
        pose.Rotate(Joint.ArmLeft, z: -104 - 12 * SineWave(t, 2.5f));
        pose.Face = Face.Excited;
    });

    static readonly Colour stone = Palette.Milk.Mix(Palette.Plum, .36f);

    static readonly Vector3 handOffScreen = new(6, -3, -9);

    SceneObject camera = null!;
    SceneObject hand = null!;
    SceneObject ring = null!;
    SceneObject tower = null!;
    SceneObject brick = null!;
    SceneObject roof = null!;
    TimelineActor child = null!;
    TimelineActor dog = null!;
    TimelineActor tractor = null!;
    TimelineActor farmer = null!;
    TimelineActor[] ducks = [];

    public override float Length => EndTime;

    public override string Music => "mus_building_loop";

    public override IReadOnlyList<(float, SoundClip)> Sounds
    {
        get
        {
            List<(float, SoundClip)> sounds =
            [
                (FirstBrickTime + LandingDelay, Sound.GetClip("brick_click")),
                (RoofTime + LandingDelay, Sound.GetClip("brick_click")),
                (RoofTime + 2, Sound.GetClip("vo_character_laugh")),
                (TapTime + .5f, Sound.GetClip("dog_bark")),
                (SwipeTime + .5f, Sound.GetClip("whoosh")),
                (SwipeTime + 2, Sound.GetClip("tractor_horn")),
                (SwipeTime + 3.4f, Sound.GetClip("duck_quack")),
            ];
            // Start counting at two, since the tower already has one storey.
            if (saysNumbers && Sound.GetClipsInFolder("VO/English") is [_, var two, var three, ..])
                sounds.AddRange([(FirstBrickTime + 1.7f, two), (RoofTime + 1.7f, three)]);
            return sounds;
        }
    }

    protected override void Build()
    {
        camera = Add("Camera", angles: new(9, 0, 0));
        camera.Add<Camera>();
        Add<LightingZone>();
        AddLandscape();
        AddPlants();
        AddTower();
        AddChild();
        AddDog();
        AddPond();
        AddTractor();
        hand = Add(new PointingHand());
        ring = Add("Ring");
        ring.Add<SpriteRenderer>(static sprite =>
        {
            sprite.Texture = UiTextures.Disc;
            sprite.Size = new(2);
            sprite.FacesCamera = true;
        });
    }

    protected override void Show(float time)
    {
        float cameraX = InterpolateKeys(time, (SwipeTime + .3f, 0), (SwipeTime + 1.7f, NextPlaceX));
        float cameraZ = InterpolateKeys(time, (0, -17.5f), (3, -15));
        camera.Transform.LocalPosition = new(cameraX, 5.4f, cameraZ);
        ShowTower(time);
        MoveToNextPlace(child, time, from: new(1.6f, 0, .6f), to: new(NextPlaceX - 4.8f, 0, -1),
            startTime: SwipeTime + 1, endTime: SwipeTime + 3.7f);
        MoveToNextPlace(dog, time, from: new(5, 0, -.6f), to: new(NextPlaceX - 2.6f, 0, -2.4f),
            startTime: SwipeTime + .9f, endTime: SwipeTime + 3.9f);
        ShowTractor(time);
        ShowDucks(time);
        ShowHand(time);
        ShowRing(time);
    }

    void AddLandscape()
    {
        this.AddGroundTiles(halfWidth: 14, firstRow: -2, lastRow: 3, (x, z, progress) =>
        {
            bool isRoad = x >= 2 && z == 0;
            return isRoad ? Palette.Straw.Mix(Palette.Honey, progress * .12f) : Backdrops.Grass(progress);
        });
        this.AddHills();
        this.AddSunAndClouds(new(-8, 11, 44), isNight: false, new(7, 9.6f, 40), new(21, 11, 42), new(33, 9.4f, 40));
    }

    void AddPlants()
    {
        Toy fir = Toy.Fir();
        Toy apple = Toy.AppleTree();
        Toy bush = Toy.Bush();
        Toy flower = Toy.Flower();
        Toy grass = Toy.Grass();

        AddPlant(fir, -10.5f, 8);
        AddPlant(fir, -8.4f, 9.6f);
        AddPlant(apple, 8.6f, 8.4f);
        AddPlant(bush, -6.2f, 7);
        AddPlant(bush, 3.4f, 8.4f);
        AddPlant(bush, 5.6f, 9.4f);

        AddPlant(fir, 26, 9);
        AddPlant(apple, 13.4f, 9.4f);
        AddPlant(bush, 16.4f, 9);
        AddPlant(bush, 23.6f, 8.4f);

        AddPlant(flower, -8, 1.6f);
        AddPlant(flower, 7.6f, 3.4f);
        AddPlant(flower, -6.8f, -2);
        AddPlant(grass, 3.2f, -2.6f);
        AddPlant(grass, 8.4f, .4f);
        AddPlant(flower, 11, 5);
        AddPlant(grass, 24.5f, 4.6f);
        AddPlant(flower, 22.8f, 5.4f);

        void AddPlant(Toy plant, float x, float z) => Add(plant, new(x, 0, z));
    }

    /// <summary>Adds a tower with one storey, and the brick and the roof that the pointing hand puts on top.</summary>
    void AddTower()
    {
        tower = AddShape("Tower", Model.Create(mesh => mesh.AddBrick(width: 4, depth: 4)), stone, new(TowerX, 0, 1));
        AddShape("Storey", Model.Create(mesh => mesh.AddRoundBrick(width: 2)), Palette.Poppy, new(0, Grid.BrickHeight, 0), tower.Transform);
        brick = AddShape("Brick", Model.Create(mesh => mesh.AddRoundBrick(width: 2)), Palette.Honey, default);
        roof = AddShape("Roof", Model.Create(mesh => mesh.AddCone()), Palette.Ocean, default);
    }

    void AddChild() => child = new(Add(Toy.Person(Characters.Leo)),
        (0, FigureClips.Idling),
        (FirstBrickTime + 1.7f, JumpingClips.Hopping),
        (FirstBrickTime + 2.5f, FigureClips.Idling),
        (RoofTime + 1.7f, ReactionClips.Celebrating),
        (RoofTime + 3.5f, FigureClips.Idling),
        (TapTime + .8f, ReactionClips.Laughing),
        (SwipeTime + 1, WalkingClips.Running),
        (SwipeTime + 3.6f, WavingClips.Waving.RepeatEvery(1.9f, FigureClips.Idling)));

    void AddDog() => dog = new(Add(Toy.Animal("dog")),
        (0, AnimalClips.Idle),
        (RoofTime + 1.8f, AnimalGaits.Hop),
        (RoofTime + 2.4f, AnimalClips.Idle),
        (TapTime + .4f, AnimalGaits.Hop),
        (TapTime + 1, AnimalClips.Dancing),
        (TapTime + 2.6f, AnimalClips.Idle),
        (SwipeTime + .9f, AnimalGaits.Gallop),
        (SwipeTime + 3.9f, AnimalGaits.Hop),
        (SwipeTime + 4.5f, AnimalClips.Dancing),
        (SwipeTime + 6.4f, AnimalClips.Idle));

    void AddPond()
    {
        Add(Toy.Pond(), new(NextPlaceX + 3.4f, 0, -2.6f));
        ducks = [AddDuck(0, scale: 1), AddDuck(1, scale: .65f), AddDuck(2, scale: .65f)];

        TimelineActor AddDuck(int index, float scale) => new(Add(Toy.Animal("duck"), scale: scale),
            (0, AnimalClips.Idle),
            (SwipeTime + 3.4f + index * .2f, AnimalClips.Dancing));
    }

    void AddTractor()
    {
        var vehicle = Add(Toy.Tractor(), yaw: -90);
        tractor = new(vehicle, (0, RideClips.Chugging));
        var driver = Add(Toy.Person(Characters.Farmer), yaw: -20, parent: vehicle.Require("Seat").Transform);
        farmer = new(driver, (0, SeatedClips.Steering), (SwipeTime + 4, greeting));
    }

    void ShowTower(float time)
    {
        var top = tower.Transform.LocalPosition + new Vector3(0, 2 * Grid.BrickHeight, 0);
        ShowCarried(brick, time - FirstBrickTime, top);
        ShowCarried(roof, time - RoofTime, top + new Vector3(0, Grid.BrickHeight, 0));
        float brickImpact = DampedOscillation(time - FirstBrickTime - LandingDelay);
        float roofImpact = DampedOscillation(time - RoofTime - LandingDelay);
        Squash(tower, MathF.Max(brickImpact, roofImpact) * .5f);
    }

    /// <summary>Shows an object that the pointing hand brings and drops. The object lands with a small bounce.</summary>
    /// <param name="time">Time since the hand has appeared with the object, in seconds.</param>
    static void ShowCarried(SceneObject sceneObject, float time, Vector3 target)
    {
        sceneObject.IsActive = time > 0;
        sceneObject.Transform.LocalPosition = GetCarriedPosition(time, target);
        sceneObject.Transform.LocalEulerAngles = new(0, 0, 14 * Arc(time, 0, ArrivalDelay));
        Squash(sceneObject, DampedOscillation(time - LandingDelay));
    }

    static Vector3 GetCarriedPosition(float time, Vector3 target)
    {
        Vector3 start = new(5, 1, -8);
        Vector3 releasePosition = target + new Vector3(0, .9f, 0);
        if (time > LandingDelay) return target;
        if (time > ReleaseDelay) return Vector3.Lerp(releasePosition, target, (time - ReleaseDelay) / FallSeconds);
        float arcHeight = 1.6f * Arc(time, 0, ArrivalDelay);
        return Vector3.Lerp(start, releasePosition, InterpolateKeys(time, (0, 0), (ArrivalDelay, 1))) + new Vector3(0, arcHeight, 0);
    }

    static void Squash(SceneObject sceneObject, float amount) =>
        sceneObject.Transform.LocalScale = new(1 + .07f * amount, 1 - .14f * amount, 1 + .07f * amount);

    /// <summary>Animates a character that runs to the next scene of the video and then turns to the camera.</summary>
    /// <param name="time">Current time in the video, in seconds.</param>
    static void MoveToNextPlace(TimelineActor actor, float time, Vector3 from, Vector3 to, float startTime, float endTime)
    {
        float progress = Math.Clamp((time - startTime) / (endTime - startTime), 0, 1);
        float yaw = InterpolateKeys(time, (startTime - .2f, 195), (startTime, 100), (endTime - .1f, 100), (endTime + .2f, 170));
        actor.Transform.LocalPosition = Vector3.Lerp(from, to, progress);
        actor.Transform.LocalEulerAngles = new(0, yaw, 0);
        actor.ShowAt(time);
    }

    void ShowTractor(float time)
    {
        float x = InterpolateKeys(time, (SwipeTime, NextPlaceX + 15), (SwipeTime + 4.2f, NextPlaceX + 1.4f));
        tractor.Transform.LocalPosition = new(x, 0, 1.2f);
        tractor.ShowAt(time, rolledDistance: -x);
        farmer.ShowAt(time);
    }

    /// <summary>Shows the mother duck of the video, which swims in gentle curves, and the two ducklings behind her.</summary>
    void ShowDucks(float time)
    {
        float swumDistance = time * .12f;
        ShowDuck(ducks[0], swumDistance, height: -.22f);
        ShowDuck(ducks[1], swumDistance - 1.5f, height: -.14f);
        ShowDuck(ducks[2], swumDistance - 2.5f, height: -.14f);

        void ShowDuck(TimelineActor duck, float distance, float height)
        {
            duck.Transform.LocalPosition = new(NextPlaceX + 3.4f + distance, height, -2.6f + .2f * MathF.Sin(distance * 2));
            duck.Transform.LocalEulerAngles = new(0, 110, 0);
            duck.ShowAt(time);
        }
    }

    /// <summary>Shows the pointing hand, which is slightly smaller while it holds or taps something.</summary>
    void ShowHand(float time)
    {
        float tap = Arc(time, TapTime + .05f, TapTime + .45f);
        bool isHolding = IsHoldingSince(FirstBrickTime) || IsHoldingSince(RoofTime);
        float pressure = isHolding ? 1 : tap;
        hand.Transform.LocalPosition = MoveToFront(GetHandPosition(time));
        hand.Transform.LocalScale = new((1 - .14f * pressure) * (1 - HandNearness));

        bool IsHoldingSince(float startTime) => time > startTime && time < startTime + ReleaseDelay;
    }

    Vector3 GetHandPosition(float time)
    {
        if (time < RoofTime) return GetCarryingHandPosition(time - FirstBrickTime, storey: 2);
        if (time < TapApproachTime) return GetCarryingHandPosition(time - RoofTime, storey: 3);
        if (time < SwipeApproachTime)
        {
            var approach = Vector3.Lerp(handOffScreen, TapPosition, InterpolateKeys(time, (TapApproachTime, 0), (TapTime, 1)));
            return Vector3.Lerp(approach, handOffScreen, InterpolateKeys(time, (TapTime + .9f, 0), (TapTime + 1.7f, 1)));
        }
        float swipeX = InterpolateKeys(time, (SwipeTime - .6f, 9), (SwipeTime, 5), (SwipeTime + .7f, -5), (SwipeTime + 1.2f, -14));
        return new(camera.Transform.LocalPosition.X + swipeX, 3.4f, -6);
    }

    /// <summary>Returns the position of the pointing hand while it puts an object on the tower, and afterwards leaves the screen.</summary>
    /// <param name="time">Time since the hand has appeared with the object, in seconds.</param>
    Vector3 GetCarryingHandPosition(float time, int storey)
    {
        var target = tower.Transform.LocalPosition + new Vector3(0, storey * Grid.BrickHeight, 0);
        var holdingPosition = GetCarriedPosition(MathF.Min(time, ReleaseDelay), target) + new Vector3(.2f, .9f, -1.2f);
        return Vector3.Lerp(holdingPosition, handOffScreen, InterpolateKeys(time, (1.6f, 0), (2.3f, 1)));
    }

    /// <summary>Shows a ring that grows and fades at the place that the pointing hand taps.</summary>
    void ShowRing(float time)
    {
        float progress = Math.Clamp((time - TapTime - .2f) / .5f, 0, 1);
        ring.IsActive = progress is > 0 and < 1;
        ring.Transform.LocalPosition = MoveToFront(TapPosition);
        ring.Transform.LocalScale = new((.3f + progress) * (1 - HandNearness));
        ring.Require<SpriteRenderer>().Colour = ((RgbaColour)Palette.Honey).WithAlpha(.8f * (1 - progress));
    }

    /// <summary>Position at which the pointing hand taps the dog.</summary>
    Vector3 TapPosition => dog.Transform.LocalPosition + new Vector3(0, 1.3f, -.6f);

    /// <summary>
    /// Moves a point towards the camera without changing its place on the screen, so that nothing covers the pointing hand.
    /// </summary>
    Vector3 MoveToFront(Vector3 point) => Vector3.Lerp(point, camera.Transform.LocalPosition, HandNearness);

    SceneObject AddShape(string name, Model model, Colour colour, Vector3 position, Transform? parent = null) =>
        Add(new Toy { Name = name, Model = model, Colour = colour, CollisionShapes = [] }, position, parent: parent);
}
