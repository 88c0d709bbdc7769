namespace Mobbi.DoctorDoctor;

/// <summary>
/// Base class for the sub-scenes of the doctor play set. Adds shared elements, such as the camera, seats, figures and confetti.
/// </summary>
abstract class DoctorSubScene : SubScene
{
    protected void SetUpView(Vector3 camera, Vector3 pivot, string ambience, string? tune)
    {
        LookFrom(camera, pivot);
        ViewSettings.ambientLoop = DoctorSounds.Book.GetClip($"ambience_{ambience}_loop");
        if (tune is not null) ViewSettings.musicLoop = DoctorSounds.Book.GetClip(tune);
    }

    /// <summary>Adds a canvas of 2048 × 1536 units in front of the camera.</summary>
    public UiRect AddFlatCanvas(float distance) => AddCanvas("Sheet", new(2048, 1536), distance).Rect;

    /// <summary>Adds a stool, and returns the attach point of its seat.</summary>
    public T AddStool<T>(Vector3 position, Colour colour, float yaw) where T : AttachPoint, new()
    {
        AddTappableToy(Toy.Stool(colour), position, sound: "sfx_wood_knock");
        return AddAttachPoint<T>("Stool seat", position.Add(y: .84f), yaw);
    }

    /// <summary>Adds a prop that plays a sound when tapped.</summary>
    public SceneObject AddTappableToy(IPrefab toy, Vector3 position, string sound, float scale = 1, float yaw = 0) =>
        Add(toy, position, yaw, scale).AddTapResponse(sound).Object;

    /// <summary>Adds a custom model that only this scene uses.</summary>
    public SceneObject AddModel(string name, Action<MeshBuilder> draw, Vector3 position = default, Transform? parent = null) =>
        Add(SvgPictures.CreateToy(name, draw), position, parent: parent);

    /// <summary>Adds a figure to the room: the doctor, a parent or a kid.</summary>
    public T AddFigure<T>(CharacterId id, Vector3 position, bool isDraggable = true) where T : PracticeFigure, new()
    {
        var toy = Add(Toy.Person(DoctorCharacters.GetAppearance(id)), position, yaw: 180, name: id.ToString());
        toy.Add<MobbiTouchInput>().isDraggable = isDraggable;
        var figure = toy.AddFigure<T>();
        if (figure is ICharacter member) member.CharacterID = id;
        return figure;
    }

    /// <summary>Adds the walkable area of the floor.</summary>
    public AgentBounds AddFloorBounds(Vector3 centre, float width, float depth) =>
        Add("Walkable area", centre).Add<AgentBounds>(bounds =>
        {
            bounds.width = width;
            bounds.depth = depth;
        });

    protected ConfettiCelebration AddConfetti(Component controller)
    {
        var confetti = Add<ConfettiCelebration>();
        confetti.activeSceneCheckObject = controller.Object;
        confetti.confettiLeft = AddEmitter(new(-9, 3, -2), -45);
        confetti.confettiCenter = AddEmitter(new(0, 9, -2), 180);
        confetti.confettiRight = AddEmitter(new(9, 3, -2), 45);
        return confetti;

        ParticleSystem AddEmitter(Vector3 position, float tilt)
        {
            var emitter = Add(RewardPrefabs.ConfettiShower, position).Require<ParticleSystem>();
            emitter.SetTilt(tilt);
            return emitter;
        }
    }
}
