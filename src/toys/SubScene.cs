using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Toybox.Toys.Sounds;

namespace Toybox.Toys;

/// <summary>
/// Base class for the sub-scenes of an activity, with the methods that furnish them. Positions are relative to the ground at the centre of
/// the sub-scene, or to the origin set by <see cref="Scene.At"/> or <see cref="Scene.WithParent"/>. Characters face the camera unless a yaw
/// is given.
/// </summary>
public abstract class SubScene : AbstractSubScene
{
    /// <summary>Yaw toward the camera, in degrees.</summary>
    protected const float FacingCamera = 180;

    /// <summary>Sound recipes and tunes of the activity: the sound book with its name, or null if there is none.</summary>
    protected virtual SoundBook? Book => SoundBook.FindByTitle(Name.Split('/')[0]);

    /// <summary>
    /// Sets the music and the ambience of the sub-scene: <c>SetSoundscape("harvest", around: "evening")</c> plays "mus_harvest_loop" and
    /// "ambience_evening_loop". Null leaves the current one.
    /// </summary>
    protected void SetSoundscape(string? tune, string? around = null)
    {
        if (tune is not null) Data.musicLoop = FindSound($"mus_{tune}_loop");
        if (around is not null) Data.ambientLoop = FindSound($"ambience_{around}_loop");
    }

    /// <summary>Returns a sound of the activity's own book, or the shared sound of that name.</summary>
    protected SoundClip FindSound(string name) => Book?.Clip(name) ?? Sound.Clip(name);

    /// <summary>Declares the sounds that the activity plays by id: <c>AddSounds().With&lt;AudioId&gt;()</c>.</summary>
    protected SoundBank AddSounds(string name = "Sounds") => new(this, Book, name);

    /// <summary>Adds an empty object that marks a place for the activity's code, such as a waiting or landing place.</summary>
    protected Transform Mark(string name, Vector3 position = default, float yaw = FacingCamera, Transform? parent = null) =>
        Add(name, position, new(0, yaw, 0), parent: parent).Transform;

    /// <summary>Adds a peg onto which people, animals and bricks snap.</summary>
    /// <param name="isSeat">Whether people sit on the peg. Otherwise they stand.</param>
    protected T Peg<T>(string name, Vector3 position = default, float yaw = FacingCamera, bool isSeat = true, Transform? parent = null)
        where T : BaseSnapPeg, new() =>
        Mark(name, position, yaw, parent).Add<T>(peg => peg.IsSitPegForHuman = isSeat);

    /// <summary>Adds an attach point for small figures, which is the counterpart of a peg.</summary>
    /// <param name="isSeat">Whether figures sit on the attach point. Otherwise they stand.</param>
    protected T Seat<T>(string name, Vector3 position = default, float yaw = FacingCamera, bool isSeat = true, Transform? parent = null)
        where T : AttachPoint, new() =>
        Mark(name, position, yaw, parent).Add<T>(seat =>
        {
            seat.shouldTriggerSit = isSeat;
            seat.Transform.KeepSizes();
        });

    /// <summary>Adds a round person with a voice and a character component.</summary>
    /// <param name="moves">Animator controller with the activity's own animations. Null for the usual one.</param>
    protected T Person<T>(Appearance appearance, Vector3 position = default, float yaw = FacingCamera, float scale = 1,
        AnimatorController? moves = null, Transform? parent = null) where T : Human, new()
    {
        var body = Add(Toy.RoundPerson(appearance), position, yaw, scale, parent);
        if (moves is not null) body.Require<Animator>().Controller = moves;
        return body.WithCharacter<T>();
    }

    /// <summary>Adds a small figure with a voice and a figure component.</summary>
    /// <param name="set">Called with the figure component before it starts.</param>
    protected T AddFigure<T>(Appearance appearance, Vector3 position = default, float yaw = FacingCamera, float scale = 1,
        Action<T>? set = null, Transform? parent = null) where T : MobbiTottle, new() =>
        Add(Toy.Person(appearance), position, yaw, scale, parent).WithFigure(set);

    /// <summary>Adds the floor area in which small figures walk around.</summary>
    protected AgentBounds AddAgentBounds(Vector3 centre, float width, float depth)
    {
        var floor = Add<AgentBounds>(centre, "Floor");
        floor.width = width;
        floor.depth = depth;
        return floor;
    }

    /// <summary>Adds an empty object for a model of the activity's own, at the scale of toys.</summary>
    protected SceneObject AddCustom(string name, Vector3 position = default, float yaw = 0, Transform? parent = null)
    {
        var sceneObject = Add(name, position, new(0, yaw, 0), parent: parent);
        // Below a parent, the object already inherits the scale of toys.
        if (parent is null) sceneObject.Transform.Sizing = Sizing.Toy;
        return sceneObject;
    }

    /// <summary>Deactivates an object that the activity copies later.</summary>
    protected static SceneObject AddTemplate(SceneObject sceneObject)
    {
        sceneObject.IsActive = false;
        return sceneObject;
    }

    /// <inheritdoc cref="AddTemplate(SceneObject)"/>
    protected SceneObject AddTemplate(string name) => AddTemplate(Add(name));

    /// <summary>Adds copies of a prop at several places on the ground. Each one wobbles and plays a sound when it is tapped.</summary>
    protected void Scatter(IPrefab toy, string sound, float scale, params ReadOnlySpan<(float X, float Z)> spots)
    {
        foreach (var (x, z) in spots) Add(toy, new(x, 0, z), yaw: 12 * MathF.Sin(x * 7), scale).WithTapResponse(sound);
    }

    /// <summary>Adds a particle effect that the activity's code starts.</summary>
    /// <param name="seconds">Duration of the effect, or null for an endless one.</param>
    protected ParticleSystem Burst(ParticleEffect spray, Vector3 position, Transform parent, float scale = 1, float? seconds = null)
    {
        var particles = Add(spray, position, scale: scale, parent: parent).Get<ParticleSystem>()!;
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
    /// Adds confetti cannons on the left, the right and the top of the screen. They are placed when the camera has arrived.
    /// </summary>
    protected CelebrationConfetti Confetti(float scale = 1)
    {
        var cannons = Add("Confetti");
        return cannons.Add<CelebrationConfetti>(confetti =>
        {
            Arrived += confetti.HandleOnTransitionComplete;
            confetti.activeSceneCheckObject = Data.Object;
            confetti.confettiLeft = Cannon(new(0, 0, -50));
            confetti.confettiCenter = Cannon(new(180, 0, 0));
            confetti.confettiRight = Cannon(new(0, 0, 50));
        });

        ParticleSystem Cannon(Vector3 angles) =>
            Add(ParticleEffect.Confetti, scale: scale, parent: Add("Cannon", default, angles, parent: cannons.Transform).Transform)
                .Require<ParticleSystem>();
    }
}
