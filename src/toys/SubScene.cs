using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Toybox.Toys.Sounds;

namespace Toybox.Toys;

/// <summary>
/// One place of an activity, and the words that it is furnished with. All of them count from the ground that one stands on: the middle of
/// the place, or whatever <see cref="Scene.At"/> and <see cref="Scene.WithParent"/> name. Whoever has no other direction faces the child.
/// </summary>
public abstract class SubScene : AbstractSubScene
{
    /// <summary>Towards the camera.</summary>
    protected const float FacingCamera = 180;

    /// <summary>Own recipes and tunes: those of the book that is titled like the play set, if there is one.</summary>
    protected virtual SoundBook? Book => SoundBook.FindByTitle(Name.Split('/')[0]);

    /// <summary>
    /// What is heard here: <c>Hear("harvest", around: "evening")</c> plays "mus_harvest_loop" over "ambience_evening_loop".
    /// </summary>
    protected void SetSoundscape(string? tune, string? around = null)
    {
        if (tune is not null) Data.musicLoop = FindSound($"mus_{tune}_loop");
        if (around is not null) Data.ambientLoop = FindSound($"ambience_{around}_loop");
    }

    /// <summary>A sound of the set's own book, or else a shared one.</summary>
    protected SoundClip FindSound(string name) => Book?.Clip(name) ?? Sound.Clip(name);

    /// <summary>The sounds that play asks for by id: <c>Sounds().With&lt;AudioId&gt;()</c>.</summary>
    protected SoundBank AddSounds(string name = "Sounds") => new(this, Book, name);

    /// <summary>A spot that play knows: where somebody waits, lands or goes.</summary>
    protected Transform Mark(string name, Vector3 position = default, float yaw = FacingCamera, Transform? parent = null) =>
        Add(name, position, new(0, yaw, 0), parent: parent).Transform;

    /// <summary>A spot that older people, animals and bricks click onto.</summary>
    /// <param name="isSeat">People sit on it. On others they stand.</param>
    protected T Peg<T>(string name, Vector3 position = default, float yaw = FacingCamera, bool isSeat = true, Transform? parent = null)
        where T : BaseSnapPeg, new() =>
        Mark(name, position, yaw, parent).Add<T>(peg => peg.IsSitPegForHuman = isSeat);

    /// <summary>The same for the smaller figures.</summary>
    protected T Seat<T>(string name, Vector3 position = default, float yaw = FacingCamera, bool isSeat = true, Transform? parent = null)
        where T : AttachPoint, new() =>
        Mark(name, position, yaw, parent).Add<T>(seat =>
        {
            seat.shouldTriggerSit = isSeat;
            seat.Transform.KeepSizes();
        });

    /// <summary>Somebody of the older, rounder people, with a voice and a will of his own.</summary>
    /// <param name="moves">Movements that only this play set has.</param>
    protected T Person<T>(Appearance appearance, Vector3 position = default, float yaw = FacingCamera, float scale = 1,
        AnimatorController? moves = null, Transform? parent = null) where T : Human, new()
    {
        var body = Add(Toy.RoundPerson(appearance), position, yaw, scale, parent);
        if (moves is not null) body.Require<Animator>().Controller = moves;
        return body.WithCharacter<T>();
    }

    /// <summary>Somebody of the smaller figures, with a voice and a will of his own.</summary>
    protected T AddFigure<T>(Appearance appearance, Vector3 position = default, float yaw = FacingCamera, float scale = 1,
        Action<T>? set = null,
        Transform? parent = null)
        where T : MobbiTottle, new() =>
        Add(Toy.Person(appearance), position, yaw, scale, parent).WithFigure(set);

    /// <summary>Where the smaller figures walk about.</summary>
    protected AgentBounds AddAgentBounds(Vector3 centre, float width, float depth)
    {
        var floor = Add<AgentBounds>(centre, "Floor");
        floor.width = width;
        floor.depth = depth;
        return floor;
    }

    /// <summary>Something of the play set's own design, drawn in the units of toys.</summary>
    protected SceneObject AddCustom(string name, Vector3 position = default, float yaw = 0, Transform? parent = null)
    {
        var sceneObject = Add(name, position, new(0, yaw, 0), parent: parent);
        // Whatever it stands on has brought it to size.
        if (parent is null) sceneObject.Transform.Sizing = Sizing.Toy;
        return sceneObject;
    }

    /// <summary>Something asleep, for play to copy.</summary>
    protected static SceneObject AddTemplate(SceneObject sceneObject)
    {
        sceneObject.IsActive = false;
        return sceneObject;
    }

    /// <inheritdoc cref="AddTemplate(SceneObject)"/>
    protected SceneObject AddTemplate(string name) => AddTemplate(Add(name));

    /// <summary>Scenery that moves and sounds when it is touched, at each of some spots on the ground.</summary>
    protected void Scatter(IPrefab toy, string sound, float scale, params ReadOnlySpan<(float X, float Z)> spots)
    {
        foreach (var (x, z) in spots) Add(toy, new(x, 0, z), yaw: 12 * MathF.Sin(x * 7), scale).WithTapResponse(sound);
    }

    /// <summary>An effect that play starts.</summary>
    /// <param name="seconds">Until it ends by itself, if it does.</param>
    protected ParticleSystem Burst(ParticleEffect spray, Vector3 position, Transform parent, float scale = 1, float? seconds = null)
    {
        var system = Add(spray, position, scale: scale, parent: parent).Get<ParticleSystem>()!;
        system.Prewarms = false;
        system.PlaysOnStart = false;
        if (seconds is { } duration)
        {
            system.Loops = false;
            system.Duration = duration;
        }
        return system;
    }

    /// <summary>
    /// Confetti from three sides of the picture, whose edges it learns as soon as the view has arrived.
    /// </summary>
    protected CelebrationConfetti Confetti(float scale = 1)
    {
        var party = Add("Confetti");
        return party.Add<CelebrationConfetti>(confetti =>
        {
            Arrived += confetti.HandleOnTransitionComplete;
            confetti.activeSceneCheckObject = Data.Object;
            confetti.confettiLeft = Cannon(new(0, 0, -50));
            confetti.confettiCenter = Cannon(new(180, 0, 0));
            confetti.confettiRight = Cannon(new(0, 0, 50));
        });

        ParticleSystem Cannon(Vector3 angles) =>
            Add(ParticleEffect.Confetti, scale: scale, parent: Add("Cannon", default, angles, parent: party.Transform).Transform)
                .Require<ParticleSystem>();
    }
}
