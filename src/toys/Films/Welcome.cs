using Quillmark.VideoPlayer;

namespace Toybox.Toys.Films;

using static Toybox.Curves;

/// <summary>Shows without words what one can do here: build, tickle, and look what is next door.</summary>
/// <param name="counts">A voice counts the bricks, in English.</param>
public sealed class Welcome(bool counts = false) : Film
{
    const float TowerX = -3.4f;
    const float NextPlaceX = 17;
    const float HandNearness = .35f;

    // When the hand brings a brick, taps, and wipes on to the next place.
    const float FirstBrickTime = .6f;
    const float Roof = 3.4f;
    const float Tap = 7;
    const float Wipe = 9.8f;
    const float End = 17;

    // From a seat, to those at home.
    static readonly Clip greeting = Clip.Loop("Greeting", 4, static (pose, t) =>
    {
        FigureClips.Sitting.Evaluate(pose, t);
        pose.Turn(Joint.Body, y: -30);
        pose.Turn(Joint.Head, x: -8, y: -30, z: 5 * Swing(t, 1.25f));
        pose.Turn(Joint.ArmLeft, z: -104 - 12 * Swing(t, 2.5f));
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

    public override float Length => End;

    public override string Music => "mus_building_loop";

    public override IReadOnlyList<(float, SoundClip)> Sounds
    {
        get
        {
            List<(float, SoundClip)> sounds =
            [
                (FirstBrickTime + 1.6f, Sound.Clip("brick_click")), (Roof + 1.6f, Sound.Clip("brick_click")),
                (Roof + 2, Sound.Clip("vo_character_laugh")), (Tap + .5f, Sound.Clip("dog_bark")), (Wipe + .5f, Sound.Clip("whoosh")),
                (Wipe + 2, Sound.Clip("tractor_horn")), (Wipe + 3.4f, Sound.Clip("duck_quack")),
            ];
            // One storey stands there from the beginning.
            if (counts && Sound.ClipsInFolder("VO/English") is [_, var two, var three, ..])
                sounds.AddRange([(FirstBrickTime + 1.7f, two), (Roof + 1.7f, three)]);
            return sounds;
        }
    }

    protected override void Build()
    {
        camera = Add("Camera", angles: new(9, 0, 0));
        camera.Add<Camera>();
        Add<LightingZone>();
        this.AddGroundTiles(14, -2, 3, (x, z, progress) => x >= 2 && z == 0
            ? Palette.Straw.Mix(Palette.Honey, progress * .12f) : Backdrops.Grass(progress));
        this.AddHills();
        this.AddSunAndClouds(new(-8, 11, 44), false, new(7, 9.6f, 40), new(21, 11, 42), new(33, 9.4f, 40));
        Garden();

        tower = AddShape("Tower", Model.Create(mesh => mesh.Brick(4, 4)), stone, new(TowerX, 0, 1));
        AddShape("Storey", Model.Create(mesh => mesh.RoundBrick(2)), Palette.Poppy, new(0, Grid.Brick, 0), tower.Transform);
        brick = AddShape("Brick", Model.Create(mesh => mesh.RoundBrick(2)), Palette.Honey, default);
        roof = AddShape("Roof", Model.Create(mesh => mesh.Cone()), Palette.Ocean, default);

        child = new(Add(Toy.Person(Characters.Leo)), (0, FigureClips.Idling), (FirstBrickTime + 1.7f, FigureClips.Hopping),
            (FirstBrickTime + 2.5f, FigureClips.Idling), (Roof + 1.7f, FigureClips.Celebrating), (Roof + 3.5f, FigureClips.Idling),
            (Tap + .8f, FigureClips.Laughing), (Wipe + 1, FigureClips.Running),
            (Wipe + 3.6f, FigureClips.Waving.RepeatEvery(1.9f, FigureClips.Idling)));
        dog = new(Add(Toy.Animal("dog")), (0, AnimalClips.Idle), (Roof + 1.8f, AnimalClips.Hop), (Roof + 2.4f, AnimalClips.Idle),
            (Tap + .4f, AnimalClips.Hop), (Tap + 1, AnimalClips.Dancing), (Tap + 2.6f, AnimalClips.Idle),
            (Wipe + .9f, AnimalClips.Gallop), (Wipe + 3.9f, AnimalClips.Hop), (Wipe + 4.5f, AnimalClips.Dancing),
            (Wipe + 6.4f, AnimalClips.Idle));
        BuildNextPlace();
        hand = Add(new PointingHand());
        ring = Add("Ring");
        ring.Add<SpriteRenderer>(ring => (ring.Texture, ring.Size, ring.FacesCamera) = (UiTextures.Disc, new(2), true));
    }

    protected override void Show(float time)
    {
        camera.Transform.LocalPosition = new(Keys(time, Wipe + .3f, 0, Wipe + 1.7f, NextPlaceX), 5.4f, Keys(time, 0, -17.5f, 3, -15));
        var top = tower.Transform.LocalPosition + new Vector3(0, 2 * Grid.Brick, 0);
        Carry(brick, FirstBrickTime, top, time);
        Carry(roof, Roof, top + new Vector3(0, Grid.Brick, 0), time);
        Squash(tower, MathF.Max(Settle(time - FirstBrickTime - 1.6f), Settle(time - Roof - 1.6f)) * .5f);
        Follow(child, new(1.6f, 0, .6f), new(NextPlaceX - 4.8f, 0, -1), Wipe + 1, Wipe + 3.7f, time);
        Follow(dog, new(5, 0, -.6f), new(NextPlaceX - 2.6f, 0, -2.4f), Wipe + .9f, Wipe + 3.9f, time);
        Drive(time);
        Point(time);
    }

    void Garden()
    {
        Toy fir = Toy.Fir();
        Toy apple = Toy.AppleTree();
        Toy bush = Toy.Bush();
        Toy flower = Toy.Flower();
        Toy grass = Toy.Grass();
        foreach (var (plant, x, z) in new[]
        {
            (fir, -10.5f, 8), (fir, -8.4f, 9.6f), (apple, 8.6f, 8.4f), (bush, -6.2f, 7), (bush, 3.4f, 8.4f), (bush, 5.6f, 9.4f),
                (fir, 26, 9),
            (apple, 13.4f, 9.4f), (bush, 16.4f, 9), (bush, 23.6f, 8.4f), (flower, -8, 1.6f), (flower, 7.6f, 3.4f), (flower, -6.8f, -2),
            (grass, 3.2f, -2.6f), (grass, 8.4f, .4f), (flower, 11, 5), (grass, 24.5f, 4.6f), (flower, 22.8f, 5.4f),
        }) Add(plant, new(x, 0, z));
    }

    void BuildNextPlace()
    {
        Add(Toy.Pond(), new(NextPlaceX + 3.4f, 0, -2.6f));
        ducks = [.. Enumerable.Range(0, 3).Select(i =>
            new TimelineActor(Add(Toy.Animal("duck"), scale: i == 0 ? 1 : .65f), (0, AnimalClips.Idle),
                (Wipe + 3.4f + i * .2f, AnimalClips.Dancing)))];
        var vehicle = Add(Toy.Tractor(), yaw: -90);
        tractor = new(vehicle, (0, RideClips.Chugging));
        var driver = Add(Toy.Person(Characters.Farmer), yaw: -20, parent: vehicle.Require("Seat").Transform);
        farmer = new(driver, (0, FigureClips.Steering), (Wipe + 4, greeting));
    }

    // Falls into place with a little bounce once the hand lets go.
    static void Carry(SceneObject sceneObject, float from, Vector3 to, float time)
    {
        float since = time - from;
        sceneObject.IsActive = since > 0;
        sceneObject.Transform.LocalPosition = CarriedPosition(since, to);
        sceneObject.Transform.LocalAngles = new(0, 0, 14 * Arc(since, 0, 1.3f));
        Squash(sceneObject, Settle(since - 1.6f));
    }

    static Vector3 CarriedPosition(float since, Vector3 to)
    {
        Vector3 over = to + new Vector3(0, .9f, 0);
        Vector3 start = new(5, 1, -8);
        if (since > 1.6f) return to;
        return since > 1.4f ? Vector3.Lerp(over, to, (since - 1.4f) / .2f)
            : Vector3.Lerp(start, over, Keys(since, 0, 0, 1.3f, 1)) + new Vector3(0, 1.6f * Arc(since, 0, 1.3f), 0);
    }

    static void Squash(SceneObject sceneObject, float by) =>
        sceneObject.Transform.LocalScale = new(1 + .07f * by, 1 - .14f * by, 1 + .07f * by);

    /// <summary>Runs after the picture, and turns back to the viewer at the end.</summary>
    static void Follow(TimelineActor actor, Vector3 from, Vector3 to, float start, float end, float time)
    {
        actor.Transform.LocalPosition = Vector3.Lerp(from, to, Math.Clamp((time - start) / (end - start), 0, 1));
        actor.Transform.LocalAngles = new(0, Keys(time, start - .2f, 195, start, 100, end - .1f, 100, end + .2f, 170), 0);
        actor.Show(time);
    }

    void Drive(float time)
    {
        float x = Keys(time, Wipe, NextPlaceX + 15, Wipe + 4.2f, NextPlaceX + 1.4f);
        tractor.Transform.LocalPosition = new(x, 0, 1.2f);
        tractor.Show(time, rolled: -x);
        farmer.Show(time);
        for (int i = 0; i < ducks.Length; i++)
        {
            float swum = time * .12f - i * (i == 1 ? 1.5f : 1.25f);
            ducks[i].Transform.LocalPosition = new(NextPlaceX + 3.4f + swum, i == 0 ? -.22f : -.14f, -2.6f + .2f * MathF.Sin(swum * 2));
            ducks[i].Transform.LocalAngles = new(0, 110, 0);
            ducks[i].Show(time);
        }
    }

    void Point(float time)
    {
        Vector3 dogAt = dog.Transform.LocalPosition + new Vector3(0, 1.3f, -.6f);
        Vector3 away = new(6, -3, -9);
        var position = time switch
        {
            < Roof => Lead(FirstBrickTime),
            < Tap - 1 => Lead(Roof),
            < Wipe - .8f => Vector3.Lerp(Vector3.Lerp(away, dogAt, Keys(time, Tap - 1, 0, Tap, 1)), away,
                Keys(time, Tap + .9f, 0, Tap + 1.7f, 1)),
            _ => new(camera.Transform.LocalPosition.X + Keys(time, Wipe - .6f, 9, Wipe, 5, Wipe + .7f, -5, Wipe + 1.2f, -14), 3.4f, -6),
        };
        hand.Transform.LocalPosition = ToFront(position);
        float press = MathF.Max(Arc(time, Tap + .05f, Tap + .45f), MathF.Max(Held(FirstBrickTime), Held(Roof)));
        hand.Transform.LocalScale = new((1 - .14f * press) * (1 - HandNearness));

        float tapped = Math.Clamp((time - Tap - .2f) / .5f, 0, 1);
        ring.IsActive = tapped is > 0 and < 1;
        ring.Transform.LocalPosition = ToFront(dogAt);
        ring.Transform.LocalScale = new((.3f + tapped) * (1 - HandNearness));
        ring.Require<SpriteRenderer>().Colour = ((Tint)Palette.Honey).WithAlpha(.8f * (1 - tapped));

        float Held(float from) => time > from && time < from + 1.4f ? 1 : 0;

        // Seen in the same place, but over everything.
        Vector3 ToFront(Vector3 point) => Vector3.Lerp(point, camera.Transform.LocalPosition, HandNearness);

        Vector3 Lead(float from)
        {
            float since = time - from;
            var top = tower.Transform.LocalPosition + new Vector3(0, (from == Roof ? 3 : 2) * Grid.Brick, 0);
            var held = CarriedPosition(MathF.Min(since, 1.4f), top) + new Vector3(.2f, .9f, -1.2f);
            return Vector3.Lerp(held, away, Keys(since, 1.6f, 0, 2.3f, 1));
        }
    }

    SceneObject AddShape(string name, Model model, Colour colour, Vector3 position, Transform? parent = null) =>
        Add(new Toy { Name = name, Model = model, Colour = colour, CollisionShapes = [] }, position, parent: parent);
}
