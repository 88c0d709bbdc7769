using Mobbi.CreativeBuilding.Models;

namespace Mobbi.CreativeBuilding;

/// <summary>Puts models into a scene, each with its board, its bricks and their ghosts.</summary>
sealed class PuzzleModelSetup(Scene scene)
{
    /// <summary>Seconds without play before a hint.</summary>
    const float HintDelay = 4;

    readonly OrderedDictionary<BrickShape, SceneObject> ghosts = [];

    // Bricks that are not of plastic count as alike if they carry the same print; these prints show nothing.
    readonly Dictionary<object, Texture> matchTextures = [];

    /// <summary>One for each <see cref="FreeBuildKiroBrick.highlightChoice"/>.</summary>
    public SceneObject[] Highlighters => [.. ghosts.Values];

    public BuildBlueprint AddModel(Page page, Book book, float x)
    {
        var plan = page.Model;
        var board = AddBoard(Boards.CreateBoard(page.Front ?? book.Front), page.Board ?? book.Board, x);
        // Its pegs stand over those of the board.
        if (page.Companion is null) return AddModel(plan, board,
            [AddPlace(plan.Name, x + (plan.Width - Boards.Pegs) % 2 * Grid.PegSpacing / 2)]);

        Transform[] places = [.. Enumerable.Range(-2, 5).Select(i => AddPlace(plan.Name, x + 2 * i * Grid.PegSpacing))];
        var sceneObject = scene.Add($"{plan.Name} and {page.Companion.Name}", places[2].Position);
        sceneObject.IsActive = false;
        var models = sceneObject.Add<PageModels>();
        models.newBase = board;
        models.spawnPositions = places;
        models.SpawnPosition = 2;
        models.multipleBuildBlueprints = [AddModel(plan, board, places, 1), AddModel(page.Companion, board, places, 3)];
        foreach (var model in models.multipleBuildBlueprints) model.Transform.Parent = sceneObject.Transform;
        models.referenceImage = PictureOf(picture =>
        {
            plan.Show(picture);
            page.Companion.Show(picture.AddChild("Companion", new((plan.Width / 2f + 2) * Grid.PegSpacing, 0, 0)));
        });
        return models;
    }

    static Texture PictureOf(Action<SceneObject> dress) =>
        new Portrait { Width = 512, Yaw = 0, Pitch = 6, Margin = .06f, Customise = dress }.Take();

    Transform AddPlace(string name, float x) => scene.Add("Place of the " + name, new(x, Boards.Top, 0)).Transform;

    PageModel AddModel(ModelPlan plan, FreeBuildBasePlate board, Transform[] places, int place = 0)
    {
        var sceneObject = scene.Add(plan.Name, places[place].Position);
        sceneObject.IsActive = false;
        sceneObject.Add<Trophy>().voice = plan.Voice;
        var model = sceneObject.Add<PageModel>();
        model.newBase = board;
        model.spawnPositions = places;
        model.SpawnPosition = place;
        model.timeOutPeriod = HintDelay;
        model.referenceImage = PictureOf(plan.Show);
        sceneObject.Add<BuildAssistant>().model = model;
        var row = sceneObject.Add<LooseRow>();
        row.model = model;
        row.bricks = [.. plan.Bricks.Select(part => AddBrick(plan, part, model))];
        model.buildComponenets = [.. row.bricks.Select(static brick => brick.brick)];
        return model;
    }

    static void AddVoice(SceneObject sceneObject, int number)
    {
        var counter = sceneObject.Add<FreeBuildBlockWithNumber>();
        counter.number = number;
        counter.numberReaderAudioSource = sceneObject.Add<SoundSource>();
    }

    FreeBuildBasePlate AddBoard(BrickShape shape, Colour colour, float x)
    {
        var sceneObject = scene.Add("Board", new(x, 0, 0));
        var renderer = sceneObject.Add<ModelRenderer>();
        renderer.Model = shape.Model;
        renderer.Colour = colour;
        var board = sceneObject.Add<FreeBuildBasePlate>(shape.AddConnectors);
        board.Interactable = false;
        return board;
    }

    ModelBrick AddBrick(ModelPlan plan, BrickPlan part, BuildBlueprint model)
    {
        var shape = part.Shape;
        var sceneObject = scene.Add(shape.Name, plan.PositionOf(part), parent: model.Transform);
        var bounds = shape.Model[DetailLevel.Far].Bounds;
        var box = sceneObject.AddChild("Size").Add<BoxCollider>();
        box.Size = Vector3.Max(bounds.Max - bounds.Min, new(LooseRow.MinTouchSize));
        box.Centre = bounds.Centre with { Y = bounds.Min.Y + box.Size.Y / 2 };
        box.Friction = 0;
        var renderer = box.Object.AddChild("Look").Add<ModelRenderer>();
        renderer.Model = shape.Model;
        renderer.Colour = part.Colour;
        sceneObject.Add<PhysicsBody>().IsDynamic = false;

        var looks = sceneObject.Add<ModelBrick>();
        looks.model = model;
        looks.trophy = model.Require<Trophy>();
        looks.box = box;
        looks.look = renderer.Object;
        looks.brick = AddRules(sceneObject, part, renderer);
        looks.brick.AddSeats(shape, shape.Pegs.Where(x => plan.IsFreeAbove(part, x)));
        looks.brick.highlightChoice = GhostOf(shape);
        if (part.Number > 0) AddVoice(sceneObject, part.Number);
        return looks;
    }

    FreeBuildKiroBrick AddRules(SceneObject sceneObject, BrickPlan part, ModelRenderer renderer)
    {
        FreeBuildKiroBrick brick = part.Fit switch
        {
            Fit.AnyOrder => sceneObject.Add<MultiSolutionFreeBuildKiroBrick>(),
            Fit.Socket => sceneObject.Add<FreeBuildAlternateSnapPegBrick>(),
            Fit.Plug => sceneObject.Add<FreeBuildAlternateSnapHoleBrick>(),
            _ => sceneObject.Add<KiroPlasticBrick>(),
        };
        part.Shape.AddConnectors(brick);
        if (brick is FreeBuildAlternateSnapPegBrick socket) socket.alternatePegs = socket.pegs;
        if (brick is KiroPlasticBrick) renderer.Add<KiroPlasticMaterial>();
        else brick.blockTexture = MatchTextureOf(part.Fit == Fit.AnyOrder ? part.Fit : part.Shape);
        return brick;
    }

    Texture MatchTextureOf(object kind) =>
        matchTextures.TryGetValue(kind, out var mark) ? mark : matchTextures[kind] = Texture.FromPixels(1, 1, new byte[4]);

    // It shows where the next brick belongs.
    int GhostOf(BrickShape shape)
    {
        if (ghosts.IndexOf(shape) is >= 0 and var known) return known;
        var ghost = ghosts[shape] = scene.Add("Highlighter");
        ghost.IsActive = false;
        var renderer = ghost.AddChild("Look").Add<ModelRenderer>();
        renderer.Model = shape.Model;
        renderer.Colour = Palette.Milk;
        renderer.Opacity = .55f;
        renderer.Role = RenderRole.Transparent;
        renderer.Add<Animator>().Controller = ThingMoves.Looping(ThingClips.Pulsing);
        var sparkles = scene.Add(ParticleEffect.Sparkles, new(0, shape.Size.Y / 2, -1), parent: ghost.Transform).Require<ParticleSystem>();
        sparkles.Shape = EmissionShape.Box(shape.Size with { Z = .2f });
        sparkles.Rate = 9;
        return ghosts.Count - 1;
    }
}
