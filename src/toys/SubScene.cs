using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Toybox.Toys.Sounds;

namespace Toybox.Toys;

/// <summary>
/// Base class for the sub-scenes of an activity, with methods that add common objects. Positions are relative to the centre of the
/// sub-scene at ground level, or to the origin that <see cref="Scene.WithOrigin"/> or <see cref="Scene.WithParent"/> sets. Characters face
/// the camera by default.
/// </summary>
public abstract class SubScene : AbstractSubScene
{
    /// <summary>Yaw of an object that faces the camera, in degrees.</summary>
    public const float FacingCamera = 180;

    /// <summary>Sound book of the sub-scene's activity, or null if the activity has none.</summary>
    protected virtual SoundBook? SoundBook => InstalledBooks.FindByTitle(Name.Split('/')[0]);

    /// <summary>
    /// Sets the background music and the ambience of the sub-scene. <c>SetSoundscape("harvest", ambience: "evening")</c> plays the loops
    /// "mus_harvest_loop" and "ambience_evening_loop". Null leaves a loop unchanged.
    /// </summary>
    protected void SetSoundscape(string? tune, string? ambience = null)
    {
        if (tune is not null) ViewSettings.musicLoop = FindSound($"mus_{tune}_loop");
        if (ambience is not null) ViewSettings.ambientLoop = FindSound($"ambience_{ambience}_loop");
    }

    /// <summary>Returns a sound from the activity's sound book, or a shared sound if the activity has no sound book.</summary>
    public SoundClip FindSound(string name) => SoundBook?.GetClip(name) ?? Sound.GetClip(name);

    /// <summary>
    /// Creates the sound bank of the sub-scene, for sounds that activity code plays by id: <c>AddSounds().WithIds&lt;AudioId&gt;()</c>.
    /// </summary>
    protected SoundBank AddSounds(string name = "Sounds") => new(this, SoundBook, name);

    /// <summary>Adds a marker: an empty object that marks a position for activity code, such as a waypoint or a landing spot.</summary>
    public Transform AddMarker(string name, Vector3 position = default, float yaw = FacingCamera, Transform? parent = null) =>
        Add(name, position, new(0, yaw, 0), parent: parent).Transform;

    /// <summary>Adds a peg onto which people, animals and bricks snap.</summary>
    /// <param name="isSeat">Whether people sit on the peg. Otherwise, they stand.</param>
    public T AddSnapPeg<T>(string name, Vector3 position = default, float yaw = FacingCamera, bool isSeat = true)
        where T : BaseSnapPeg, new() =>
        AddMarker(name, position, yaw).Add<T>(peg => peg.IsSitPegForHuman = isSeat);

    /// <summary>Adds an attach point for small figures. For round people and animals, use <see cref="AddSnapPeg"/>.</summary>
    /// <param name="isSeat">Whether figures sit on the attach point. Otherwise, they stand.</param>
    public T AddAttachPoint<T>(string name, Vector3 position = default, float yaw = FacingCamera, bool isSeat = true,
        Transform? parent = null)
        where T : AttachPoint, new() =>
        AddMarker(name, position, yaw, parent).Add<T>(seat =>
        {
            seat.shouldTriggerSit = isSeat;
            seat.Transform.RestoreUnitScale();
        });

    /// <summary>
    /// Adds a round person: a large, slow character with a wide body. It has a voice and a character component. For small figures, use
    /// <see cref="AddFigure"/>.
    /// </summary>
    /// <param name="animatorController">Animator controller with animations of the activity, or null for the default one.</param>
    public T AddRoundPerson<T>(Appearance appearance, Vector3 position = default, float yaw = FacingCamera, float scale = 1,
        AnimatorController? animatorController = null) where T : Human, new()
    {
        var body = Add(Toy.RoundPerson(appearance), position, yaw, scale);
        if (animatorController is not null) body.Require<Animator>().Controller = animatorController;
        return body.AddCharacter<T>();
    }

    /// <summary>Adds a small figure with a voice and a figure component.</summary>
    /// <param name="configure">Configures the figure component before it starts.</param>
    public T AddFigure<T>(Appearance appearance, Vector3 position = default, float yaw = FacingCamera, float scale = 1,
        Action<T>? configure = null) where T : MobbiTottle, new() =>
        Add(Toy.Person(appearance), position, yaw, scale).AddFigure(configure);

    /// <summary>Adds the walkable area for small figures.</summary>
    public AgentBounds AddAgentBounds(Vector3 centre, float width, float depth)
    {
        var floor = Add<AgentBounds>(centre, name: "Floor");
        floor.width = width;
        floor.depth = depth;
        return floor;
    }

    /// <summary>Adds an empty object at toy scale, as the root of a model that only this activity uses.</summary>
    public SceneObject AddToyRoot(string name, Vector3 position = default, float yaw = 0, Transform? parent = null)
    {
        var sceneObject = Add(name, position, new(0, yaw, 0), parent: parent);
        // An object with a parent already inherits the scale of toys.
        if (parent is null) sceneObject.Transform.Sizing = Sizing.Toy;
        return sceneObject;
    }

    /// <summary>Deactivates an object and returns it as a prefab, which activity code can instantiate later.</summary>
    public static SceneObject MakeTemplate(SceneObject sceneObject)
    {
        sceneObject.IsActive = false;
        return sceneObject;
    }

    /// <inheritdoc cref="MakeTemplate(SceneObject)"/>
    public SceneObject MakeTemplate(string name) => MakeTemplate(Add(name));

    /// <summary>Scatters copies of a toy on the ground, at the given positions. Each copy wobbles and plays a sound when tapped.</summary>
    public void Scatter(IPrefab toy, string sound, float scale, params ReadOnlySpan<(float X, float Z)> spots)
    {
        const float MaxYaw = 12;
        foreach (var (x, z) in spots)
        {
            float irregularYaw = MaxYaw * MathF.Sin(x * 7);
            Add(toy, new(x, 0, z), irregularYaw, scale).AddTapResponse(sound);
        }
    }

    /// <summary>Adds a particle effect that does not start automatically.</summary>
    /// <param name="seconds">Duration after which the effect stops, or null to keep its own duration and looping.</param>
    public ParticleSystem AddBurst(ParticleEffect effect, Vector3 position, Transform parent, float scale = 1, float? seconds = null)
    {
        var particles = Add(effect, position, scale: scale, parent: parent).Get<ParticleSystem>()!;
        particles.Prewarms = false;
        particles.PlaysOnStart = false;
        if (seconds is { } duration)
        {
            particles.Loops = false;
            particles.Duration = duration;
        }
        return particles;
    }

    /// <summary>
    /// Adds confetti cannons at the left, right and top of the screen. They take up their positions once the camera has arrived.
    /// </summary>
    public CelebrationConfetti AddConfettiCannons(float scale = 1)
    {
        var cannons = Add("Confetti");
        return cannons.Add<CelebrationConfetti>(confetti =>
        {
            Arrived += confetti.HandleOnTransitionComplete;
            confetti.activeSceneCheckObject = ViewSettings.Object;
            confetti.confettiLeft = AddCannon(new(0, 0, -50));
            confetti.confettiCenter = AddCannon(new(180, 0, 0));
            confetti.confettiRight = AddCannon(new(0, 0, 50));
        });

        ParticleSystem AddCannon(Vector3 angles) =>
            Add(ParticleEffect.Confetti, scale: scale, parent: Add("Cannon", default, angles, parent: cannons.Transform).Transform)
                .Require<ParticleSystem>();
    }
}
