namespace Mobbi.PlayHouse;

/// <summary>
/// Base class for places in the kitchen that hold one piece of food, such as the sink or the oven. Characters walk there to put down or
/// fetch food.
/// </summary>
class KitchenActivity : Component, IFoodPlace, IPointerClick
{
    public KitchenController room = null!;

    /// <summary>Point at which characters stand while they put down, fetch or prepare food here.</summary>
    public Transform floorMark = null!;

    /// <summary>Parent of the food at this place.</summary>
    public Transform foodItemSnapParent = null!;

    /// <summary>Whether children may fetch food from this place.</summary>
    public bool IsExecutableByChild = true;

    /// <summary>Whether food becomes ready to serve at this place, because it is cooked, baked or washed.</summary>
    public bool IsProcessingFood;

    public FoodItem[] respawningFoodPrefabs = [];

    /// <summary>Whether food respawns at this place after it has been taken.</summary>
    public bool IsRespawningFood;

    /// <summary>Delay before food respawns at this place, in seconds.</summary>
    public float respawnDelay = 8;

    public Area activeInArea;
    public SoundSource aSource = null!;

    int respawnPointer;

    public virtual Transform FloorMark => floorMark;

    /// <summary>
    /// Penalty that is added to the squared distance when a character chooses the nearest place for food. Higher values make this place
    /// less attractive.
    /// </summary>
    public virtual float DistancePenalty => 0;

    public Transform FoodParent => foodItemSnapParent;

    public FoodItem? Food => foodItemSnapParent.Children is [var first, ..] ? first.Get<FoodItem>() : null;

    public bool IsInActiveArea => activeInArea == Area.Both || activeInArea == room.ActiveArea;

    public void OnPointerClick(PointerEvent pointer) => OnTap();

    public virtual void OnTap() => CallNearestCharacter(canChildrenFetch: true);

    /// <summary>
    /// Called when a character has arrived at this place: puts down the character's food, or gives the character the food that is here.
    /// </summary>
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

    /// <summary>Puts food at this place, and discards any previous food.</summary>
    public virtual void AssignItem(FoodItem food)
    {
        Food?.DetachAndDestroy();
        food.AttachTo(foodItemSnapParent, food.PickRefTransform(this));
    }

    /// <summary>
    /// Called when food has been taken from this place: adds new food after a delay if <see cref="IsRespawningFood"/> is set.
    /// </summary>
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

    /// <summary>Calls the nearest character to fetch the food at this place, or to bring food if there is none.</summary>
    protected void CallNearestCharacter(bool canChildrenFetch)
    {
        var character = Food is null
            ? room.GetClosestCharacterWithItemInHands(floorMark.Position, includeChildren: true)
            : room.GetClosestCharacterWithFreeHands(floorMark.Position, canChildrenFetch);
        character?.GoToActivity(this);
    }

    /// <summary>Spawns food at this place if there is none. Every prefab is used once before any prefab is repeated.</summary>
    protected void SpawnFood()
    {
        if (Food is not null) return;
        if (respawnPointer == 0) GameRandom.Shuffle(respawningFoodPrefabs);
        var prefab = respawningFoodPrefabs[respawnPointer];
        respawnPointer = (respawnPointer + 1) % respawningFoodPrefabs.Length;
        AssignItem(prefab.Object.Copy(isActive: true).Require<FoodItem>());
    }
}
