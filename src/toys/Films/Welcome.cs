using Quillmark.VideoPlayer;

namespace Toybox.Toys.Films;

using static Toybox.Curves;

/// <summary>Film without words that shows what the player can do: build, tap characters, and swipe to the next scene.</summary>
/// <param name="counts">Whether a voice counts the storeys of the tower in English.</param>
public sealed class Welcome(bool counts = false) : Film
{
    const float TowerX = -3.4f;
    const float NextPlaceX = 17;

    /// <summary>Fraction of the distance to the camera by which the hand is moved toward it, to stay in front of the scene.</summary>
    const float HandNearness = .35f;

    // Start times of the hand's actions, in seconds.
    const float FirstBrickTime = .6f;
    const float RoofTime = 3.4f;
    const float TapTime = 7;
    const float SwipeTime = 9.8f;
    const float EndTime = 17;

    // Delays after the hand appears with a brick, in seconds.
    const float ReleaseDelay = 1.4f;
    const float LandingDelay = 1.6f;
    const float FallSeconds = .2f;

    // The farmer turns to the camera and waves from the seat.
    static readonly Clip greeting = Clip.Loop("Greeting", 4, static (pose, t) =>
    {
        FigureClips.Sitting.Evaluate(pose, t);
        pose.Rotate(Joint.Body, y: -30);
        pose.Rotate(Joint.Head, x: -8, y: -30, z: 5 * SineWave(t, 1.25f));
        pose.Rotate(Joint.ArmLeft, z: -104 - 12 * SineWave(t, 2.5f));
        pose.Face = Face.Excited;
    });

    static readonly Colour stone = Palette.Milk.Mix(Palette.Plum, .36f);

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
                (FirstBrickTime + LandingDelay, Sound.GetClip("brick_click")), (RoofTime + LandingDelay, Sound.GetClip("brick_click")),
                (RoofTime + 2, Sound.GetClip("vo_character_laugh")), (TapTime + .5f, Sound.GetClip("dog_bark")),
                (SwipeTime + .5f, Sound.GetClip("whoosh")), (SwipeTime + 2, Sound.GetClip("tractor_horn")),
                (SwipeTime + 3.4f, Sound.GetClip("duck_quack")),
            ];
            // Start counting at two, since the tower already has one storey.
            if (counts && Sound.GetClipsInFolder("VO/English") is [_, var two, var three, ..])
                sounds.AddRange([(FirstBrickTime + 1.7f, two), (RoofTime + 1.7f, three)]);
            return sounds;
        }
    }

    protected override void Build()
    {
        camera = Add("Camera", angles: new(9, 0, 0));
        camera.Add<Camera>();
        Add<LightingZone>();
        this.AddGroundTiles(14, -2, 3, (x, z, progress) =>
            x >= 2 && z == 0 ? Palette.Straw.Mix(Palette.Honey, progress * .12f) : Backdrops.Grass(progress));
        this.AddHills();
        this.AddSunAndClouds(new(-8, 11, 44), false, new(7, 9.6f, 40), new(21, 11, 42), new(33, 9.4f, 40));
        AddPlants();

        tower = AddShape("Tower", Model.Create(mesh => mesh.AddBrick(4, 4)), stone, new(TowerX, 0, 1));
        AddShape("Storey", Model.Create(mesh => mesh.AddRoundBrick(2)), Palette.Poppy, new(0, Grid.BrickHeight, 0), tower.Transform);
        brick = AddShape("Brick", Model.Create(mesh => mesh.AddRoundBrick(2)), Palette.Honey, default);
        roof = AddShape("Roof", Model.Create(mesh => mesh.AddCone()), Palette.Ocean, default);

        child = new(Add(Toy.Person(Characters.Leo)), (0, FigureClips.Idling), (FirstBrickTime + 1.7f, FigureClips.Hopping),
            (FirstBrickTime + 2.5f, FigureClips.Idling), (RoofTime + 1.7f, FigureClips.Celebrating), (RoofTime + 3.5f, FigureClips.Idling),
            (TapTime + .8f, FigureClips.Laughing), (SwipeTime + 1, FigureClips.Running),
            (SwipeTime + 3.6f, FigureClips.Waving.RepeatEvery(1.9f, FigureClips.Idling)));
        dog = new(Add(Toy.Animal("dog")), (0, AnimalClips.Idle), (RoofTime + 1.8f, AnimalClips.Hop), (RoofTime + 2.4f, AnimalClips.Idle),
            (TapTime + .4f, AnimalClips.Hop), (TapTime + 1, AnimalClips.Dancing), (TapTime + 2.6f, AnimalClips.Idle),
            (SwipeTime + .9f, AnimalClips.Gallop), (SwipeTime + 3.9f, AnimalClips.Hop), (SwipeTime + 4.5f, AnimalClips.Dancing),
            (SwipeTime + 6.4f, AnimalClips.Idle));
        BuildNextPlace();
        hand = Add(new PointingHand());
        ring = Add("Ring");
        ring.Add<SpriteRenderer>(sprite => (sprite.Texture, sprite.Size, sprite.FacesCamera) = (UiTextures.Disc, new(2), true));
    }

    protected override void Show(float time)
    {
        float cameraX = InterpolateKeys(time, SwipeTime + .3f, 0, SwipeTime + 1.7f, NextPlaceX);
        camera.Transform.LocalPosition = new(cameraX, 5.4f, InterpolateKeys(time, 0, -17.5f, 3, -15));
        var top = tower.Transform.LocalPosition + new Vector3(0, 2 * Grid.BrickHeight, 0);
        Carry(brick, FirstBrickTime, top, time);
        Carry(roof, RoofTime, top + new Vector3(0, Grid.BrickHeight, 0), time);
        Squash(tower,
            MathF.Max(DampedOscillation(time - FirstBrickTime - LandingDelay), DampedOscillation(time - RoofTime - LandingDelay)) * .5f);
        Follow(child, new(1.6f, 0, .6f), new(NextPlaceX - 4.8f, 0, -1), SwipeTime + 1, SwipeTime + 3.7f, time);
        Follow(dog, new(5, 0, -.6f), new(NextPlaceX - 2.6f, 0, -2.4f), SwipeTime + .9f, SwipeTime + 3.9f, time);
        Drive(time);
        Point(time);
    }

    void AddPlants()
    {
        Toy fir = Toy.Fir();
        Toy apple = Toy.AppleTree();
        Toy bush = Toy.Bush();
        Toy flower = Toy.Flower();
        Toy grass = Toy.Grass();
        foreach (var (plant, x, z) in new[]
        {
            (fir, -10.5f, 8), (fir, -8.4f, 9.6f), (apple, 8.6f, 8.4f), (bush, -6.2f, 7), (bush, 3.4f, 8.4f), (bush, 5.6f, 9.4f),
            (fir, 26, 9), (apple, 13.4f, 9.4f), (bush, 16.4f, 9), (bush, 23.6f, 8.4f), (flower, -8, 1.6f), (flower, 7.6f, 3.4f),
            (flower, -6.8f, -2), (grass, 3.2f, -2.6f), (grass, 8.4f, .4f), (flower, 11, 5), (grass, 24.5f, 4.6f), (flower, 22.8f, 5.4f),
        })
            Add(plant, new(x, 0, z));
    }

    void BuildNextPlace()
    {
        Add(Toy.Pond(), new(NextPlaceX + 3.4f, 0, -2.6f));
        ducks = [.. Enumerable.Range(0, 3).Select(i =>
            new TimelineActor(Add(Toy.Animal("duck"), scale: i == 0 ? 1 : .65f), (0, AnimalClips.Idle),
                (SwipeTime + 3.4f + i * .2f, AnimalClips.Dancing)))];
        var vehicle = Add(Toy.Tractor(), yaw: -90);
        tractor = new(vehicle, (0, RideClips.Chugging));
        var driver = Add(Toy.Person(Characters.Farmer), yaw: -20, parent: vehicle.Require("Seat").Transform);
        farmer = new(driver, (0, FigureClips.Steering), (SwipeTime + 4, greeting));
    }

    // The hand brings the object and lets go. The object falls into place with a small bounce.
    static void Carry(SceneObject sceneObject, float from, Vector3 to, float time)
    {
        float since = time - from;
        sceneObject.IsActive = since > 0;
        sceneObject.Transform.LocalPosition = CarriedPosition(since, to);
        sceneObject.Transform.LocalEulerAngles = new(0, 0, 14 * Arc(since, 0, 1.3f));
        Squash(sceneObject, DampedOscillation(since - LandingDelay));
    }

    static Vector3 CarriedPosition(float since, Vector3 to)
    {
        Vector3 above = to + new Vector3(0, .9f, 0);
        Vector3 start = new(5, 1, -8);
        if (since > LandingDelay) return to;
        if (since > ReleaseDelay) return Vector3.Lerp(above, to, (since - ReleaseDelay) / FallSeconds);
        return Vector3.Lerp(start, above, InterpolateKeys(since, 0, 0, 1.3f, 1)) + new Vector3(0, 1.6f * Arc(since, 0, 1.3f), 0);
    }

    static void Squash(SceneObject sceneObject, float amount) =>
        sceneObject.Transform.LocalScale = new(1 + .07f * amount, 1 - .14f * amount, 1 + .07f * amount);

    /// <summary>Moves an actor to the next scene, and turns it back to the camera at the end.</summary>
    static void Follow(TimelineActor actor, Vector3 from, Vector3 to, float start, float end, float time)
    {
        actor.Transform.LocalPosition = Vector3.Lerp(from, to, Math.Clamp((time - start) / (end - start), 0, 1));
        actor.Transform.LocalEulerAngles = new(0, InterpolateKeys(time, start - .2f, 195, start, 100, end - .1f, 100, end + .2f, 170), 0);
        actor.ShowAt(time);
    }

    void Drive(float time)
    {
        float x = InterpolateKeys(time, SwipeTime, NextPlaceX + 15, SwipeTime + 4.2f, NextPlaceX + 1.4f);
        tractor.Transform.LocalPosition = new(x, 0, 1.2f);
        tractor.ShowAt(time, rolled: -x);
        farmer.ShowAt(time);
        for (int i = 0; i < ducks.Length; i++)
        {
            float distance = time * .12f - i * (i == 1 ? 1.5f : 1.25f);
            ducks[i].Transform.LocalPosition =
                new(NextPlaceX + 3.4f + distance, i == 0 ? -.22f : -.14f, -2.6f + .2f * MathF.Sin(distance * 2));
            ducks[i].Transform.LocalEulerAngles = new(0, 110, 0);
            ducks[i].ShowAt(time);
        }
    }

    /// <summary>Moves the hand, and shows a ring at the place that it taps.</summary>
    void Point(float time)
    {
        Vector3 dogPosition = dog.Transform.LocalPosition + new Vector3(0, 1.3f, -.6f);
        Vector3 offScreen = new(6, -3, -9);
        hand.Transform.LocalPosition = ToFront(HandPosition());
        float press = MathF.Max(Arc(time, TapTime + .05f, TapTime + .45f), MathF.Max(Held(FirstBrickTime), Held(RoofTime)));
        hand.Transform.LocalScale = new((1 - .14f * press) * (1 - HandNearness));

        float ringProgress = Math.Clamp((time - TapTime - .2f) / .5f, 0, 1);
        ring.IsActive = ringProgress is > 0 and < 1;
        ring.Transform.LocalPosition = ToFront(dogPosition);
        ring.Transform.LocalScale = new((.3f + ringProgress) * (1 - HandNearness));
        ring.Require<SpriteRenderer>().Colour = ((RgbaColour)Palette.Honey).WithAlpha(.8f * (1 - ringProgress));

        Vector3 HandPosition()
        {
            if (time < RoofTime) return CarryingPosition(FirstBrickTime);
            if (time < TapTime - 1) return CarryingPosition(RoofTime);
            if (time < SwipeTime - .8f)
            {
                var approach = Vector3.Lerp(offScreen, dogPosition, InterpolateKeys(time, TapTime - 1, 0, TapTime, 1));
                return Vector3.Lerp(approach, offScreen, InterpolateKeys(time, TapTime + .9f, 0, TapTime + 1.7f, 1));
            }
            float swipe = InterpolateKeys(time, SwipeTime - .6f, 9, SwipeTime, 5, SwipeTime + .7f, -5, SwipeTime + 1.2f, -14);
            return new(camera.Transform.LocalPosition.X + swipe, 3.4f, -6);
        }

        float Held(float from) => time > from && time < from + ReleaseDelay ? 1 : 0;

        // Moves a point toward the camera without changing its place on the screen, so that nothing covers the hand.
        Vector3 ToFront(Vector3 point) => Vector3.Lerp(point, camera.Transform.LocalPosition, HandNearness);

        Vector3 CarryingPosition(float from)
        {
            float since = time - from;
            var top = tower.Transform.LocalPosition + new Vector3(0, (from == RoofTime ? 3 : 2) * Grid.BrickHeight, 0);
            var held = CarriedPosition(MathF.Min(since, ReleaseDelay), top) + new Vector3(.2f, .9f, -1.2f);
            return Vector3.Lerp(held, offScreen, InterpolateKeys(since, 1.6f, 0, 2.3f, 1));
        }
    }

    SceneObject AddShape(string name, Model model, Colour colour, Vector3 position, Transform? parent = null) =>
        Add(new Toy { Name = name, Model = model, Colour = colour, CollisionShapes = [] }, position, parent: parent);
}
