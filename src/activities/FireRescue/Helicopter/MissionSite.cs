using Toybox.Toys.Practices;

namespace Mobbi.FireRescue;

/// <summary>
/// Base class for helicopter mission sites, with methods to add figures and objects. Positions are in world units, relative to the centre
/// of the site.
/// </summary>
abstract class MissionSite
{
    /// <summary>Physics layer for objects that water streams pass through.</summary>
    public const int NoWaterCollisionLayer = 24;

    /// <summary>Z position of a mission site on the middle landscape tile. Keeps the front edge of the site on-screen.</summary>
    public const float SiteZ = 1.25f;

    // Scale of the figures at a mission site, whose faces have to be visible when the camera is high up.
    const float PersonScale = 1.25f;

    protected static readonly KeyframeCurve arc = Utils.JumpCurve;

    readonly SceneObject ground;

    protected MissionSite(Scene scene, string name)
    {
        Scene = scene;
        ground = scene.Add(name);
        ground.IsActive = false;
        Mission = ground.Add<HelicopterMission>();
    }

    public HelicopterMission Mission { get; }

    protected Scene Scene { get; }

    /// <summary>Large scenery that figures cannot be dropped into.</summary>
    protected List<Renderer> Obstacles { get; } = [];

    protected Transform Ground => ground.Transform;

    protected SceneObject Add(IPrefab prefab, Vector3 position, float yaw = 0, float scale = 1, Transform? parent = null) =>
        Scene.Add(prefab, position, yaw, scale, parent ?? Ground);

    protected SceneObject AddScenery(IPrefab prefab, Vector3 position, string sound, float yaw = 0, float scale = 1)
    {
        var sceneObject = Add(prefab, position, yaw, scale);
        sceneObject.AddTapResponse(sound);
        sceneObject.Add<SkyTouchForwarder>();
        return sceneObject;
    }

    protected SceneObject AddMarker(string name, Vector3 position, float yaw = 0) => ground.AddChild(name, position, new(0, yaw, 0));

    /// <summary>Adds a figure to the mission site that the player can spray with water.</summary>
    /// <param name="floor">Walkable area of the figure.</param>
    /// <param name="waiting">Animation clip that repeats until the mission is complete.</param>
    /// <param name="mood">Facial expression between repetitions of the clip.</param>
    /// <param name="configure">Configures the figure before it starts.</param>
    protected T AddFigure<T>(Appearance appearance, Vector3 position, float yaw, AgentBounds floor, Clip waiting, Face mood,
        Action<T>? configure = null)
        where T : HelicopterSceneTottle, new()
    {
        var person = Add(Toy.Person(appearance), position, yaw, PersonScale);
        person.Require<Animator>().Controller = HelicopterAnimators.CreateWaitingController(waiting, mood);
        person.AddSteering(floor);
        Mission.waterTargets.Add(person.Transform);
        return person.AddFigure<T>(figure =>
        {
            figure.localMission = Ground;
            figure.dragOffset = position.Z + SiteZ;
            figure.obstacles = Obstacles;
            configure?.Invoke(figure);
        });
    }

    protected AgentBounds AddFloorBounds(Vector3 centre, float width, float depth)
    {
        return AddMarker("Walkable area", centre).Add<AgentBounds>(floor =>
        {
            floor.width = width;
            floor.depth = depth;
        });
    }

    /// <summary>Adds a particle effect that moves with the mission site, such as smoke.</summary>
    protected ParticleSystem AddSpray(ParticleEffect spray, Vector3 position, Transform? parent = null, float scale = 1)
    {
        var particles = Add(spray, position, scale: scale, parent: parent).Require<ParticleSystem>();
        particles.SimulatesInWorld = false;
        return particles;
    }

    /// <summary>Adds a puff of smoke that prompts an idle player by drawing attention to the mission site.</summary>
    protected ParticleSystem AddAttentionSmoke(Vector3 position, Colour colour)
    {
        var puff = AddSpray(ParticleEffect.Smoke, position, scale: 2);
        puff.StartColourChoices = [colour, Palette.Milk];
        puff.Loops = false;
        puff.Duration = 1.2f;
        puff.Rate = 9;
        puff.Object.IsActive = false;
        return puff;
    }
}
