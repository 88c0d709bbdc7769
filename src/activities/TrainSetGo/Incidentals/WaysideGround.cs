using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>
/// A place on the open line, to be furnished around its own middle. That lies between the rails, which run straight along x there.
/// </summary>
sealed class WaysideGround(Scene scene, string name, int stretch)
{
    /// <summary>What passes under everything: a cab with its roof, and people on their seats.</summary>
    public const float Headroom = 6.6f;

    // Backwards the carriages come first, so that triggers have to reach further to the right.
    const float TriggerOffset = 3;

    public SceneObject Object { get; } = scene.Add(name, new(Railway.MiddleOf(stretch), 0, Railway.RailsZAt(Railway.MiddleOf(stretch))));

    public SceneObject Add(IPrefab toy, Vector3 position = default, float yaw = 0, float scale = 1) =>
        scene.Add(toy, position, yaw, scale, Object.Transform);

    /// <summary>Somebody or something that answers fingers and greets the train.</summary>
    public SceneObject AddNeighbour(Toy toy, Vector3 position, float yaw = 0, float scale = 1) =>
        Neighbour.AddTo(Add(toy, position, yaw, scale), toy);

    /// <summary>Sand, moss or mud on the ground: a flat oval with a wavy rim.</summary>
    public SceneObject AddPatch(Paint paint, Vector3 position, Vector2 radii, float height = .05f)
    {
        var patch = Object.AddChild("Patch", position);
        patch.AddRenderer(Model.Create(mesh =>
        {
            int parts = mesh.Steps(64, 32);
            float Wave(int i, int count) => MathF.Sin(i * count * MathF.Tau / parts);
            var rim = Angle.Directions(parts).Select((direction, i) => direction * radii * (1 + .06f * Wave(i, 5) + .04f * Wave(i, 3)));
            using (mesh.At(Vector3.Zero, pitch: 90)) mesh.In(paint).Extrude(Outline.SmoothClosed([.. rim]), 2 * height, height * .6f);
        }), RenderRole.Backdrop);
        return patch;
    }

    /// <summary>
    /// Notices the train when its front is about to come there. Any earlier, and it would all be over before the camera arrives.
    /// </summary>
    /// <param name="sound">Is heard then.</param>
    /// <param name="riders">What all who ride along do then.</param>
    public IncidentalTrigger_TSG Trigger(float x = 0, float radius = 9, string? sound = null, TottleAnimations? riders = null)
    {
        var trigger = Object.AddChild("Trigger", new(x + TriggerOffset, Tracks.Height, 0)).Add<IncidentalTrigger_TSG>();
        trigger.radius = radius;
        if (sound is not null) trigger.OnTrainEnter += trigger.Add<SfxIncidental_TSG>(it => it.sfxName = sound).TrainEnteredTrigger;
        if (riders is { } reaction)
            trigger.OnTrainEnter += trigger.Add<TottleReactionsIncidental_TSG>(it => it.tottleAnimation = reaction).TrainEnteredTrigger;
        return trigger;
    }

    /// <summary>Birds that rise together when the train comes to them.</summary>
    public void Flock(string call, params (string Species, Vector3 At, float Yaw)[] perches)
    {
        const float Size = 1.4f;
        var trigger = Trigger(perches.Average(static perch => perch.At.X), 10);
        trigger.OnTrainEnter += trigger.Add<BirdsIncidental_TSG>(flock => flock.birds = [.. perches.Select(Bird)]).TrainEnteredTrigger;

        IncidentalBird_TSG Bird((string Species, Vector3 At, float Yaw) perch)
        {
            var bird = Add(Toy.AnimalFigure(perch.Species), perch.At, perch.Yaw, Size);
            bird.Require<Animator>().Controller = BirdMoves.Bird;
            // Birds are small, and fingers are not.
            bird.Touchable(1 / Size, new(0, .8f / Size, 0));
            bird.Add<MobbiTouchInput>(input => input.IsDraggable = input.IsLongPressable = false);
            return bird.WithFigure<IncidentalBird_TSG>(figure =>
            {
                figure.flyAwaySfx = call;
                figure.groundLevel = perch.At.Y;
            });
        }
    }

    /// <summary>Knocks off what reaches above the <see cref="Headroom"/>, along so much of the rails.</summary>
    public void AddOverhang(float length)
    {
        const float Height = 2;
        var beam = Object.AddChild("Overhang", new(0, Headroom + Height / 2, 0)).WithBox(new(length, Height, 3), isTrigger: true);
        // Built bricks have no body, and of two who meet one needs one.
        beam.Add<PhysicsBody>(body => body.IsDynamic = false);
        beam.Add<OverhandTriggerEventHandler_TSG>();
    }
}
