namespace Mobbi.PlayHouse;

/// <summary>Base class for places in the kitchen that hold one piece of food. Characters walk there to bring food or to fetch it.</summary>
class KitchenActivity : Component, IFoodPlace, IPointerClick
{
    public KitchenController room = null!;

    /// <summary>Point at which characters stand while they use the place.</summary>
    public Transform floorMark = null!;

    /// <summary>Parent of the food.</summary>
    public Transform foodItemSnapParent = null!;

    /// <summary>Whether children may fetch food here.</summary>
    public bool IsExecutableByChild = true;

    /// <summary>Whether food becomes ready to serve here.</summary>
    public bool IsProcessingFood;

    public FoodItem[] respawningFoodPrefabs = [];

    /// <summary>Whether new food appears after the old food has been taken.</summary>
    public bool IsRespawningFood;

    /// <summary>Seconds until new food appears.</summary>
    public float respawnDelay = 8;

    public Area activeInArea;
    public SoundSource aSource = null!;

    int respawnPointer;

    public virtual Transform FloorMark => floorMark;

    /// <summary>Added to the squared distance when characters choose where to go.</summary>
    public virtual float DistancePenalty => 0;

    public Transform FoodSpot => foodItemSnapParent;

    public FoodItem? Food => foodItemSnapParent.Children is [var first, ..] ? first.Get<FoodItem>() : null;

    public bool IsInActiveArea => activeInArea == Area.Both || activeInArea == room.ActiveArea;

    public void OnPointerClick(PointerEvent pointer) => OnTap();

    public virtual void OnTap() => CallNearest(mayChildrenFetch: true);

    /// <summary>Called when a character has arrived. The character puts down its food, or takes the food that is here.</summary>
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

    /// <summary>Puts food on the place. Food that was here before is discarded.</summary>
    public virtual void AssignItem(FoodItem food)
    {
        Food?.Discard();
        food.LayOn(foodItemSnapParent, food.PickRefTransform(this));
    }

    /// <summary>Called when the food has been taken.</summary>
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

    /// <summary>Calls the nearest character that can bring food or, if there is food here, fetch it.</summary>
    protected void CallNearest(bool mayChildrenFetch)
    {
        var character = Food is null
            ? room.GetClosestCharacterWithItemInHands(floorMark.Position, includeChildren: true)
            : room.GetClosestCharacterWithFreeHands(floorMark.Position, mayChildrenFetch);
        character?.GoToActivity(this);
    }

    /// <summary>Adds new food if there is none. Each prefab is used once before any is used again.</summary>
    protected void SpawnFood()
    {
        if (Food is not null) return;
        if (respawnPointer == 0) Chance.Shuffle(respawningFoodPrefabs);
        var prefab = respawningFoodPrefabs[respawnPointer];
        respawnPointer = (respawnPointer + 1) % respawningFoodPrefabs.Length;
        AssignItem(prefab.Object.Copy(isActive: true).Require<FoodItem>());
    }
}
