using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Place beside the open railway line, with methods to add objects to it. Positions are relative to the middle of the track, which runs
/// straight along the x axis here.
/// </summary>
/// <param name="section">Index of the railway section.</param>
sealed class WaysideGround(Scene scene, string name, int section)
{
    /// <summary>Clearance under all obstacles above the track, in units. Enough for a cab with a roof and seated riders.</summary>
    public const float Headroom = 6.6f;

    // Distance by which trigger colliders are moved to the right, in units. When the train drives backwards, its carriages arrive before
    // the engine, which triggers detect.
    const float TriggerOffset = 3;

    public SceneObject Object { get; } =
        scene.Add(name, new(Railway.GetSectionCentreX(section), 0, Railway.GetRailsZ(Railway.GetSectionCentreX(section))));

    public SceneObject Add(IPrefab toy, Vector3 position = default, float yaw = 0, float scale = 1) =>
        scene.Add(toy, position, yaw, scale, Object.Transform);

    /// <summary>Adds a toy that reacts to taps. People and animals also greet the passing train.</summary>
    public SceneObject AddTappableToy(Toy toy, Vector3 position, float yaw = 0, float scale = 1) =>
        TrainGreeter.MakeResponsive(Add(toy, position, yaw, scale), toy);

    /// <summary>Adds a patch of ground, such as sand, moss or mud: a flat ellipse with a wavy edge.</summary>
    /// <param name="radii">Radii of the ellipse, along the x and z axes.</param>
    public SceneObject AddPatch(Paint paint, Vector3 position, Vector2 radii, float height = .05f)
    {
        var model = Model.Create(mesh =>
        {
            var rim = Outline.SmoothClosed(CreateWavyRim(radii, segments: mesh.GetStepCount(64, min: 32)));
            using (mesh.PushTransform(Vector3.Zero, pitch: 90)) mesh.SetPaint(paint).AddExtruded(rim, 2 * height, height * .6f);
        });
        var patch = Object.AddChild("Patch", position);
        patch.AddRenderer(model, RenderRole.Backdrop);
        return patch;
    }

    static Vector2[] CreateWavyRim(Vector2 radii, int segments)
    {
        return [.. Angle.Directions(segments).Select((direction, i) => direction * radii * (1 + .06f * Wave(i, 5) + .04f * Wave(i, 3)))];

        float Wave(int i, int count) => MathF.Sin(i * count * MathF.Tau / segments);
    }

    /// <summary>Adds a trigger that detects the train just before it arrives, so that the reaction happens on-screen.</summary>
    /// <param name="sound">Name of the sound to play, or null for none.</param>
    /// <param name="riderAnimation">Reaction of the riders on the train, or null for none.</param>
    public IncidentalTrigger_TSG AddTrigger(float x = 0, float radius = 9, string? sound = null, TottleAnimations? riderAnimation = null)
    {
        var trigger = Object.AddChild("Trigger", new(x + TriggerOffset, RailwayTracks.TrainHeight, 0)).Add<IncidentalTrigger_TSG>();
        trigger.radius = radius;
        if (sound is not null)
        {
            var effect = trigger.Add<SfxIncidental_TSG>(incidental => incidental.sfxName = sound);
            trigger.OnTrainEnter += effect.TrainEnteredTrigger;
        }
        if (riderAnimation is { } animation)
        {
            var reaction = trigger.Add<TottleReactionsIncidental_TSG>(incidental => incidental.tottleAnimation = animation);
            trigger.OnTrainEnter += reaction.TrainEnteredTrigger;
        }
        return trigger;
    }

    /// <summary>Adds a flock of birds that takes off when the train approaches.</summary>
    /// <param name="call">Name of the sound that each bird makes when it takes off.</param>
    /// <param name="perches">Species, position and yaw of each bird.</param>
    public void AddFlock(string call, params (string Species, Vector3 Position, float Yaw)[] perches)
    {
        const float Size = 1.4f;
        var trigger = AddTrigger(perches.Average(static perch => perch.Position.X), radius: 10);
        var flock = trigger.Add<BirdsIncidental_TSG>(incidental => incidental.birds = [.. perches.Select(AddBird)]);
        trigger.OnTrainEnter += flock.TrainEnteredTrigger;

        IncidentalBird_TSG AddBird((string Species, Vector3 Position, float Yaw) perch)
        {
            var bird = Add(Toy.AnimalFigure(perch.Species), perch.Position, perch.Yaw, Size);
            bird.Require<Animator>().Controller = BirdAnimators.Bird;
            // The collider is larger than the bird, because fingers are.
            bird.AddTouchArea(1 / Size, new(0, .8f / Size, 0));
            bird.Add<MobbiTouchInput>(input =>
            {
                input.IsLongPressable = false;
                input.IsDraggable = false;
            });
            return bird.AddFigure<IncidentalBird_TSG>(figure =>
            {
                figure.flyAwaySfx = call;
                figure.groundLevel = perch.Position.Y;
            });
        }
    }

    /// <summary>Adds an obstacle above the track that knocks off all bricks above the <see cref="Headroom"/>.</summary>
    /// <param name="length">Length along the track, in units.</param>
    public void AddOverhang(float length)
    {
        const float Height = 2;
        var beam = Object.AddChild("Overhang", new(0, Headroom + Height / 2, 0)).WithBoxCollider(new(length, Height, 3), isTrigger: true);
        // A trigger needs a rigid body on one of the two colliders, and attached bricks have none.
        beam.Add<PhysicsBody>(body => body.IsDynamic = false);
        beam.Add<OverhandTriggerEventHandler_TSG>();
    }
}
