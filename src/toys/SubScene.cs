using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Toybox.Toys.Sounds;

namespace Toybox.Toys;

/// <summary>
/// Base class for the sub-scenes of an activity, with methods that add common objects. Positions are relative to the centre of the
/// sub-scene at ground level, or to the origin that <see cref="Scene.WithOrigin"/> or <see cref="Scene.WithParent"/> sets. By default,
/// characters face the camera.
/// </summary>
public abstract class SubScene : AbstractSubScene
{
    /// <summary>Yaw of an object that faces the camera, in degrees.</summary>
    public const float FacingCamera = 180;

    /// <summary>Sound book with the recipes and tunes of the sub-scene's activity, or null if the activity has none.</summary>
    protected virtual SoundBook? SoundBook => InstalledBooks.FindByTitle(Name.Split('/')[0]);

    /// <summary>
    /// Sets the background music and the ambient sound of the sub-scene. <c>SetSoundscape("harvest", ambience: "evening")</c> plays the
    /// loops "mus_harvest_loop" and "ambience_evening_loop". If an argument is null, that loop does not change.
    /// </summary>
    protected void SetSoundscape(string? tune, string? ambience = null)
    {
        if (tune is not null) ViewSettings.musicLoop = FindSound($"mus_{tune}_loop");
        if (ambience is not null) ViewSettings.ambientLoop = FindSound($"ambience_{ambience}_loop");
    }

    /// <summary>Returns a sound from the activity's sound book, or a shared sound if the activity has no sound book.</summary>
    public SoundClip FindSound(string name) => SoundBook?.GetClip(name) ?? Sound.GetClip(name);

    /// <summary>
    /// Creates the sound bank of the sub-scene, which contains the sounds that activity code plays by id:
    /// <c>AddSounds().WithIds&lt;AudioId&gt;()</c>.
    /// </summary>
    protected SoundBank AddSounds(string name = "Sounds") => new(this, SoundBook, name);

    /// <summary>Adds a marker: an empty object whose position activity code uses, for example as a waypoint or landing position.</summary>
    public Transform AddMarker(string name, Vector3 position = default, float yaw = FacingCamera, Transform? parent = null) =>
        Add(name, position, new(0, yaw, 0), parent: parent).Transform;

    /// <summary>Adds a peg to which people, animals and bricks can snap.</summary>
    /// <param name="isSeat">Whether people sit on the peg instead of standing.</param>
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
    /// Adds a round person: a large figure with a wide body and slow movements. It has a voice and a character component. For small
    /// figures, use <see cref="AddFigure"/>.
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
    /// <param name="configure">Called with the figure component before it starts.</param>
    public T AddFigure<T>(Appearance appearance, Vector3 position = default, float yaw = FacingCamera, float scale = 1,
        Action<T>? configure = null) where T : MobbiTottle, new() =>
        Add(Toy.Person(appearance), position, yaw, scale).AddFigure(configure);

    /// <summary>Adds the walkable area for the small figures of the sub-scene.</summary>
    public AgentBounds AddAgentBounds(Vector3 centre, float width, float depth)
    {
        var floor = Add<AgentBounds>(centre, name: "Floor");
        floor.width = width;
        floor.depth = depth;
        return floor;
    }

    /// <summary>Adds an empty object for a model that only this activity uses. The object has the scale of toys.</summary>
    public SceneObject AddToyRoot(string name, Vector3 position = default, float yaw = 0, Transform? parent = null)
    {
        var sceneObject = Add(name, position, new(0, yaw, 0), parent: parent);
        // An object with a parent already inherits the scale of toys.
        if (parent is null) sceneObject.Transform.Sizing = Sizing.Toy;
        return sceneObject;
    }

    /// <summary>Deactivates an object, so that activity code can copy it later as a template.</summary>
    public static SceneObject MakeTemplate(SceneObject sceneObject)
    {
        sceneObject.IsActive = false;
        return sceneObject;
    }

    /// <inheritdoc cref="MakeTemplate(SceneObject)"/>
    public SceneObject MakeTemplate(string name) => MakeTemplate(Add(name));

    /// <summary>Adds copies of a toy at several positions on the ground. Each copy wobbles and plays a sound when tapped.</summary>
    public void Scatter(IPrefab toy, string sound, float scale, params ReadOnlySpan<(float X, float Z)> spots)
    {
        const float MaxYaw = 12;
        foreach (var (x, z) in spots)
        {
            float irregularYaw = MaxYaw * MathF.Sin(x * 7);
            Add(toy, new(x, 0, z), irregularYaw, scale).AddTapResponse(sound);
        }
    }

    /// <summary>Adds a particle effect that must be started by code.</summary>
    /// <param name="seconds">Duration of the effect, or null for an endless effect.</param>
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
    /// Adds confetti cannons at the left, right and upper edges of the screen. They are positioned when the camera has arrived.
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
