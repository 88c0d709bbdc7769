namespace Mobbi.HomeSweetHome;

/// <summary>Adds rooms, residents and props on a storey of the tall house.</summary>
/// <param name="number">Storey number. 0 is the ground floor.</param>
sealed class Storey(SubScene scene, PortraitButtons buttons, int number)
{
    /// <summary>Height of a storey, in units.</summary>
    public const float Height = RoomsToys.Height / 2;

    /// <summary>Z coordinate of the figures' drag plane.</summary>
    public const float DragZ = -.5f;

    /// <summary>Y coordinate of the storey's floor.</summary>
    public float FloorY => number * Height;

    /// <summary>Makes positions of new objects relative to this storey, until the returned scope is disposed.</summary>
    public Scene.OriginScope Enter() => scene.WithOrigin(new(0, FloorY, 0));

    /// <summary>Makes an object tappable but not draggable.</summary>
    public static void AddTapInput(SceneObject sceneObject) => sceneObject.Add<MobbiTouchInput>().isDraggable = false;

    /// <summary>Adds a room, and a button with its resident's portrait that moves the camera there.</summary>
    /// <param name="shell">3D model of the storey's floor and side walls.</param>
    public CameraIntrestPoint_ROOM AddRoom(string name, IPrefab resident, Model shell, bool isAnimal = false)
    {
        var room = scene.Add<CameraIntrestPoint_ROOM>(name: name);
        scene.Add($"{name} shell").AddRenderer(shell, RenderRole.Backdrop).Transform.Sizing = Sizing.Toy;
        scene.Add($"{name} floor").WithBoxCollider(new(9.4f, .5f, 4), new(0, -.25f, .2f));
        buttons.Add(room, name, resident, isAnimal);
        return room;
    }

    /// <summary>Adds a human resident to a room.</summary>
    public T AddResident<T>(CameraIntrestPoint_ROOM room, Appearance appearance, float x, float yaw = SubScene.FacingCamera)
        where T : RoomTottle, new()
    {
        var resident = scene.AddFigure<T>(appearance, new(x, 0, DragZ), yaw, configure: PlaceInRoom);
        room.tottles.Add(resident);
        return resident;
    }

    /// <summary>Adds a pet to a room.</summary>
    /// <param name="species">Name of the animal, such as <c>"cat"</c>.</param>
    /// <param name="animatorController">Animator controller with special animations, or null for the default one.</param>
    public T AddPet<T>(CameraIntrestPoint_ROOM room, string species, Vector3 position, AnimatorController? animatorController = null)
        where T : RoomTottle, new()
    {
        var pet = scene.Add(Toy.AnimalFigure(species), position, SubScene.FacingCamera, scale: 1.25f).AddFigure<T>(PlaceInRoom);
        if (animatorController is not null) pet.Require<Animator>().Controller = animatorController;
        room.tottles.Add(pet);
        return pet;
    }

    /// <summary>Adds a prop that characters can hold to a room.</summary>
    public T AddProp<T>(CameraIntrestPoint_ROOM room, IPrefab toy, Vector3 position, float yaw = 0, float scale = 1,
        Action<T>? configure = null)
        where T : RoomProp, new()
    {
        var newProp = CreateProp(toy, position, yaw, scale, configure);
        room.baseProps.Add(newProp);
        return newProp;
    }

    /// <summary>Creates a prop that characters can hold, without adding it to a room.</summary>
    public T CreateProp<T>(IPrefab toy, Vector3 position, float yaw = 0, float scale = 1, Action<T>? configure = null)
        where T : RoomProp, new() =>
        scene.Add(toy, position, yaw, scale).Add<T>(prop =>
        {
            prop.draggingPlane = new(0, 0, DragZ - .3f);
            prop.dragRotation = new(0, yaw, 0);
            prop.holdPosition = HoldPosition.BothHands;
            prop.groundLevel = FloorY;
            prop.promptSound = SFX.default_prompt_01;
            configure?.Invoke(prop);
        });

    void PlaceInRoom(RoomTottle tottle)
    {
        tottle.groundLevel = FloorY;
        tottle.zDraggingPlane = DragZ;
    }
}
