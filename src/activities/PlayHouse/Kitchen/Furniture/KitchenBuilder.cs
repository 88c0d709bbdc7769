using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>Builds the furniture along the kitchen's back wall, including doors, colliders and the spots where characters stand.</summary>
sealed class KitchenBuilder(HouseRoom scene, KitchenController room, SoundSource sounds)
{
    /// <summary>Z coordinate of the furniture along the kitchen's back wall.</summary>
    public const float FurnitureZ = 1.15f;

    /// <summary>Z coordinate of characters using the kitchen furniture.</summary>
    public const float WorkerZ = .1f;

    public HouseRoom Scene => scene;
    public KitchenController Room => room;
    public SoundSource Sounds => sounds;

    /// <summary>Adds a piece of furniture or an appliance that can hold food.</summary>
    /// <param name="sound">Sound played when the furniture is tapped.</param>
    /// <param name="height">Height of the collider, in units. The food sits above the collider.</param>
    public T AddActivity<T>(string name, Model model, string sound, float x, float width, float height, Vector3 foodPosition)
        where T : KitchenActivity, new()
    {
        var sceneObject = scene.AddFurniture(name, model, new(x, 0, FurnitureZ))
            .WithBoxCollider(new(width, height, 1), new(0, height / 2, 0)).WithRattle(sound);
        var activity = sceneObject.Add<T>();
        activity.room = room;
        activity.aSource = sounds;
        // Characters stand beside the furniture, so that the player can see the food.
        activity.floorMark = scene.AddMarker($"{name} position", new(x - .72f, 0, WorkerZ), yaw: 0);
        activity.foodItemSnapParent = sceneObject.AddChild($"{name} food anchor", foodPosition).Transform;
        return activity;
    }

    /// <summary>Adds a hinged door to an appliance, such as the fridge.</summary>
    /// <param name="hinge">Position of the lower hinge-side corner of the door, relative to the appliance.</param>
    public void AddDoor(DoorActivity doorActivity, Model model, Vector3 hinge, float width, float height)
    {
        var sceneObject = doorActivity.Object.AddChild($"{doorActivity.Name} door", hinge).WithModel(model)
            .WithBoxCollider(new(width, height, .18f), new(-width / 2, height / 2, 0));
        sceneObject.Add<PointerRelay>().Down = _ => doorActivity.HandleDoorPressed();
        doorActivity.door = AddHingedDoor<HingedDoor>(sceneObject);
        doorActivity.activeInArea = Area.Both;
        doorActivity.respawnDelay = 0;
        doorActivity.floorMarkForDiner =
            scene.AddMarker("Diner position", doorActivity.Transform.Position with { Z = WorkerZ - .3f }, yaw: 0);
        AddPrompt(sceneObject, doorActivity.PromptAndClose);
    }

    T AddHingedDoor<T>(SceneObject leaf) where T : HingedDoor, new() => leaf.Add<T>(door =>
    {
        door.aSource = sounds;
        door.openClip = GetClip("door_open");
        door.closeClip = GetClip("door_close");
    });

    /// <summary>Adds a window or glazed door that swings open when tapped.</summary>
    /// <param name="hinge">Position of the lower hinge-side corner.</param>
    public KitchenWindow AddHingedWindow(string name, Vector3 hinge, float width, float height, Colour colour)
    {
        var sash = scene.AddFurniture(name, HouseModels.CreateSash(width, height, rows: 2, colour), hinge)
            .WithBoxCollider(new(width, height, .2f), new(-width / 2, height / 2, 0));
        var window = AddHingedDoor<KitchenWindow>(sash);
        window.fullyOpenAngle = new(0, -100, 0);
        return window;
    }

    /// <summary>Registers an object that can prompt an idle player.</summary>
    /// <param name="prompt">Plays the prompt, such as a wave at the player.</param>
    public void AddPrompt(SceneObject sceneObject, Action prompt) => sceneObject.Add<TimeOutPromptElement>(element =>
    {
        element.manager = room.prompts;
        element.Renderer = sceneObject.Require<Renderer>();
        element.DoPrompt = prompt;
    });
}
