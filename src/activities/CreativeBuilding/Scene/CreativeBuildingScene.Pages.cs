using Mobbi.CreativeBuilding.Models;

namespace Mobbi.CreativeBuilding;

sealed partial class CreativeBuildingScene
{
    /// <summary>How much smaller than a brick its outline is, all round.</summary>
    const float Shrink = .03f;

    /// <summary>Half the width that somebody takes who sits among bricks, and the height.</summary>
    const float HalfPerson = .38f, PersonHigh = 1.9f;

    /// <summary>Friction of what slides apart, so that nothing is buried for long.</summary>
    const float Slippery = .04f;

    static readonly Vector3 StumpTop = new(0, 1.05f, 0);

    readonly List<Transform> stumps = [];
    readonly List<HumanBrick> people = [];
    readonly List<Animal> guests = [];
    readonly List<KeyValuePair<BrickShape, SceneObject>> highlighters = [];

    BuildBlueprint Page(Level level, int number)
    {
        float x = number * FreeBuildLevelTransition.transitionDistance;
        var plan = level.Model;
        var ground = Board(new(x, 0, 0), level);
        if (number == 0) building.AnchoredKiroBricks.Add(ground);
        Inhabitants(level, x);

        // Its pegs stand over those of the board.
        var spot = Add("Place of the " + plan.Name, new(x + (plan.Wide - Pegs) % 2 * Grid.Pitch / 2, Top, 0));
        var thing = Add(plan.Name, spot.Transform.Position);
        thing.IsActive = false;
        var trophy = thing.With<Trophy>(trophy => trophy.voice = plan.Voice);
        var model = thing.With<BuildBlueprint>();
        (model.spawnPositions, model.newBase, model.timeOutPeriod) = ([spot.Transform], ground, 6);
        model.buildComponenets = [.. plan.Bricks.Select(brick => Brick(plan, brick, thing.Transform, trophy))];
        model.referenceImage = Portrait(plan, x);
        return model;
    }

    FreeBuildBasePlate Board(Vector3 at, Level level)
    {
        var size = new Vector2(Pegs * Grid.Pitch - Grid.Gap, Top - Grid.Gap);
        var thing = Add("Board", at);
        thing.With<ModelRenderer>(look => (look.Model, look.Colour) = (Boards.Of(Pegs, Top, level.Front), level.Board));
        thing.With<BoxCollider>(box => (box.Centre, box.Size) = (new(0, size.Y / 2, 0), new(size, Boards.Deep)));
        var ground = thing.With<FreeBuildBasePlate>();
        ground.Interactable = false;
        ground.polygonCollider2d = Side(thing, size);
        ground.pegs = [.. Enumerable.Range(0, Pegs).Select(i => thing.Child("Peg", new((i - (Pegs - 1) / 2f) * Grid.Pitch, Top, 0)).Transform)];
        return ground;
    }

    KiroPlasticBrick Brick(ModelPlan plan, BrickPlan part, Transform on, Trophy trophy)
    {
        var shape = part.Shape;
        var thing = Add(shape.Name, plan.PlaceOf(part), parent: on);
        var look = thing.Child("Look");
        look.With<ModelRenderer>(look => (look.Model, look.Colour) = (shape.Model, part.Colour));
        look.With<KiroPlasticMaterial>();
        thing.With<BoxCollider>(box => 
            (box.Centre, box.Size, box.Friction) = (new(0, shape.Size.Y / 2, 0), new(shape.Size - new Vector2(.02f), BrickShape.Deep), Slippery));
        thing.With<Body>(body => (body.IsFree, body.Frozen, body.Drag) = (false, Axes.Depth | Axes.TurnZ, 1.2f));
        thing.With<ModelBrick>(brick => (brick.Look, brick.trophy) = (look, trophy));
        var brick = thing.With<KiroPlasticBrick>();
        brick.polygonCollider2d = Side(thing, shape.Size);
        brick.holes = [.. shape.Places.Select(place => thing.Child("Hole", new(place.X, 0, 0)).Transform)];
        brick.pegs = [.. shape.Places.Where(static place => place.HasPeg).Select(place => thing.Child("Peg", new(place.X, shape.Layers * Grid.Layer, 0)).Transform)];
        brick.snapPegsForHuman = [.. shape.Places.Where((place, i) => place.HasPeg && plan.IsFreeAbove(part, part.X + i)).Select(place => Seat(thing, place.X, shape))];
        brick.highlightChoice = Highlighter(part);
        return brick;
    }

    static BaseSnapPeg Seat(SceneObject thing, float x, BrickShape shape) =>
        thing.Child("Seat", new(x, shape.Layers * Grid.Layer + .04f, -.2f), new(0, 180, 0)).With<BaseSnapPeg>(seat => seat.IsSitPegForHuman = true);

    static Silhouette Side(SceneObject thing, Vector2 size)
    {
        var (half, top) = (size.X / 2 - Shrink, size.Y - Shrink);
        return thing.With<Silhouette>(side => side.Corners = [new(-half, Shrink), new(half, Shrink), new(half, top), new(-half, top)]);
    }

    /// <summary>A ghost of the brick: it shows where the next one belongs.</summary>
    int Highlighter(BrickPlan part)
    {
        int known = highlighters.FindIndex(other => other.Key == part.Shape);
        if (known >= 0) return known;
        var ghost = Add("Highlighter");
        ghost.With<ModelRenderer>(look => (look.Model, look.Colour, look.Opacity, look.Role) = (part.Shape.Model, Palette.Milk, .55f, Role.Clear));
        ghost.IsActive = false;
        highlighters.Add(new(part.Shape, ghost));
        return highlighters.Count - 1;
    }

    // Nobody sees it. It says how deep loose bricks lie, and how much room people need.
    HumanBrick Marker() => Add("Depth of loose bricks", new(-40, 0, LooseAt)).With<OutlineHumanBrick>(marker => marker.polygonCollider2d = PersonSide(marker.Object));

    static Silhouette PersonSide(SceneObject thing) => thing.With<Silhouette>(static side =>
        side.Corners = [new(-HalfPerson, .06f), new(HalfPerson, .06f), new(HalfPerson, PersonHigh), new(-HalfPerson, PersonHigh)]);

    // Each has a stump from which it sees all.
    void Inhabitants(Level level, float x)
    {
        var (one, other) = (Stump(x - 5.25f), Stump(x + 5.25f));
        var person = Add(Toy.RoundPerson(level.Person), StumpTop, 165, parent: one);
        people.Add(Settle<HumanBrick>(person, human =>
        {
            (human.polygonCollider2d, human.zPos) = (PersonSide(person), PeopleAt);
            (human.hiClip, human.laughClip, human.buttDropClip) = (Sound.Clip("Hello_Generic"), Sound.Clip("Laugh_Generic"), Sound.Clip("toy_land_soft"));
        }));
        var animal = Add(Toy.Animal(level.Animal), StumpTop, 200, parent: other);
        Settle<AnimalBrick>(animal, beast => beast.polygonCollider2d = PersonSide(animal));
    }

    Transform Stump(float x)
    {
        var hinge = Add("Hinge", new(x, 0, PeopleAt + 1.4f)).Transform;
        Add(Toy.Stump(), scale: 1.25f, parent: hinge).With<Answer>(answer => answer.sound = "wood_knock");
        stumps.Add(hinge);
        return hinge;
    }

    T Settle<T>(SceneObject toy, Action<T> set) where T : Animal, new()
    {
        var hole = toy.Child("Hole").With<BaseSnapHole>();
        var mouth = toy.With<SoundSource>();
        var animal = toy.WithLife<T>(one =>
        {
            (one.snapHole, one.aSource) = (hole, mouth);
            (one.brickClickAudio, one.brickUnclickAudio, one.landAudio) = (Sound.Clip("brick_click"), Sound.Clip("brick_unclick"), Sound.Clip("toy_land"));
            one.footStepAudioClips = [Sound.Clip("footstep_01"), Sound.Clip("footstep_02")];
            set(one);
        });
        guests.Add(animal);
        return animal;
    }
}
