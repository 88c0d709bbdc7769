namespace Mobbi.DoctorDoctor;

/// <summary>What all rooms are furnished with: a near camera, windows that open, stools, figures and confetti.</summary>
abstract class PracticeRoom : SubScene
{
    protected void Frame(Vector3 camera, Vector3 pivot, string ambience, string? tune)
    {
        LookFrom(camera, pivot);
        Data.ambientLoop = DoctorSounds.Book.Clip($"ambience_{ambience}_loop");
        if (tune is not null) Data.musicLoop = DoctorSounds.Book.Clip(tune);
    }

    protected UiRect AddSheet(float distance) => AddCanvas("Sheet", new(2048, 1536), distance).Rect;

    protected Transform Mark(string name, Vector3 at, float yaw = 180) => Add(name, at, new(0, yaw, 0)).Transform;

    protected T Seat<T>(string name, Vector3 at, float yaw = 180, bool sits = true) where T : AttachPoint, new() =>
        Mark(name, at, yaw).With<T>(seat => seat.shouldTriggerSit = sits);

    protected T Stool<T>(Vector3 at, Colour colour, float yaw) where T : AttachPoint, new()
    {
        Ornament(Toy.Stool(colour), at, "sfx_wood_knock");
        return Seat<T>("Stool seat", at.Add(y: .84f), yaw);
    }

    protected SceneObject Ornament(IDesign toy, Vector3 at, string sound, float scale = 1, float yaw = 0) =>
        Add(toy, at, yaw, scale).Answers(sound).Object;

    protected SceneObject Fitting(string name, Action<MeshBuilder> draw, Vector3 at = default, Transform? parent = null) =>
        Add(Sketch.Moulded(name, draw), at, parent: parent);

    protected T Figure<T>(CharacterId id, Vector3 at, bool isDraggable = true) where T : PracticeFigure, new()
    {
        var toy = Add(Toy.Person(Likeness.Of(id)), at, yaw: 180, name: id.ToString());
        toy.With<MobbiTouchInput>().isDraggable = isDraggable;
        var figure = toy.WithFigure<T>();
        if (figure is ICharacter member) member.id = id;
        return figure;
    }

    protected AgentBounds Floor(Vector3 middle, float width, float depth) => Add("Floor to walk on", middle).With<AgentBounds>(bounds =>
    {
        bounds.width = width;
        bounds.depth = depth;
    });

    /// <summary>Two leaves that swing into the room.</summary>
    protected IEnumerable<TappableWindowOrDoor> Casements(WallWindow hole, float wall, Colour colour) => ((float[])[-1, 1]).Select(side =>
    {
        float wide = hole.Wide / 2, middle = -side * wide / 2;
        var leaf = Fitting("Window", b =>
        {
            using var _ = b.At(middle, 0, 0);
            b.In(colour).Cutout(Shapes.Box(b, wide, hole.High), .2f, .06f, Shapes.Box(b, wide - .5f, hole.High - .5f, low: .25f));
            b.Box(0, hole.High * .68f, 0, new(wide - .2f, .14f, .14f), .04f);
            b.In(Palette.Honey).Ball(new(middle + side * .14f, hole.High * .4f, -.2f), .14f, 4);
        }, new(hole.X + side * wide, hole.Sill, wall - .3f));
        return leaf.Boxed(new(wide, hole.High, .3f), new(middle, hole.High / 2, 0)).With<TappableWindowOrDoor>(window =>
        {
            window.swingingTransform = leaf.Transform;
            window.openRotation = new(0, -side * 75, 0);
        });
    });

    protected ConfettiCelebration AddConfetti(Component controller)
    {
        var confetti = Add<ConfettiCelebration>();
        confetti.activeSceneCheckObject = controller.Object;
        confetti.confettiLeft = Emitter(new(-9, 3, -2), -45);
        confetti.confettiCenter = Emitter(new(0, 9, -2), 180);
        confetti.confettiRight = Emitter(new(9, 3, -2), 45);
        return confetti;

        ParticleSystem Emitter(Vector3 at, float tilt)
        {
            var emitter = Add(CureDesigns.Shower, at).Get<ParticleSystem>()!;
            emitter.Tilt(tilt);
            return emitter;
        }
    }
}
