namespace Mobbi.HomeSweetHome;

/// <summary>Storey of the tall house, with methods that add its rooms, residents and props.</summary>
/// <param name="number">Zero-based number of the storey, counted from the ground floor.</param>
sealed class Storey(SubScene scene, PortraitButtons buttons, int number)
{
    /// <summary>Height of a storey, in units.</summary>
    public const float Height = RoomsToys.Height / 2;

    /// <summary>Z coordinate of the plane in which the player drags figures.</summary>
    public const float DragZ = -.5f;

    /// <summary>Y coordinate of the floor.</summary>
    public float FloorY => number * Height;

    /// <summary>Places new objects on this storey, until the returned scope is disposed.</summary>
    public Scene.OriginScope Enter() => scene.WithOrigin(new(0, FloorY, 0));

    /// <summary>Makes an object react to taps, but not to drags.</summary>
    public static void AddTapInput(SceneObject sceneObject) => sceneObject.Add<MobbiTouchInput>().isDraggable = false;

    /// <summary>Adds a room, and a button with a portrait of its resident that moves the camera to the room.</summary>
    public CameraIntrestPoint_ROOM AddRoom(string name, IPrefab resident, Model shell, bool isAnimal = false)
    {
        var room = scene.Add<CameraIntrestPoint_ROOM>(name: name);
        scene.Add($"{name} shell").AddRenderer(shell, RenderRole.Backdrop).Transform.Sizing = Sizing.Toy;
        scene.Add($"{name} floor").WithBoxCollider(new(9.4f, .5f, 4), new(0, -.25f, .2f));
        buttons.Add(room, name, resident, isAnimal);
        return room;
    }

    /// <summary>Adds a person who lives in a room.</summary>
    public T AddResident<T>(CameraIntrestPoint_ROOM room, Appearance appearance, float x, float yaw = SubScene.FacingCamera)
        where T : RoomTottle, new()
    {
        var resident = scene.AddFigure<T>(appearance, new(x, 0, DragZ), yaw, configure: PlaceInRoom);
        room.tottles.Add(resident);
        return resident;
    }

    /// <summary>Adds an animal that lives in a room.</summary>
    /// <param name="animatorController">Animator controller with special animations, or null for the default one.</param>
    public T AddPet<T>(CameraIntrestPoint_ROOM room, string species, Vector3 position, AnimatorController? animatorController = null)
        where T : RoomTottle, new()
    {
        var pet = scene.Add(Toy.AnimalFigure(species), position, SubScene.FacingCamera, scale: 1.25f).AddFigure<T>(PlaceInRoom);
        if (animatorController is not null) pet.Require<Animator>().Controller = animatorController;
        room.tottles.Add(pet);
        return pet;
    }

    /// <summary>Adds a prop to a room. Figures can hold it.</summary>
    public T AddProp<T>(CameraIntrestPoint_ROOM room, IPrefab toy, Vector3 position, float yaw = 0, float scale = 1,
        Action<T>? configure = null)
        where T : RoomProp, new()
    {
        var newProp = CreateProp(toy, position, yaw, scale, configure);
        room.baseProps.Add(newProp);
        return newProp;
    }

    /// <summary>Adds a prop to the scene without assigning it to a room.</summary>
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
