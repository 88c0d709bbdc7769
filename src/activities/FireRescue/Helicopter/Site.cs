using Mobbi.Tottle;
using Mobbi.Tottle.AI;

namespace Mobbi.FireRescue;

/// <summary>Furnishes the template of a mission. It is told in the units of the world, from the middle of the stage.</summary>
abstract class Site
{
    /// <summary>What jets pass through.</summary>
    public const int DryLayer = 24;

    /// <summary>The z of its middle on the stage: its front edge is then still in the picture.</summary>
    public const float StageZ = 1.25f;

    // Their faces are seen from the height of the helicopter.
    const float PersonScale = 1.25f;

    protected static readonly KeyCurve arc = Utils.JumpCurve;

    readonly SceneObject ground;

    protected Site(Scene scene, string name)
    {
        Scene = scene;
        ground = scene.Add(name);
        ground.IsActive = false;
        Mission = ground.Add<HelicopterMission>();
    }

    public HelicopterMission Mission { get; }

    protected Scene Scene { get; }

    protected Transform Ground => ground.Transform;

    protected SceneObject Add(IPrefab prefab, Vector3 position, float yaw = 0, float scale = 1, Transform? on = null) =>
        Scene.Add(prefab, position, yaw, scale, on ?? Ground);

    protected SceneObject AddScenery(IPrefab prefab, Vector3 position, string sound, float yaw = 0, float scale = 1)
    {
        var sceneObject = Add(prefab, position, yaw, scale);
        sceneObject.WithTapResponse(sound);
        sceneObject.Add<SkyToy>();
        return sceneObject;
    }

    protected SceneObject Mark(string name, Vector3 position, float yaw = 0) => ground.AddChild(name, position, new(0, yaw, 0));

    /// <param name="waiting">What it does now and then until the site has had its water.</param>
    /// <param name="mood">The face that it makes meanwhile.</param>
    protected T Person<T>(Appearance appearance, Vector3 position, float yaw, AgentBounds floor, Clip waiting, Face mood,
        Action<T>? set = null)
        where T : HelicopterSceneTottle, new()
    {
        var person = Add(Toy.Person(appearance), position, yaw, PersonScale);
        person.Require<Animator>().Controller = HelicopterMoves.Waiting(waiting, mood);
        person.Add<SteeredAiAgent>(agent =>
        {
            agent.Bounds = floor;
            agent.Mass = 1;
            agent.TurnSpeed = 10;
        });
        Mission.waterTargets.Add(person.Transform);
        return person.WithFigure<T>(figure =>
        {
            figure.localMission = Ground;
            figure.dragOffset = position.Z + StageZ;
            set?.Invoke(figure);
        });
    }

    protected AgentBounds AddFloorBounds(Vector3 centre, float width, float depth) =>
        Mark("Floor to walk on", centre).Add<AgentBounds>(floor =>
    {
        floor.width = width;
        floor.depth = depth;
    });

    protected ParticleSystem AddSpray(ParticleEffect spray, Vector3 position, Transform? parent = null, float scale = 1) =>
        Add(spray, position, scale: scale, on: parent).Require<ParticleSystem>();

    /// <summary>A puff that shows only when an idle child is invited.</summary>
    protected ParticleSystem Signal(Vector3 position, Colour colour)
    {
        var puff = AddSpray(ParticleEffect.Smoke, position, scale: 2);
        puff.StartColours = [colour, Palette.Milk];
        puff.Loops = false;
        puff.Duration = 1.2f;
        puff.Rate = 9;
        puff.Object.IsActive = false;
        return puff;
    }
}
