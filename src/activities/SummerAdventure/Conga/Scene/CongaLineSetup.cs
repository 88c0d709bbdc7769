using Mobbi.Tottle.AI;

namespace Mobbi.SummerAdventure;

/// <summary>Adds the conga line behind the river, with its positions and dancers.</summary>
static class CongaLineSetup
{
    /// <summary>Z coordinate of the conga line.</summary>
    const float LineDepth = 3;

    /// <summary>Adds the conga line and the floor for its dancers.</summary>
    public static CongaLine AddCongaLine(this SubScene scene)
    {
        var line = scene.Add<CongaLine>(name: "Conga line");
        scene.AddPositions(line);
        var floor = scene.AddAgentBounds(new(-4, 0, CongaAnimal.FrontDepth), width: 40, depth: .9f);
        line.animals.AddRange(scene.AddDancers());
        LetDancersAvoidEachOther(line.animals, floor);
        return line;
    }

    static void AddPositions(this SubScene scene, CongaLine line)
    {
        // Enough for the line to begin and end beyond the edges of a wide screen.
        const int PositionCount = 13;
        const float Spacing = 2.15f;
        for (int i = 0; i < PositionCount; i++)
        {
            float x = (i - (PositionCount - 1) / 2) * Spacing;
            float z = LineDepth + .25f * MathF.Cos(i * 1.4f);
            line.congaLinePositions.Add(
                scene.AddAttachPoint<CongaLinePosition>("Conga line position", new(x, 0, z), yaw: 145, isSeat: false));
            if (i > 0) line.congaLinePositions[i - 1].next = line.congaLinePositions[i];
        }
    }

    /// <summary>Adds a conga dancer, scaled to <see cref="CongaCast.DancerHeight"/>.</summary>
    /// <param name="originalHeight">Height of the toy before scaling, in toy units.</param>
    public static CongaAnimal AddDancer(this SubScene scene, Toy toy, CongaAnimal.CongaAnimalID id, float originalHeight)
    {
        const float Height = CongaCast.DancerHeight;
        var body = scene.Add(toy, new(0, 20, LineDepth), SubScene.FacingCamera, Height / scene.ToyScale / originalHeight);
        body.Require<Animator>().Controller = CongaAnimators.GetController(body);
        body.Add<SteeredAiAgent>();
        var previousTouchArea = body.AddChild("Previous touch area");
        previousTouchArea.IsActive = false;
        var scale = body.Transform.Scale;
        previousTouchArea.AddTouchArea(new Vector3(1.5f, Height, .1f) / scale, new(0, Height / 2 / scale.Y, 0));
        return body.AddFigure<CongaAnimal>(dancer =>
        {
            dancer.animalID = id;
            dancer.previousTouchArea = previousTouchArea;
        });
    }

    // Makes dancers avoid each other when they run off the screen.
    static void LetDancersAvoidEachOther(List<CongaAnimal> dancers, AgentBounds floor)
    {
        var obstacles = dancers.ConvertAll(static dancer => dancer.Add<AgentObstacle>(static obstacle => obstacle.radius = .3f));
        foreach (var dancer in dancers)
        {
            var agent = dancer.Require<SteeredAiAgent>();
            agent.Bounds = floor;
            agent.AvoidDistance = 1.2f;
            agent.AvoidBuffer = .2f;
            agent.AddObstacles(obstacles.Where(obstacle => obstacle.Object != agent.Object));
        }
    }
}
