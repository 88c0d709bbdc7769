namespace Mobbi.TrainSetGo;

/// <summary>
/// A place on the open line, to be furnished around its own middle. That lies between the rails, which run straight along x there.
/// </summary>
sealed class WaysideGround(Scene scene, string name, int stretch)
{
    /// <summary>What passes under everything: a cab with its roof, and people on their seats.</summary>
    public const float Headroom = 6.6f;

    // Backwards the carriages come first, so that triggers have to reach further to the right.
    const float Backwards = 3;

    public SceneObject Object { get; } = scene.Add(name, new(Railway.MiddleOf(stretch), 0, Railway.DepthAt(Railway.MiddleOf(stretch))));

    public SceneObject Add(IDesign toy, Vector3 at = default, float yaw = 0, float scale = 1, string? name = null) =>
        scene.Add(toy, at, yaw, scale, Object.Transform, name);

    /// <summary>Something too large or too flat to be played with. Fingers go through it.</summary>
    public SceneObject Lay(string name, Model model, Vector3 at = default, float yaw = 0, Role role = Role.Toy) =>
        Add(new Toy { Name = name, Model = model, Role = role, Solids = [] }, at, yaw);

    public Lively Prop(Toy toy, Vector3 at, float yaw = 0, float scale = 1, string sound = "sfx_boing_small") =>
        Add(toy, at, yaw, scale).Answers(sound);

    public Lively Plant(Toy toy, Vector3 at, float scale = 1) => Prop(toy, at, 0, scale, "sfx_leaves_rustle");

    public Lively Animal(string species, Vector3 at, float yaw, float scale = 1) =>
        Prop(Toy.Animal(species), at, yaw, scale, $"vo_{species}");

    /// <summary>Somebody who stays here, and greets whoever taps.</summary>
    public SceneObject Onlooker(Look look, Vector3 at, float yaw = 180) =>
        Prop(Toy.Person(look), at, yaw, sound: Voice.Of(look).Saying("wave")).Object;

    /// <summary>
    /// Notices the train when its front is about to come there. Any earlier, and it would all be over before the camera arrives.
    /// </summary>
    public IncidentalTrigger_TSG Trigger(float x = 0, float radius = 9) =>
        Object.Child("Trigger", new(x + Backwards, Tracks.Height, 0)).With<IncidentalTrigger_TSG>(trigger => trigger.radius = radius);

    /// <summary>Birds that rise together when the train comes to them.</summary>
    public IncidentalTrigger_TSG Flock(string call, float scale, params (string Species, Vector3 At, float Yaw)[] perches)
    {
        var trigger = Trigger(perches.Average(static perch => perch.At.X), 10);
        var flock = trigger.With<BirdsIncidental_TSG>(flock => flock.birds = [.. perches.Select(Bird)]);
        trigger.OnTrainEnter += flock.TrainEnteredTrigger;
        return trigger;

        IncidentalBird_TSG Bird((string Species, Vector3 At, float Yaw) perch)
        {
            var bird = Add(Toy.AnimalFigure(perch.Species), perch.At, perch.Yaw, scale);
            bird.The<Animator>().Controller = BirdMoves.Bird;
            // Birds are small, and fingers are not.
            bird.Touchable(1 / scale, new(0, .8f / scale, 0));
            bird.With<MobbiTouchInput>(input => input.IsDraggable = input.IsLongPressable = false);
            return bird.WithFigure<IncidentalBird_TSG>(figure =>
            {
                figure.flyAwaySfx = call;
                figure.groundLevel = perch.At.Y;
            });
        }
    }

    /// <summary>Knocks off what reaches above the <see cref="Headroom"/>, along so much of the rails.</summary>
    public void Overhang(float length)
    {
        const float High = 2;
        var beam = Object.Child("Overhang", new(0, Headroom + High / 2, 0));
        beam.Boxed(new(length, High, 3), isTrigger: true);
        // Built bricks have no body, and of two who meet one needs one.
        beam.With<Body>(body => body.IsFree = false);
        beam.With<OverhandTriggerEventHandler_TSG>();
    }
}
