using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.AI;
using Mobbi.WIP;

namespace Toybox.Examples;

/// <summary>Developer sandbox for character movement, with adults and pugs that use steering or a navigation mesh.</summary>
sealed class FigureSandbox(TottleExampleSceneController.BehaviorTestState test) : SubScene
{
    const float FrontZ = -1;
    const float Width = 20;

    /// <summary>Z coordinate of the front edge of the walkable area.</summary>
    const float AreaFrontZ = -3;

    /// <summary>Z coordinate of the back edge of the walkable area.</summary>
    const float AreaBackZ = 9;

    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        this.AddHint($"A tap on a figure runs {test}. The log tells what happens.");
        Add<WalkArea>().Outline = [new(-Width, AreaFrontZ), new(Width, AreaFrontZ), new(Width, AreaBackZ), new(-Width, AreaBackZ)];
        var bounds = Add<AgentBounds>(new(0, 0, (AreaFrontZ + AreaBackZ) / 2));
        bounds.width = 2 * Width;
        bounds.depth = AreaBackZ - AreaFrontZ;
        var path = this.AddPath(halfWidth: 8, -2, 7);

        var controller = Add<TottleExampleSceneController>();
        controller.testState = test;
        AddFigures(controller, bounds, path);
        AddFood(controller);
        AddTeapot(controller);
    }

    void AddFigures(TottleExampleSceneController controller, AgentBounds bounds, List<Transform> path)
    {
        controller.stoolAttachPoint = Add(Toy.Stool(), new(0, 0, 2)).AddAttachPoints()[0];
        controller.adultSteer = [CreateFigure("Steered grown-up", Toy.Person(Characters.Cook), -8, isSteered: true)];
        controller.adultNavMesh = [CreateFigure("Navigating grown-up", Toy.Person(Characters.Doctor), -5, isSteered: false)];
        controller.pugSteer = [CreateFigure("Steered pug", Toy.AnimalFigure("pug"), 8, isSteered: true)];
        controller.pugNavMesh = [CreateFigure("Navigating pug", Toy.AnimalFigure("pug"), 5, isSteered: false)];
        controller.tottlePropHoldPoints = [.. FindAll<PropHoldPoint>(includeInactive: true)];

        MobbiTottle CreateFigure(string name, Toy toy, float x, bool isSteered)
        {
            var body = Add(toy, new(x, 0, FrontZ), yaw: 180, name: name);
            if (!isSteered) body.Add<Walker>();
            AiAgent agent = isSteered ? body.Add<SteeredAiAgent>(steered => steered.Bounds = bounds) : body.Add<NavmeshAiAgent>();
            agent.Path = path;
            var figure = body.AddFigure<MobbiTottle>();
            figure.AddAttachPoint(controller.stoolAttachPoint);
            return figure;
        }
    }

    void AddFood(TottleExampleSceneController controller)
    {
        controller.foodSpawnPoint = AddStump(-2.3f);
        controller.foodPrefabs = [AddMeal(Toy.Apple()), AddMeal(Toy.Cupcake()), AddMeal(Toy.Banana())];
    }

    void AddTeapot(TottleExampleSceneController controller)
    {
        var teapot = Add(Toy.Teapot(), name: "Teapot").AddProp<Drink>(HoldPosition.LeftHand | HoldPosition.RightHand);
        controller.teapotProp = teapot;
        var stand = AddStump(2.3f);
        stand.attachedItem = teapot;
        teapot.draggingPlane = new(0, 0, FrontZ);
        teapot.AddAttachPoints([stand, .. controller.tottlePropHoldPoints]);
    }

    AttachPoint AddStump(float x) => Add(Toy.Stump(), new(x, 0, FrontZ)).AddChild("Top", new(0, .84f, 0)).Add<AttachPoint>();

    BaseProp AddMeal(Toy toy)
    {
        var sceneObject = Add(toy);
        sceneObject.IsActive = false;
        var prop = sceneObject.AddProp<Food>(HoldPosition.LeftHand | HoldPosition.RightHand);
        prop.draggingPlane = new(0, 0, FrontZ);
        return prop;
    }
}
