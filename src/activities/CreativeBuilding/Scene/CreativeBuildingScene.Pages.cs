using Mobbi.CreativeBuilding.Models;

namespace Mobbi.CreativeBuilding;

sealed partial class CreativeBuildingScene
{
    /// <summary>Friction of what slides apart, so that nothing is buried for long.</summary>
    const float Slippery = .04f;

    readonly List<KeyValuePair<BrickShape, SceneObject>> highlighters = [];

    BuildBlueprint Page(Level level, int number)
    {
        float x = number * FreeBuildLevelTransition.transitionDistance;
        var plan = level.Model;
        var ground = Board(new(x, 0, 0), level);
        if (number == 0) building.AnchoredKiroBricks.Add(ground);

        // Its pegs stand over those of the board.
        var spot = Add("Place of the " + plan.Name, new(x + (plan.Wide - Pegs) % 2 * Grid.Pitch / 2, Top, 0));
        var thing = Add(plan.Name, spot.Transform.Position);
        thing.IsActive = false;
        var trophy = thing.With<Trophy>(trophy => trophy.voice = plan.Voice);
        var model = thing.With<BuildBlueprint>();
        (model.spawnPositions, model.newBase, model.timeOutPeriod) = ([spot.Transform], ground, 4);
        thing.With<RoomMaker>();
        model.buildComponenets = [.. plan.Bricks.Select(brick => Brick(plan, brick, thing.Transform, trophy))];
        model.referenceImage = PortraitOf(plan);
        return model;
    }

    FreeBuildBasePlate Board(Vector3 at, Level level)
    {
        var (thing, shape) = (Add("Board", at), Boards.Of(Pegs, Layers, level.Front));
        thing.With<ModelRenderer>(look => (look.Model, look.Colour) = (shape.Model, level.Board));
        thing.With<BoxCollider>(box => (box.Centre, box.Size) = (new(0, shape.Size.Y / 2, 0), shape.Size with { Z = Boards.Deep }));
        var ground = thing.With<FreeBuildBasePlate>(shape.Fit);
        ground.Interactable = false;
        return ground;
    }

    KiroPlasticBrick Brick(ModelPlan plan, BrickPlan part, Transform on, Trophy trophy)
    {
        var shape = part.Shape;
        var thing = Add(shape.Name, plan.PlaceOf(part), parent: on);
        var look = thing.Child("Look");
        look.With<ModelRenderer>(look => (look.Model, look.Colour) = (shape.Model, part.Colour));
        look.With<KiroPlasticMaterial>();
        thing.With<BoxCollider>(box => (box.Centre, box.Size, box.Friction) =
            (new(0, shape.Size.Y / 2, 0), shape.Size - new Vector3(.02f, .02f, 0), Slippery));
        thing.With<Body>(body => (body.IsFree, body.Frozen, body.Drag) = (false, Axes.Depth | Axes.TurnZ, 1.2f));
        thing.With<ModelBrick>(brick => (brick.Look, brick.trophy) = (look, trophy));
        var brick = thing.With<KiroPlasticBrick>(shape.Fit);
        brick.snapPegsForHuman = [.. shape.Pegs.Where(x => plan.IsFreeAbove(part, x)).Select(x => Seat(thing, new(x, shape.High, 0)))];
        brick.highlightChoice = Highlighter(part);
        return brick;
    }

    static BaseSnapPeg Seat(SceneObject thing, Vector3 peg) =>
        thing.Child("Seat", peg + new Vector3(0, .04f, -.2f), new(0, 180, 0)).With<BaseSnapPeg>(seat => seat.IsSitPegForHuman = true);

    /// <summary>A ghost of the brick: it shows where the next one belongs.</summary>
    int Highlighter(BrickPlan part)
    {
        int known = highlighters.FindIndex(other => other.Key == part.Shape);
        if (known >= 0) return known;
        var ghost = Add("Highlighter");
        var look = ghost.Child("Look");
        look.With<ModelRenderer>(look => (look.Model, look.Colour, look.Opacity, look.Role) =
            (part.Shape.Model, Palette.Milk, .62f, Role.Clear));
        look.With<Animator>(static animator => animator.Controller = ThingMoves.Doing(ThingClips.Pulsing));
        var sparkles = Add(Spray.Sparkles, new(0, part.Shape.Size.Y / 2, -1), parent: ghost.Transform).Get<ParticleSystem>()!;
        (sparkles.Shape, sparkles.Rate) = (ParticleShape.Box(part.Shape.Size with { Z = .2f }), 9);
        ghost.IsActive = false;
        highlighters.Add(new(part.Shape, ghost));
        return highlighters.Count - 1;
    }
}
