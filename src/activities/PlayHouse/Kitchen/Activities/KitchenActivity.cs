namespace Mobbi.PlayHouse;

/// <summary>
/// Base class for furniture and appliances that hold one food item, such as the sink or the oven. Characters walk there to put down or
/// fetch food.
/// </summary>
class KitchenActivity : Component, IFoodPlace, IPointerClick
{
    public KitchenController room = null!;

    /// <summary>Spot on the floor where characters stand to put down, fetch or prepare food here.</summary>
    public Transform floorMark = null!;

    /// <summary>Parent transform for the food placed here.</summary>
    public Transform foodItemSnapParent = null!;

    /// <summary>Whether kids may fetch food from here.</summary>
    public bool IsExecutableByChild = true;

    /// <summary>Whether food is cooked, baked or washed here, which makes it ready to serve.</summary>
    public bool IsProcessingFood;

    public FoodItem[] respawningFoodPrefabs = [];

    /// <summary>Whether food respawns here after it has been taken.</summary>
    public bool IsRespawningFood;

    /// <summary>Delay before food respawns here, in seconds.</summary>
    public float respawnDelay = 8;

    public Area activeInArea;
    public SoundSource aSource = null!;

    int respawnPointer;

    public virtual Transform FloorMark => floorMark;

    /// <summary>
    /// Penalty added to the squared distance when a character looks for the nearest place for food. Higher values make this place less
    /// attractive.
    /// </summary>
    public virtual float DistancePenalty => 0;

    public Transform FoodParent => foodItemSnapParent;

    public FoodItem? Food => foodItemSnapParent.Children is [var first, ..] ? first.Get<FoodItem>() : null;

    public bool IsInActiveArea => activeInArea == Area.Both || activeInArea == room.ActiveArea;

    public void OnPointerClick(PointerEvent pointer) => OnTap();

    public virtual void OnTap() => CallNearestCharacter(canChildrenFetch: true);

    /// <summary>Called when a character arrives here. Puts down the character's food, or hands them the food that is here.</summary>
    public virtual void CharacterReachedActivityFloorMark(KitchenCharacter character)
    {
        if (character.Food is { } brought && Food is null)
        {
            AssignItem(brought);
            character.ReleaseItem();
        }
        else if (character.Food is null && Food is { IsDragged: false } fetched)
        {
            character.Take(fetched);
            ItemTaken(fetched);
            character.StepBackWithItem();
        }
    }

    /// <summary>Places food here and discards any previous food.</summary>
    public virtual void AssignItem(FoodItem food)
    {
        Food?.DetachAndDestroy();
        food.HopTo(foodItemSnapParent, food.PickRefTransform(this));
    }

    /// <summary>Called when food has been taken from here. Respawns food after a delay if <see cref="IsRespawningFood"/> is set.</summary>
    public virtual void ItemTaken(FoodItem food)
    {
        if (IsRespawningFood) RespawnFood();
    }

    public void RespawnFood() => After(respawnDelay, SpawnFood);

    public virtual void FoodHoveredOver() { }

    public virtual void FoodHoveredAway() { }

    public virtual void DraggedItemSnappedAway(FoodItem food) { }

    void IFoodPlace.HandleSnappedAway(DraggableFood food) => DraggedItemSnappedAway((FoodItem)food);

    void IFoodPlace.HandleHoveredOver() => FoodHoveredOver();

    void IFoodPlace.HandleHoveredAway() => FoodHoveredAway();

    void IFoodPlace.Take(DraggableFood food) => AssignItem((FoodItem)food);

    /// <summary>
    /// Calls the nearest suitable character to fetch the food from here, or to bring food if there is none. Has no effect while somebody is
    /// cooking or washing food here.
    /// </summary>
    protected void CallNearestCharacter(bool canChildrenFetch)
    {
        if (Array.Exists(room.KitchenCharacters, character => character.CurrentKitchenActivity == this)) return;
        var character = Food is null
            ? room.GetClosestCharacterWithItemInHands(floorMark.Position, includeChildren: true)
            : room.GetClosestCharacterWithFreeHands(floorMark.Position, canChildrenFetch);
        character?.GoToActivity(this);
    }

    /// <summary>Spawns food here if there is none. Uses every prefab once before repeating any.</summary>
    protected void SpawnFood()
    {
        if (Food is not null) return;
        if (respawnPointer == 0) GameRandom.Shuffle(respawningFoodPrefabs);
        var prefab = respawningFoodPrefabs[respawnPointer];
        respawnPointer = (respawnPointer + 1) % respawningFoodPrefabs.Length;
        var food = prefab.Object.Copy(isActive: true).Require<FoodItem>();
        food.Transform.Position = foodItemSnapParent.Position;
        AssignItem(food);
    }
}
