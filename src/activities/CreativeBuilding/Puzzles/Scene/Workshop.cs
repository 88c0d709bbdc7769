using Mobbi.CreativeBuilding.Models;

namespace Mobbi.CreativeBuilding;

/// <summary>Puts models into a scene, each with its board, its bricks and their ghosts.</summary>
sealed class Workshop(Scene scene)
{
    /// <summary>Seconds without play before a hint.</summary>
    const float Patience = 4;

    readonly OrderedDictionary<BrickShape, SceneObject> ghosts = [];

    // Bricks that are not of plastic count as alike if they carry the same print; these prints show nothing.
    readonly Dictionary<object, Picture> marks = [];

    /// <summary>One for each <see cref="FreeBuildKiroBrick.highlightChoice"/>.</summary>
    public SceneObject[] Highlighters => [.. ghosts.Values];

    public BuildBlueprint AddModel(Page page, Book book, float x)
    {
        var plan = page.Model;
        var board = AddBoard(Boards.Of(page.Front ?? book.Front), page.Board ?? book.Board, x);
        // Its pegs stand over those of the board.
        if (page.Companion is null) return AddModel(plan, board, [Place(plan.Name, x + (plan.Wide - Boards.Pegs) % 2 * Grid.Pitch / 2)]);

        Transform[] places = [.. Enumerable.Range(-2, 5).Select(i => Place(plan.Name, x + 2 * i * Grid.Pitch))];
        var thing = scene.Add($"{plan.Name} and {page.Companion.Name}", places[2].Position);
        thing.IsActive = false;
        var models = thing.With<PageModels>();
        (models.newBase, models.spawnPositions, models.SpawnPosition) = (board, places, 2);
        models.multipleBuildBlueprints = [AddModel(plan, board, places, 1), AddModel(page.Companion, board, places, 3)];
        foreach (var model in models.multipleBuildBlueprints) model.Transform.Parent = thing.Transform;
        models.referenceImage = PictureOf(picture =>
        {
            plan.Show(picture);
            page.Companion.Show(picture.Child("Companion", new((plan.Wide / 2f + 2) * Grid.Pitch, 0, 0)));
        });
        return models;
    }

    static Picture PictureOf(Action<SceneObject> dress) =>
        new Portrait { Width = 512, Yaw = 0, Pitch = 6, Margin = .06f, Dress = dress }.Take();

    Transform Place(string name, float x) => scene.Add("Place of the " + name, new(x, Boards.Top, 0)).Transform;

    PageModel AddModel(ModelPlan plan, FreeBuildBasePlate board, Transform[] places, int place = 0)
    {
        var thing = scene.Add(plan.Name, places[place].Position);
        thing.IsActive = false;
        thing.With<Trophy>().voice = plan.Voice;
        var model = thing.With<PageModel>();
        (model.newBase, model.spawnPositions, model.SpawnPosition) = (board, places, place);
        model.timeOutPeriod = Patience;
        model.referenceImage = PictureOf(plan.Show);
        thing.With<RoomMaker>().model = model;
        var row = thing.With<LooseRow>();
        row.model = model;
        row.bricks = [.. plan.Bricks.Select(part => AddBrick(plan, part, model))];
        model.buildComponenets = [.. row.bricks.Select(static one => one.brick)];
        return model;
    }

    static void AddVoice(SceneObject thing, int number)
    {
        var counter = thing.With<FreeBuildBlockWithNumber>();
        counter.number = number;
        counter.numberReaderAudioSource = thing.With<SoundSource>();
    }

    FreeBuildBasePlate AddBoard(BrickShape shape, Colour colour, float x)
    {
        var thing = scene.Add("Board", new(x, 0, 0));
        var look = thing.With<ModelRenderer>();
        look.Model = shape.Model;
        look.Colour = colour;
        var board = thing.With<FreeBuildBasePlate>(shape.Fit);
        board.Interactable = false;
        return board;
    }

    ModelBrick AddBrick(ModelPlan plan, BrickPlan part, BuildBlueprint model)
    {
        var shape = part.Shape;
        var thing = scene.Add(shape.Name, plan.PlaceOf(part), parent: model.Transform);
        var bounds = shape.Model[Level.Far].Bounds;
        var box = thing.Child("Size").With<BoxCollider>();
        box.Size = Vector3.Max(bounds.High - bounds.Low, new(LooseRow.Smallest));
        box.Centre = bounds.Centre with { Y = bounds.Low.Y + box.Size.Y / 2 };
        box.Friction = 0;
        var look = box.Object.Child("Look").With<ModelRenderer>();
        look.Model = shape.Model;
        look.Colour = part.Colour;
        thing.With<Body>().IsFree = false;

        var looks = thing.With<ModelBrick>();
        looks.model = model;
        looks.trophy = model.The<Trophy>();
        looks.box = box;
        looks.look = look.Object;
        looks.brick = AddRules(thing, part, look);
        looks.brick.AddSeats(shape, shape.Pegs.Where(x => plan.IsFreeAbove(part, x)));
        looks.brick.highlightChoice = GhostOf(shape);
        if (part.Number > 0) AddVoice(thing, part.Number);
        return looks;
    }

    FreeBuildKiroBrick AddRules(SceneObject thing, BrickPlan part, ModelRenderer look)
    {
        FreeBuildKiroBrick brick = part.Fit switch
        {
            Fit.AnyOrder => thing.With<MultiSolutionFreeBuildKiroBrick>(),
            Fit.Socket => thing.With<FreeBuildAlternateSnapPegBrick>(),
            Fit.Plug => thing.With<FreeBuildAlternateSnapHoleBrick>(),
            _ => thing.With<KiroPlasticBrick>(),
        };
        part.Shape.Fit(brick);
        if (brick is FreeBuildAlternateSnapPegBrick socket) socket.alternatePegs = socket.pegs;
        if (brick is KiroPlasticBrick) look.With<KiroPlasticMaterial>();
        else brick.blockTexture = MarkOf(part.Fit == Fit.AnyOrder ? part.Fit : part.Shape);
        return brick;
    }

    Picture MarkOf(object kind) => marks.TryGetValue(kind, out var mark) ? mark : marks[kind] = Picture.OfPixels(1, 1, new byte[4]);

    // It shows where the next brick belongs.
    int GhostOf(BrickShape shape)
    {
        if (ghosts.IndexOf(shape) is >= 0 and var known) return known;
        var ghost = ghosts[shape] = scene.Add("Highlighter");
        ghost.IsActive = false;
        var look = ghost.Child("Look").With<ModelRenderer>();
        look.Model = shape.Model;
        look.Colour = Palette.Milk;
        look.Opacity = .55f;
        look.Role = Role.Clear;
        look.With<Animator>().Controller = ThingMoves.Doing(ThingClips.Pulsing);
        var sparkles = scene.Add(Spray.Sparkles, new(0, shape.Size.Y / 2, -1), parent: ghost.Transform).The<ParticleSystem>();
        sparkles.Shape = ParticleShape.Box(shape.Size with { Z = .2f });
        sparkles.Rate = 9;
        return ghosts.Count - 1;
    }
}
