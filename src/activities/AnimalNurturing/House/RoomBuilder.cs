namespace Mobbi.AnimalNurturing;

/// <summary>Builds a room of the pet's house, with a spot for the pet and four picture bricks.</summary>
sealed class RoomBuilder(SubScene scene, RoomState state)
{
    /// <summary>Z coordinate of the back walls of the rooms.</summary>
    public const float BackZ = 4.2f;

    /// <summary>Z coordinate of the picture bricks, which are in front of the pet.</summary>
    const float BricksZ = -2.6f;

    /// <summary>Adds an unfurnished room, which is initially inactive.</summary>
    public AN_HouseAttachPoint AddRoom(LightingPreset lighting, string ambience, Vector3 petPosition, Vector3 thoughtPosition)
    {
        var room = scene.MakeTemplate($"{state}").Add<AN_HouseAttachPoint>();
        room.stage = scene.LightingZone;
        room.lighting = lighting;
        room.ambience = ambience;
        room.petAttachPoint = scene.AddMarker("Pet attach point", petPosition, yaw: 0, parent: room.Transform);
        room.thoughtBubblePivot = scene.AddMarker("Thoughts", thoughtPosition, yaw: 0, parent: room.Transform);
        return room;
    }

    /// <summary>Adds one of a room's four picture bricks.</summary>
    /// <param name="slot">Index of the brick, from left to right. The pet is between the second and the third brick.</param>
    public T AddBrick<T>(int slot, string name, Texture texture, Wish? grantedWish = null) where T : HouseBrick, new()
    {
        const float BrickSpacing = 2.1f, LeftBricksX = -5.4f, RightBricksX = -.9f;
        bool isLeftOfPet = slot < 2;
        float x = (isLeftOfPet ? LeftBricksX : RightBricksX) + BrickSpacing * slot;
        var sceneObject = scene.Add($"{name} brick", new(x, 0, BricksZ));
        sceneObject.WithModel(HouseToys.PictureBrick, RoomColours.GetColour(state));
        sceneObject.AddTouchArea(HouseToys.BrickSize + new Vector3(.1f, .3f, 0), new(0, HouseToys.BrickSize.Y / 2 + .1f, 0));
        return sceneObject.Add<T>(brick =>
        {
            brick.GrantedWish = grantedWish;
            brick.decalSprites.Add(AddPicture(sceneObject, texture, isFront: true));
        });
    }

    /// <summary>Adds a picture brick that grants a wish of the pet and shows what the pet wishes for.</summary>
    public T AddWishBrick<T>(int slot, Wish wish) where T : HouseBrick, new() =>
        AddBrick<T>(slot, $"{wish}", WishPictures.GetPicture(wish), wish);

    /// <summary>Makes a picture brick wobble when the player taps the matching piece of furniture.</summary>
    public static void LinkToBrick(HouseBrick brick, SceneObject furniture, string sound, string? movement = null) =>
        furniture.AddTapResponse(sound, movement).Tapped += brick.ShakeAsPrompt;

    /// <summary>Adds a picture to the front or the back of a brick.</summary>
    public static SpriteRenderer AddPicture(SceneObject brick, Texture texture, bool isFront)
    {
        float z = isFront ? -.54f : .54f;
        float yaw = isFront ? 0 : 180;
        return brick.AddChild("Picture", new(0, .86f, z), new(0, yaw, 0)).AddRenderer(texture, new(1.3f));
    }

    /// <summary>Adds an inactive prefab, such as food or a heart, whose instances fly to or around the pet.</summary>
    public SceneObject AddFlyingToy(IPrefab toy, float scale) => SubScene.MakeTemplate(scene.Add(toy, scale: scale).DisableColliders());
}
